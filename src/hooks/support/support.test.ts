/*
 * Checks that the support info and the holidays reach the store when they are fetched from the
 * practice bank. `open` signs in to a fresh store and renders both request hooks together. The
 * tests then send a request and read the result through the selectors.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { translateToEnglish } from 'testing/translateToEnglish';
import {
  selectHolidayDays,
  selectMessageCenter,
  selectSupportDisclaimer,
  selectSupportReplyTime,
} from '@/store/slices/support';
import { useFetchHolidays, useFetchSupportInfo } from './supportRequests';

const bank = setupPracticeBank();

const useRequests = () => ({ info: useFetchSupportInfo(), holidays: useFetchHolidays() });

async function open() {
  const store = createTestStore();
  await signIn(store);
  return renderAppHook(useRequests, store);
}

test('the fetched reply time of the support team replaces the default', async () => {
  const { result, store } = await open();
  expect(selectSupportReplyTime(store.getState(), translateToEnglish)).toBe(
    'Typically replies within one business day',
  );
  // Shows that the reply time above is the default, since nothing has been fetched yet.
  expect(selectMessageCenter(store.getState())).toBeUndefined();
  await act(async () => result.current.info.send());
  await waitFor(() => expect(selectMessageCenter(store.getState())).toMatchObject({ title: 'Send us a message' }));
  expect(selectSupportReplyTime(store.getState(), translateToEnglish)).toBe('Typically replies within four hours');
  expect(selectSupportDisclaimer(store.getState())).toMatch(/card numbers/);
});

test('holidays are stored as dates, and stay stored if the next request fails', async () => {
  const { result, store } = await open();
  // Built from the current UTC year, so the test doesn't expire: during 2031 it expects
  // "2031-01-01".
  const newYear = `${new Date().getUTCFullYear()}-01-01`;
  await act(async () => {
    expect(await result.current.holidays.send()).toContainEqual(
      expect.objectContaining({ start_time: expect.any(String) }),
    );
  });
  expect(selectHolidayDays(store.getState())).toContain(newYear);
  // The failure is set up after a successful fetch, because otherwise no stored holidays could be
  // lost.
  await bank.disturb({ path: 'support/schedules/holidays', answer: { status: 500 } });
  await act(async () => {
    // The hook catches the rejection on a separate branch only, so the returned promise still
    // rejects and must be handled here.
    await expect(result.current.holidays.send()).rejects.toBeDefined();
  });
  expect(selectHolidayDays(store.getState())).toContain(newYear);
});
