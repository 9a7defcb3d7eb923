/*
 * Checks how hold days are counted around a weekend and a holiday, with a fixed clock and a store
 * that holds one holiday, January 1st 2027.
 */
import { createTestStore, setInstitution } from 'testing/renderApp';
import { translateToEnglish } from 'testing/translateToEnglish';
import { actions } from '@/store/slices/support';
import { selectRDCAvailability } from './selectRDCAvailability';

// In the second case, Thursday counts as day one, Friday is the holiday, the weekend is skipped,
// and Monday, January 4th is day two.
test.each([
  ['Monday is available after three business days', '2026-12-28', 3, 'December 31st'],
  [
    'the Wednesday before New Year’s Day is available after the holiday and the weekend',
    '2026-12-30',
    2,
    'January 4th',
  ],
  ['any day has no availability date without a holding period', '2026-12-28', 0, undefined],
])('the money of a check deposited on %s', async (_day, today, rdc_hold_days, expected) => {
  // Noon without an offset is local time, so the calendar day is the same in whichever time zone
  // the tests run.
  jest.useFakeTimers({ now: new Date(`${today}T12:00:00`) });
  const store = createTestStore();
  setInstitution(store, { features: { hold_days: { rdc_hold_days } } });
  store.dispatch(actions.receiveHolidays({ holidays: [{ start_time: '2027-01-01T00:00:00-05:00' }] }));
  expect(selectRDCAvailability(store.getState(), translateToEnglish)).toBe(expected);
  jest.useRealTimers();
});
