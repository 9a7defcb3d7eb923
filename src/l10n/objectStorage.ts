/** Returns the URL of the storage bucket with an institution's translations. app.config.ts pins its certificates. */
export function getBucketAddress(bucket: string): string {
  return `https://${bucket}.s3.amazonaws.com`;
}
