import { t } from '@/app/i18n/i18n';
import { logNetwork } from '@/app/log';
import { singleton } from '@/app/storeContainer';
import { BaseApi } from '@/services/http';
import { uploadImage } from '@/services/uploadFile';
import type { DocCaption } from './records';

/** Who a file belongs to; the document server knows no session. */
export type DocOwner = { bizCrmSn: string; bizUnitId: string | number };

export type UploadedDoc = { id: number | string } & DocCaption;

export function buildUploadUrl(serverUrl: string, fields: object) {
  const server = serverUrl.trim().replace(/\/+$/, '');
  const query = Object.entries(fields).map(field => field.map(encodeURIComponent).join('='));
  const path = server.endsWith('/doc') ? '/v3/upload.do' : '/doc/v3/upload.do';
  return server + path + (query.length ? `?${query.join('&')}` : '');
}

/** The document server: where it is, and how a picture gets there. */
@singleton()
export class DocApi extends BaseApi {
  async fetchServerUrl() {
    const failed = t('imageUpload.serverInfoFailed');
    const info = await this.get<{ serverUrl?: string }>('mdm/doc/server-info', {}, { failed });
    if (!info?.serverUrl) throw new Error(failed);
    return info.serverUrl;
  }

  async uploadFile(file: { uri: string }, serverUrl: string, { bizCrmSn, bizUnitId }: DocOwner) {
    const fields = { bizCrmSn, bizUnitId, productCode: 'zvkivApp', productVersion: '1.0.0' };
    const url = buildUploadUrl(serverUrl, fields);
    let reply: { code?: number | string; msg?: string; data?: UploadedDoc };
    try {
      reply = JSON.parse(await uploadImage<string>(url, file.uri, { dataType: 'text' }));
    } catch (error) {
      logNetwork(`[ERR:DOC] ${url.split('?')[0]}: ${error}`);
      throw new Error(t('imageUpload.docNetworkError'));
    }
    // Some document servers write the code as text.
    if (String(reply?.code) !== '0' || !reply.data?.id)
      throw new Error(reply?.msg || t('imageUpload.uploadFailed'));
    return reply.data;
  }
}
