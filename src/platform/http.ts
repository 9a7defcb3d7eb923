import { createFetchTransport } from './fetchTransport';

/** The systems check the server's pinned certificates by themselves: see plugins/withPinnedCertificates.ts. */
export const sendHttp = createFetchTransport((headers) => headers);
