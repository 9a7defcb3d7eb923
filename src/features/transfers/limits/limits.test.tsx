/*
 * Tests the text of a single limit and the drawer that a transfer form opens for limits and
 * disclosures. Loading starts when the form appears, not when the button is pressed, so each test
 * sets up its delayed, failed or empty answers on the practice bank before it calls showForm. The
 * tests then cover a press before the limits have arrived, a retry after an error, leaving the
 * screen early and having nothing to show.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { buildDisplayLimit } from './buildDisplayLimit';
import { LimitsAndDisclosuresLink } from './LimitsAndDisclosuresLink';

const bank = setupPracticeBank();

test.each([
  ['1', 5000, 5000, '• $5,000 per business day'],
  ['30', 25000, 20000.5, '• $25,000 per 30 days ($20,000.50 left)'],
])('a %s-day limit of %d dollars with %d left is shown as "%s"', (period, amount, amount_available, text) => {
  const shown = buildDisplayLimit({ period, limitInfo: { amount, amount_available } });
  // The text can contain non-breaking spaces from noOrphanWords. They become plain spaces here so
  // that the expected strings stay readable.
  expect(shown.replaceAll('\u00a0', ' ')).toBe(text);
});

const showForm = (institution: object) =>
  openScreen('Transfer', () => <LimitsAndDisclosuresLink limitGroup="transfer" />, undefined, {
    member: 'ada',
    institution: { short_name: 'Maple River', ...institution },
    screens: { TransferReview: () => null },
  });

const INSTANT = { fednow_send: true, mobile_transfers_redesign: true };
const TEXTS = { transfer_disclosure: 'Three days.', instant_transfer_disclosure: 'Three seconds.' };

test.each([
  ['with instant transfers if these are enabled', INSTANT, 1],
  ['without instant transfers if these are disabled', { ...INSTANT, fednow_send: false }, 0],
])('the limits drawer opens when the limits have loaded, %s', async (_name, features, count) => {
  // Holding one answer keeps the limits incomplete during the press. The drawer can only open
  // after goOn releases it.
  await bank.disturb({ path: 'limits?type=ach_push', isHeld: true });
  await showForm({ ...TEXTS, features });
  await userEvent.press(await screen.findByRole('button', { name: /transfer limits/ }));
  await bank.goOn();
  expect(await screen.findByText('Three days.')).toBeOnTheScreen();
  // Three limits show in either case, and fednow_send adds a fourth. The dots in the pattern also
  // match non-breaking spaces.
  expect(screen.getAllByText(/per.business.day/)).toHaveLength(3 + count);
  expect(screen.queryAllByText('Three seconds.')).toHaveLength(count);
});

test.each([
  ['some limits', ['ach_push'], 'We cannot load all of your limits.'],
  ['all limits', ['ach_pull', 'ach_push', 'immediate_ach_pull', 'fednow_send'], 'We cannot load your limits.'],
])(
  "if %s can't be loaded, an error message appears that loads them again when pressed",
  async (_name, types, notice) => {
    // With one failed type the notice says "all of your limits", and with four it says "your
    // limits". The retry relies on these failures not repeating, as nothing resets them before the
    // message is pressed.
    for (const type of types) {
      await bank.disturb({ path: `limits?type=${type}`, answer: { status: 500 } });
    }
    await showForm({});
    const link = screen.getByRole('button', { name: /transfer limits/ });
    await userEvent.press(link);
    const message = `${notice} Please tap to try again.`;
    await userEvent.press(await screen.findByRole('button', { name: message }));
    await waitFor(() => expect(screen.queryByText(message)).toBeNull());
    // No features are enabled here, so three limits are expected even in the case that made four
    // types fail.
    expect(screen.getAllByText(/per.business.day/)).toHaveLength(3);
    expect(link).toBeOnTheScreen();
  },
);

test("limits that finish loading after the member has opened another screen don't appear", async () => {
  await bank.disturb({ path: 'limits?type=ach_push', delayMs: 300 });
  await showForm(TEXTS);
  await userEvent.press(await screen.findByRole('button', { name: /transfer limits/ }));
  await act(async () => navigation.navigate('TransferReview'));
  // Waits 600 ms, longer than the 300 ms delay, so the late answer has arrived before the route is
  // checked.
  await act(async () => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(navigation.getCurrentRoute()?.name).toBe('TransferReview');
});

test('a form without limits and disclosures has no button for them', async () => {
  const answer = { status: 200, body: { limits: {} } };
  for (const type of ['ach_pull', 'ach_push', 'immediate_ach_pull']) {
    await bank.disturb({ path: `limits?type=${type}`, answer });
  }
  await bank.disturb({ path: 'limits?type=fednow_send', answer: { status: 404 } });
  // The instant disclosure and its features are present, yet no button may appear, because the
  // fednow_send limit answers 404 and the other types have no limits.
  await showForm({ instant_transfer_disclosure: 'Three seconds.', features: INSTANT });
  // Without this wait and the pause after it, the final check could pass merely because nothing
  // had loaded yet.
  await waitFor(async () => expect(await bank.requests('limits?type=ach_push')).toHaveLength(1));
  await act(async () => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(screen.queryByRole('button')).toBeNull();
});
