import { createFetchTransport } from './fetchTransport';

/** iOS and Android check the pinned certificates themselves: see plugins/withPinnedCertificates.ts. */
export const sendHttp = createFetchTransport((headers) => headers);
