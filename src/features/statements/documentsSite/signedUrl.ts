import { createRecordReader } from '@/library';

/** Signed URL of the external site with the institution's documents. */
export interface SignedUrlResponse {
  url: string;
  /** Session token for the site. */
  post_body?: string;
}

export const readSignedUrl = createRecordReader<SignedUrlResponse>({ url: 'text', 'post_body?': 'text' });
