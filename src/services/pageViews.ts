import dayjs from 'dayjs';
import { Platform } from 'react-native';
import { deployment } from '@/app/deployment';
import type { ZvKivUserSession } from '@/app/UserStore';
import { deviceInfo } from '@/platform/deviceInfo';
import { defaultClient } from './http/clients';

export function trackPageView(routeName: string, user?: ZvKivUserSession) {
  const code = user?.uniCode;
  if (!code) return;
  doMd({
    productCode: Platform.OS === 'ios' ? 'kivios' : 'kivAndroid',
    sn: code,
    userId: code,
    eventType: routeName,
    eventLabel: routeName,
  });
}

/** Reports an event and forgets it: nobody waits for it, and a lost one is not missed. */
export function doMd(fields: object, address = deployment.pageViewUrl) {
  if (!address) return;
  const event = {
    ...fields,
    event: 'zorvi_front',
    datetime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    type: 'md',
    productVersion: deviceInfo.appVersion,
    systemVersion: deviceInfo.systemVersion,
  };
  defaultClient.postFullUrl(address, event, { repeatTimes: 0, jsonBody: true }).catch(() => {});
}
