/** Where the translations lie, each institution's under the name of its bucket. The native projects pin its certificates. */
export function getBucketAddress(bucket: string): string {
  return `https://${bucket}.s3.amazonaws.com`;
}
