import type { Area } from '../../server/area.ts';
import { createHolidays, listThreads, SUPPORT_SETTINGS, SUPPORT_TEAMS } from './records.ts';

interface ThreadsQuery {
  offset: string;
  limit?: string;
  start_date?: string;
}

const WHOLE_NUMBER = { type: 'string', pattern: '^[0-9]+$' };

const THREADS_SCHEMA = {
  type: 'object',
  required: ['offset'],
  additionalProperties: false,
  properties: {
    order_by: { const: 'updated_at' },
    offset: WHOLE_NUMBER,
    limit: WHOLE_NUMBER,
    start_date: { type: 'string', format: 'date-time' },
  },
};

export const support: Area = (api) => {
  api.get('/support/info', async () => ({ support_settings: SUPPORT_SETTINGS }));
  api.get('/support/schedules/holidays', async () => ({ holidays: createHolidays() }));
  api.get('/teams/', async () => ({ results: SUPPORT_TEAMS }));
  api.get<{ Querystring: ThreadsQuery }>(
    '/threads/',
    { schema: { querystring: THREADS_SCHEMA } },
    async ({ query: { offset, limit = '20', start_date = '1970-01-01' }, memberId }) => ({
      threads: listThreads(memberId)
        .filter(({ updated_at }) => Date.parse(updated_at) >= Date.parse(start_date))
        .slice(Number(offset), Number(offset) + Number(limit)),
    }),
  );
};
