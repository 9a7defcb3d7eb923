import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';

/** The ways into the sites of partners, where a member is signed in already. */
export const signedUrls: Area = (api) => {
  api.get('/signed_urls/bill_pay/', async () => ({
    url: 'https://bills.example/session',
    session: randomUUID(),
  }));
};
