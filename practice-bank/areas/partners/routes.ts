/*
 * Serves a fixed list of offers and registers the Billshark and insurance routes on the same `api`
 * and `bank`, so the partner services work with one bank's records.
 */
import type { Area } from '../../server/area.ts';
import { serveBillshark } from './billshark.ts';
import { serveInsurance } from './insurance.ts';

export const partners: Area = (api, bank) => {
  api.get('/offers/', async () => ({
    offers: [
      {
        title: 'Bring a neighbor',
        description: 'You both get $50 when a neighbor opens a checking account.',
        action_text: 'Learn more',
        icon: 'gift',
        url: 'https://mapleriver.example/neighbors',
        location: 'welcome',
      },
    ],
  }));

  serveBillshark(api, bank);
  serveInsurance(api, bank);
};
