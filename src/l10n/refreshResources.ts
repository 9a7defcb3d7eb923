import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { fetchApi } from '@/api/fetchApi';
import { sha256Base64 } from '@/platform/digests';
import { actions, DEFAULT_LOCALE } from './slice';

const DEFAULT_PATH = 'app/default';

/** Fetches the server's English texts. Never rejects: without them every text shows its fallback. */
export function refreshResources(): ThunkAction<Promise<void>, unknown, unknown, UnknownAction> {
  return async (dispatch) => {
    try {
      const { bodyString } = await fetchApi(`translations/${DEFAULT_PATH}`);
      const file = {
        localeCode: DEFAULT_LOCALE,
        latest: DEFAULT_PATH,
        data: bodyString,
        hash: sha256Base64(bodyString),
      };
      dispatch(actions.receiveFTLFiles([file]));
    } catch (error) {
      console.warn('Failed to fetch ftl files', error);
    }
  };
}
