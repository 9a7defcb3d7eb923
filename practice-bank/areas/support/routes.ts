import type { Area } from '../../server/area.ts';
import { createHolidays, SUPPORT_SETTINGS } from './records.ts';

export const support: Area = (api) => {
  api.get('/support/info', async () => ({ support_settings: SUPPORT_SETTINGS }));
  api.get('/support/schedules/holidays', async () => ({ holidays: createHolidays() }));
};
