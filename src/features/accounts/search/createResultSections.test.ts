/*
 * Checks how search results are divided into titled sections, once in each time zone that
 * `inEachTimeZone` sets up.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { translateToEnglish } from 'testing/translateToEnglish';
import { createResultSections } from './createResultSections';

// Titles leave out the current year, so the clock is fixed in 2024.
jest.useFakeTimers({ now: new Date('2024-06-01T12:00:00Z') });

const settle = (id: string, day: Date) => ({ id, account_id: 'a1', amount: -100, settled_at: day.toISOString() });

inEachTimeZone(() => {
  test('search results are grouped by day in the phone’s time zone, in the order of the response', () => {
    // The dates are built from local time, with months counted from 0, so the expected days hold
    // in all zones.
    const found = [
      settle('late', new Date(2024, 2, 7, 23, 30)),
      settle('other year', new Date(2023, 10, 22, 0, 30)),
      settle('early', new Date(2024, 2, 7, 0, 30)),
      settle('first', new Date(2024, 0, 1, 0, 0)),
      { ...settle('unreadable', new Date()), settled_at: 'soon' },
    ];
    const titles = createResultSections(found, false, translateToEnglish).map(({ title, data }) => [
      title,
      ...data.map(({ id }) => id),
    ]);
    // "early" joins "late" although another day lies between them. Sections follow the first
    // record of their day.
    expect(titles).toEqual([
      ['Mar 7th', 'late', 'early'],
      ['Nov 22nd, 2023', 'other year'],
      ['Jan 1st', 'first'],
      ['', 'unreadable'],
    ]);
    expect(createResultSections(found, true, translateToEnglish)).toEqual([{ title: 'Search results', data: found }]);
    expect(createResultSections([], true, translateToEnglish)).toEqual([]);
  });
});
