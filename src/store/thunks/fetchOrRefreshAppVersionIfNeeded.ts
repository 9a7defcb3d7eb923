/*
 * Asks the server about this build number, unless a request is running or the stored reply is
 * younger than the timeout. The request carries no access token, so it doesn't depend on a
 * signed-in member.
 */
import { APP_VERSION_TIMEOUT_SECONDS } from '@/api/constants';
import { device } from '@/platform/device';
import { failAppVersion, receiveAppVersion, requestAppVersion } from '../older/actionCreators';
import { createFetchThunk } from './createFetchThunk';
import { sendWithoutAccessToken } from './sendSigned';

/** Checks at most once a day whether the server still supports this build. */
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
