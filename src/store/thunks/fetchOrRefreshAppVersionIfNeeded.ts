import { APP_VERSION_TIMEOUT_SECONDS } from '@/api/constants';
import { device } from '@/platform/device';
import { failAppVersion, receiveAppVersion, requestAppVersion } from '../older/actionCreators';
import { createFetchThunk } from './createFetchThunk';
import { sendWithoutAccessToken } from './sendSigned';

/** Asks the server whether this build may still be used, at most once a day. */
export const fetchOrRefreshAppVersionIfNeeded = createFetchThunk({
  action: () => ({ url: `app_version/${device.buildNumber}/` }),
  send: sendWithoutAccessToken,
  select: ({ appVersion }) => appVersion,
  periodSeconds: APP_VERSION_TIMEOUT_SECONDS,
  start: requestAppVersion,
  receive: receiveAppVersion,
  fail: failAppVersion,
  logger: () => 'store.app_version',
});
