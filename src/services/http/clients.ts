import { HttpClient } from './HttpClient';

// Hardly any request asks for encryption, so its code is loaded by the first that does.
const loadEncryption = async () => (await import('./EncryptSvc')).EncryptSvc.getInstance(defaultClient);

/** Carries every business call; `setupNetwork` configures it. */
export const httpClient = new HttpClient(loadEncryption);

/** Carries what is no business call and must not show the session, such as page views. Never configured. */
export const defaultClient: HttpClient = new HttpClient(loadEncryption);
