import { createRecordReader } from '@/library';

/** The way into the site that keeps the institution's documents. */
export interface SignedUrlResponse {
  url: string;
  /** What the site is handed with the address. */
  post_body?: string;
}

export const readSignedUrl = createRecordReader<SignedUrlResponse>({ url: 'text', 'post_body?': 'text' });
