/*
 * Keeps the fetched version status in a reducer and offers two checks that compare it with the
 * API's constants.
 */
import { APP_VERSION_DEPRECATED, APP_VERSION_EXPIRED } from '@/api/constants';
import { createFetchReducer, type FetchState } from './createFetchReducer';
import type { AppVersionRecord } from './records';

/** The server's status for this build, such as "deprecated". */
export const appVersion = createFetchReducer<AppVersionRecord>('APP_VERSION', 'appVersion', {});

interface StateWithAppVersion {
  appVersion: FetchState<AppVersionRecord>;
}

/**
 * Needs only the `appVersion` part of the state, so a larger state object fits too.
 */
export function isAppVersionExpired({ appVersion }: StateWithAppVersion): boolean {
  return appVersion.data.status === APP_VERSION_EXPIRED;
}

export function isAppVersionDeprecated({ appVersion }: StateWithAppVersion): boolean {
  // Exact comparison, so an unknown status gives false.
  return appVersion.data.status === APP_VERSION_DEPRECATED;
}
