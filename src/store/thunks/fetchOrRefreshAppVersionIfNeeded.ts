import { APP_VERSION_TIMEOUT_SECONDS } from '@/api/constants';
import { fetchApi } from '@/api/fetchApi';
import { readRecord } from '@/library';
import { device } from '@/platform/device';
import { failAppVersion, receiveAppVersion, requestAppVersion } from '../older/actionCreators';
import { isFresh } from '../older/createFetchReducer';
import type { AppThunk } from '../setupStore';
import { sendFetchError } from './sendFetchError';

type AppVersionReply = Parameters<typeof receiveAppVersion>[0];

/** Asks the server whether this build may still be used, at most once a day. Never rejects. */
export function fetchOrRefreshAppVersionIfNeeded(): AppThunk<Promise<void>> {
  const path = `app_version/${device.buildNumber}/`;
  return async (dispatch, getState) => {
    const { appVersion } = getState();
    if (appVersion.isFetching || isFresh(appVersion, APP_VERSION_TIMEOUT_SECONDS)) {
      return;
    }
    dispatch(requestAppVersion());
    try {
      const reply = (await (await fetchApi(path)).json()) as AppVersionReply;
      dispatch(receiveAppVersion({ app_version: readRecord(reply, 'app_version') }));
    } catch (error) {
      dispatch(failAppVersion());
      sendFetchError('store.app_version', error);
    }
  };
}
