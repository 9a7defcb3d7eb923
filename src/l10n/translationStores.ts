import { fetchApi } from '@/api/fetchApi';
import type { Reply } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { getBucketAddress } from './objectStorage';

/** Downloads the translation file with this path. */
export type TranslationStore = (path: string) => Promise<Reply>;

function createStore(name: string, getAddress: (path: string) => string): TranslationStore {
  return async (path) => {
    const reply = await fetchApi(getAddress(path));
    // Other successful responses, such as 204, contain no file.
    if (reply.status !== 200) {
      throw new Error(`Error response (${reply.status}) from ${name} resource ${path}`);
    }
    return reply;
  };
}

export const apiTranslationSource = createStore('API', (path) => `translations/${path}`);

export const objectTranslationSource = createStore('S3', (path) => {
  const { IMAGES_BUCKET } = buildConfiguration;
  if (!IMAGES_BUCKET) {
    // Without a bucket name, the URL could be that of another company's bucket.
    throw new Error('IMAGES_BUCKET is not configured.');
  }
  return `${getBucketAddress(IMAGES_BUCKET)}/${path}`;
});
