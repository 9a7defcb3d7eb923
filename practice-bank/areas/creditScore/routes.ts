import { randomUUID } from 'node:crypto';
import type { Area } from '../../server/area.ts';
import { fields, oneOf } from '../../server/schemas.ts';

const VIEW = oneOf('savvymoney_mobile_widget', 'savvymoney_web_dashboard', 'savvymoney_web');

/** Returns URLs of the partner that shows credit scores. Each URL signs the member in. */
export const creditScore: Area = (api) => {
  const byView = { schema: { params: fields({ view: VIEW }) } };
  api.get('/signed_urls/:view/savvymoney', byView, async ({ params: { view } }) => ({
    url: `https://credit.example/${view}?session=${randomUUID()}`,
  }));
};
