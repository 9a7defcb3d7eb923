import type { Area } from '../../server/area.ts';
import { PAGE, takePage } from '../../server/pages.ts';
import { fields, oneOf, TIME } from '../../server/schemas.ts';
import { createHolidays, listThreads, SUPPORT_SETTINGS, SUPPORT_TEAMS } from './records.ts';

export const support: Area = (api) => {
  api.get('/support/info', async () => ({ support_settings: SUPPORT_SETTINGS }));
  api.get('/support/schedules/holidays', async () => ({ holidays: createHolidays() }));
  api.get('/teams/', async () => ({ results: SUPPORT_TEAMS }));

  const threads = fields({}, { ...PAGE, order_by: oneOf('updated_at'), start_date: TIME });
  api.get('/threads/', { schema: { querystring: threads } }, async ({ query, memberId }) => {
    const { start_date = '1970-01-01' } = query;
    const since = listThreads(memberId).filter(({ updated_at }) => Date.parse(updated_at) >= Date.parse(start_date));
    return { threads: takePage(since, query) };
  });
};
