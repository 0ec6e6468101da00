import { action, makeObservable, observableRef, runInAction } from 'mobx';
import { DocApi, type DocOwner } from '@/api/DocApi';
import { t } from '@/app/i18n/i18n';
import { logInfo } from '@/app/log';
import { container } from '@/app/storeContainer';
import { UserStore } from '@/app/UserStore';
import { alert } from '@/platform/alert';
import { type ImageLimits, isUnreadable, resizeImage } from '@/platform/resizeImage';
import { errorText } from '@/services/http';
import { docOwnerOf } from './docOwner';
import {
  type ImageUploadItem,
  idsOf,
  idsOfDone,
  type StoredImages,
  storedItems,
  urlsOf,
} from './uploadItems';

const UPLOADS_AT_ONCE = 3;
const FAILURES_TOGETHER = 300;

let lastKey = 0;

/** The pictures of one field: those the record has, and those on their way to the document server. */
export class ImageUploads {
  items: ImageUploadItem[];
  private running = 0;
  private readonly waiting: (() => void)[] = [];
  private serverUrl = '';
  private readonly failures = new Set<string>();
  private failureTimer?: ReturnType<typeof setTimeout>;
  private isClosed = false;

  constructor(
    stored: StoredImages,
    private readonly owner: Partial<DocOwner>,
    private readonly limits: ImageLimits,
  ) {
    this.items = storedItems(stored);
    makeObservable(this, {
      items: observableRef,
      follow: action,
      add: action,
      retry: action,
      remove: action,
    });
  }

  /** Takes over what the owner stores now. Its own report, coming back, changes nothing. */
  follow(stored: StoredImages) {
    if (idsOf(stored.value).join(',') === idsOfDone(this.items)) return;
    const unfinished = this.items.filter(item => item.status !== 'done');
    this.items = [...storedItems(stored, this.items), ...unfinished];
  }

  add(uris: string[]) {
    const added = uris.map(localUri => ({
      key: `img_${Date.now()}_${++lastKey}`,
      status: 'uploading' as const,
      localUri,
    }));
    this.items = [...this.items, ...added];
    for (const { key, localUri } of added) this.upload(key, localUri);
  }

  /** Sends one again that failed. */
  retry({ key, localUri }: ImageUploadItem) {
    if (!localUri) return;
    this.change(key, { status: 'uploading', errorMsg: undefined });
    this.upload(key, localUri);
  }

  remove(key: string) {
    this.items = this.items.filter(item => item.key !== key);
  }

  /** Failures after this are nobody's business. */
  close() {
    clearTimeout(this.failureTimer);
    this.isClosed = true;
  }

  private async upload(key: string, localUri: string) {
    try {
      const owner = docOwnerOf(container.resolve(UserStore).user, this.owner);
      const doc = await this.inTurn(() => this.send(localUri, owner));
      const { thumbUrl = localUri, originUrl = thumbUrl } = urlsOf(doc);
      this.change(key, { status: 'done', docId: String(doc.id), thumbUrl, originUrl });
    } catch (error) {
      const errorMsg = errorText(error, t('imageUpload.uploadFailed'));
      this.change(key, { status: 'error', errorMsg });
      if (errorMsg) this.tellSoon(errorMsg);
    }
  }

  private async send(uri: string, owner: DocOwner) {
    const api = container.resolve(DocApi);
    const serverUrl = this.serverUrl || (await api.fetchServerUrl());
    this.serverUrl = serverUrl;
    // In its turn, since a phone has no memory for many photos at once.
    const { path } = await resizeImage(uri, this.limits).catch(error => {
      logInfo(`[ERR:IMAGE] ${error}`);
      throw new Error(t(isUnreadable(error) ? 'imageUpload.unreadable' : 'imageUpload.uploadFailed'));
    });
    return api.uploadFile({ uri: path }, serverUrl, owner);
  }

  private async inTurn<T>(work: () => Promise<T>) {
    if (this.running === UPLOADS_AT_ONCE) await new Promise<void>(go => this.waiting.push(go));
    else this.running += 1;
    try {
      return await work();
    } finally {
      const next = this.waiting.shift();
      if (next) next();
      else this.running -= 1;
    }
  }

  private change(key: string, changes: Partial<ImageUploadItem>) {
    runInAction(() => {
      this.items = this.items.map(item => (item.key === key ? { ...item, ...changes } : item));
    });
  }

  /** Several failures make one alert. */
  private tellSoon(message: string) {
    if (this.isClosed) return;
    this.failures.add(message);
    clearTimeout(this.failureTimer);
    this.failureTimer = setTimeout(() => {
      const messages = [...this.failures];
      this.failures.clear();
      const text =
        messages.length > 1 ? messages.map((line, i) => `${i + 1}. ${line}`).join('\n') : messages[0];
      alert(t('imageUpload.uploadFailed'), text, [{ text: t('common.close') }]);
    }, FAILURES_TOGETHER);
  }
}
