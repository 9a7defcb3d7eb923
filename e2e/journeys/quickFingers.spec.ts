/*
 * Tests that taps and keys in quick or awkward succession are neither lost nor repeated, and never
 * trigger a button that has just moved under the finger. The journeys tap through
 * `createTouchInput` or at fixed coordinates, and then mostly compare the requests that the
 * practice bank received, since an unwanted request may not show on the screen. The approval
 * journeys share `opensApprovals` and `listDecided`. The loop at the end turns each entry of
 * `SLOW_TAPS` into a journey of its own, and stops the page's clock to control the time between
 * its two taps.
 */
import type { Locator } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import type { RunningBank } from '../../practice-bank/startBank.ts';
import { createTouchInput, KEY_MS } from '../fingers.ts';
import { expect, journey, type Member } from '../journey.ts';
import { stopClock } from '../stopClock.ts';

journey('Quick taps and typed text are neither lost nor duplicated', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const { taps, tapsTwice, swipesLeft, types } = createTouchInput(page);
  const tab = (name: string) => page.getByRole('tab', { name });
  const lock = page.getByRole('switch', { name: 'Lock this card' });
  // Drops the GET requests, so that loading a screen doesn't count as an action.
  const readSent = async (path: string) => (await bank.requests(path)).filter(({ method }) => method !== 'GET');
  await bank.setFeatures({ mobile_transfers_redesign: true, allow_billpay_from_account: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await types('Username', 'ada');
  await types('Password', PRACTICE_PASSWORD);
  await taps('Log in');

  await taps(/^Household Checking/);
  await taps('Transfer funds');
  // The digits reach the bank as `amount: 1234`, so a lost or repeated key would change the number
  // that is checked below.
  await types('Amount', '1234');
  await taps(/^To/);
  await taps(/^Everyday Checking/);
  await taps('Continue');
  await types('Memo (optional)', 'For the groceries');
  await taps('Continue');
  // This tap only brings up the warning. The transfer is made by the second tap, so the bank must
  // list exactly one at the end.
  await taps('Send money');
  await member.sees('This leaves $18.56 in Household Checking.');
  // A warning can't be accepted before it can have been read.
  await page.waitForTimeout(300);
  await taps('Send money');
  await member.sees('Transfer receipt');
  await taps('Done');
  expect(await bank.transfers()).toMatchObject([{ amount: 1234, memo: 'For the groceries' }]);

  await taps(tab('Transfer'));
  await taps(/^Bill pay/);
  await types('Amount', '510');
  await taps(/^From/);
  await taps(/^Household Checking/);
  await taps(/^To/);
  await taps(page.getByRole('menuitem', { name: 'Maple River Electric-6789' }));
  await taps('Review');
  await taps('Send payment');
  await member.sees('Payment scheduled');
  expect(await readSent('payments/')).toMatchObject([{ body: { amount: 510 } }]);

  await taps(tab('More'));
  await taps('Cards');
  await taps(/^Everyday debit/);
  // The card can be swiped as soon as it appears.
  await lock.waitFor();
  await swipesLeft();
  // No switch has been tapped yet, so a checked one belongs to another card, which the swipe has
  // brought into view. If the swipe had toggled the first card instead, the later tap on its
  // switch would turn the lock off again.
  await expect(lock).toBeChecked();
  await taps('Back');
  await taps(/^Everyday debit/);
  await taps(lock);
  await expect(lock).toBeChecked();
  // The switch changes before the request is sent.
  await expect.poll(() => readSent('cards/card-ada-debit/lock/')).toHaveLength(1);
  // Two slower taps on "Back" must close two screens.
  await tapsTwice('Back', 250);

  await taps('Alerts');
  await taps(/^Balance below/);
  await taps(page.getByRole('switch', { name: 'Balance below' }));
  await taps(/accounts selected/);
  await taps(page.getByRole('checkbox', { name: /Everyday Checking/ }));
  await taps('Close drawer');
  await types('Alert me if my balance falls below', '12015');
  // No button for saving is tapped. Leaving right after the last key must still keep the alert,
  // which the list then shows as "On".
  await taps('Back');
  await expect(page.getByRole('button', { name: 'Balance below On' })).toBeVisible();
  await taps('Back');

  await taps('Messages');
  await taps(/^A new card/);
  const reply = page.getByPlaceholder('Reply to message');
  // The answer to the first message is delayed by two seconds, so that the next text is begun
  // while the first is still being sent. If the app cleared the field when the answer arrives, it
  // would lose the new text.
  await bank.disturb({ path: 'threads/thread-ada-card/messages/', method: 'POST', delayMs: 2000 });
  await types('Reply to message', 'Page three is missing.');
  await taps('Send message');
  // On a phone, the keyboard stays open after sending.
  await reply.focus();
  await page.keyboard.type('And the cover.', { delay: KEY_MS });
  // The sent message must appear outside the text field, which could still contain the same words.
  await expect(
    page.getByText('Page three is missing.', { exact: true }).and(page.locator(':not(textarea)')),
  ).toBeVisible();
  await expect(reply).toHaveValue('And the cover.');
});

/** Signs in as Carl, and opens the payments that he can approve. */
async function opensApprovals(member: Member) {
  const { taps } = createTouchInput(member.page);
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await taps('Review now');
  // A locator is looked up again on each use, so `approve.first()` means the payment that is on
  // top at that moment, and the count follows the list.
  return { taps, approve: member.page.getByRole('button', { name: /^Approve/ }) };
}

/**
 * Lists the paths of requests for a single payment. The pattern needs a character after
 * `approval_requests/`, so loading the list itself isn't counted. A payment that is decided twice
 * appears twice, and refused requests count too.
 */
async function listDecided(bank: RunningBank): Promise<string[]> {
  return (await bank.requests()).map(({ path }) => path).filter((path) => /approval_requests\/./.test(path));
}

journey('Payments can be approved in quick succession without a lost tap', async ({ member, bank }) => {
  const { taps, approve } = await opensApprovals(member);
  for (const count of [3, 2, 1]) {
    // Waiting for the count makes sure that the previous payment has left the list; otherwise
    // `first()` could still find it.
    await expect(approve).toHaveCount(count);
    await taps(approve.first());
  }
  await expect(approve).toHaveCount(0);
  const decided = await listDecided(bank);
  // The set proves that three different payments were decided, and the length below that none was
  // sent twice.
  expect(new Set(decided).size).toBe(3);
  expect(decided).toHaveLength(3);
});

journey('A tap on a payment that has just moved doesn’t approve the payment in its place', async ({ member, bank }) => {
  const { page } = member;
  const { taps, approve } = await opensApprovals(member);
  await expect(approve).toHaveCount(3);
  // The position is measured before the list changes. Once the first payment is gone, the others
  // move up, and this place belongs to another payment.
  const second = await approve.nth(1).boundingBox();
  await taps(approve.first());
  // This checks the page on every animation frame by default, so the 350 ms begin almost as soon
  // as the payment has gone.
  await page.waitForFunction(() => document.querySelectorAll('[aria-label^="Approve"]').length === 2);
  await page.waitForTimeout(350);
  await page.touchscreen.tap((second?.x ?? 0) + 20, (second?.y ?? 0) + 20);
  // A request that must not come can't be waited for, so a wrong one gets half a second to arrive
  // before the count.
  await page.waitForTimeout(500);
  expect(await listDecided(bank)).toHaveLength(1);
});

journey(
  'A slow second tap doesn’t approve a payment that has just appeared or moved under the finger',
  async ({ member, bank }) => {
    const { page } = member;
    const { taps, approve } = await opensApprovals(member);
    // After the rejection, the drawer closes and uncovers the list.
    await taps(/^\$312\.50/);
    const body = { errors: [{ code: 'closed', description: 'We are closed.' }], warnings: [] };
    // The refusal keeps the payment in the list, so all three are still there for the second half.
    // The request itself still counts as one in `listDecided`.
    await bank.disturb({ path: 'approval_requests/approval-mill', method: 'POST', answer: { status: 400, body } });
    // The result of `taps` is a function for the second tap. By then the drawer may have closed,
    // with a listed payment under the finger.
    const tapAgain = await taps(page.getByTestId('drawer-modal').getByRole('button', { name: /^Approve/ }));
    await tapAgain(450);
    await page.waitForTimeout(800);
    expect(await listDecided(bank)).toHaveLength(1);

    // At the end of the list, the payments above move down when one is removed.
    await page.setViewportSize({ width: 390, height: 715 });
    // Scrolls every ancestor to its end, so the code needn't know which of them is the scrolling
    // list. Elements that can't scroll ignore the assignment.
    await approve.last().evaluate((button) => {
      for (let list = button.parentElement; list; list = list.parentElement) {
        list.scrollTop = list.scrollHeight;
      }
    });
    const tapOnceMore = await taps(approve.last());
    await expect(approve).toHaveCount(2);
    await tapOnceMore(400);
    await page.waitForTimeout(500);
    // One request is the refused approval from the first half, the other comes from the first tap
    // here. A third would come from the second tap.
    expect(await listDecided(bank)).toHaveLength(2);
  },
);

journey('A slow second tap on a toast doesn’t approve the payment below it', async ({ member, bank }) => {
  const { page } = member;
  const { taps, approve } = await opensApprovals(member);
  await page.setViewportSize({ width: 390, height: 600 });
  await bank.disturb({ path: 'approval_requests/approval-mill', method: 'POST', answer: { status: 400 } });
  await taps(approve.first());
  await member.sees('Could not approve payment.');
  const cross = page.getByRole('alert').getByRole('button', { name: 'Close' });
  const { x = 0, y = 0, height = 0 } = (await cross.boundingBox()) ?? {};
  const middle = y + height / 2;
  // Brings the second "Approve" to the height of the toast's cross. With a button from 500 to 540
  // and `wanted` at 60, the centre is 520, so the list scrolls by 460. The button is measured
  // again for each ancestor, because an inner one may already have covered part of the distance.
  // `middle` is passed as an argument, since this function runs in the page and can't see the
  // variables of the test.
  await approve.nth(1).evaluate((button, wanted) => {
    for (let list = button.parentElement; list; list = list.parentElement) {
      const { top, bottom } = button.getBoundingClientRect();
      list.scrollTop += (top + bottom) / 2 - wanted;
    }
  }, middle);
  await page.waitForTimeout(1000);
  // The first tap closes the toast. The second comes 400 ms later, when the payment's button is
  // uncovered, and must have no effect.
  for (const _tap of [1, 2]) {
    await page.touchscreen.tap(x + 5, middle);
    await page.waitForTimeout(400);
  }
  await expect(cross).toHaveCount(0);
  // The one request is the refused approval that brought up the toast.
  expect(await listDecided(bank)).toHaveLength(1);
  // After a short wait, a tap in the same position approves the payment.
  await page.waitForTimeout(300);
  await page.touchscreen.tap(x + 5, middle);
  // This also proves that the tapped position lies on the button. Otherwise, the check for a
  // single request could pass without testing anything.
  await expect.poll(() => listDecided(bank)).toHaveLength(2);
});

journey('Tapping each button twice orders only one replacement card', async ({ member, bank, appUrl }) => {
  const { page } = member;
  const { tapsTwice } = createTouchInput(page);
  await page.goto(`${appUrl}/mobile/card?user=max`);
  await page.getByLabel('Username', { exact: true }).waitFor();
  await member.signsIn('max');
  await tapsTwice(/^Replace card/);
  await tapsTwice(page.getByRole('radio', { name: 'My card was lost' }));
  await tapsTwice('Continue');
  await member.sees('Only card **9031');
  // A second tap on "Continue" that reached "Submit" would already show up here as a request.
  expect(await bank.requests('cards/card-max-debit/replace_card/')).toEqual([]);
  await tapsTwice('Submit');
  await member.sees('Your new card will arrive in 5-7 business days.');
  expect(await bank.requests('cards/card-max-debit/replace_card/')).toHaveLength(1);
});

/**
 * One case for the loop below: two taps in the same position, of which the second must not trigger
 * what the first has brought there. Without `afterMs`, 500 ms pass between them. Without `sends`,
 * the taps may cause GET requests only.
 */
interface SlowTap {
  username: string;
  /** Returns the element to tap. The first tap shows a button for an irreversible action in the same position. */
  comesTo(member: Member, button: (name: string | RegExp) => Locator): Promise<Locator>;
  /** Text that is visible after both taps. */
  sees: string;
  /** Milliseconds between the two taps. */
  afterMs?: number;
  /** Paths of the requests that the first tap may send. */
  sends?: string[];
}

/**
 * Each key completes the title "A slow second tap …".
 */
const SLOW_TAPS: Record<string, SlowTap> = {
  'on "Next" doesn’t send an invitation': {
    username: 'carl',
    // Completes the form but doesn't tap "Next", because the loop makes both taps on the returned
    // element.
    async comesTo({ page, taps }, button) {
      await page.getByRole('tab', { name: 'More' }).click();
      await taps('Manage users');
      await taps('Add user');
      await page.getByLabel('First name').fill('Ida');
      await page.getByLabel('Last name').fill('Holm');
      await page.getByLabel('Email').fill('ida@birchandsons.example');
      await page.getByLabel('Phone number').fill('8025550160');
      return button('Next');
    },
    sees: 'Access level',
    afterMs: 900,
  },
  'on "Review now" doesn’t reject a payment': {
    username: 'carl',
    async comesTo(_member, button) {
      const link = button('Review now');
      // Nothing is tapped on the way here, so this wait ensures that the button is visible before
      // its position is measured.
      await link.waitFor();
      return link;
    },
    sees: 'Approvals',
    afterMs: 900,
  },
  'on a listed payment doesn’t approve it': {
    username: 'carl',
    async comesTo({ page, taps }, button) {
      // With this height, "Approve" appears in the position of the first tap.
      await page.setViewportSize({ width: 390, height: 715 });
      await taps('Review now');
      // The name of a listed payment starts with its amount, which sets it apart from its
      // "Approve" button.
      return button(/^\$.*Wire to Kingdom Timber/);
    },
    sees: 'Invoice 2217 paid in full',
  },
  'on "Continue" doesn’t submit an ACH payment': {
    username: 'carl',
    async comesTo({ page, taps, chooses }, button) {
      await page.getByRole('tab', { name: 'Transfer' }).click();
      await button(/^ACH payment/).click();
      await page.getByTestId('select-recipient-dropdown').click();
      await page.getByRole('menuitem', { name: /^Winooski Mill/ }).click();
      await taps('Continue');
      await button(/^From/).click();
      await button(/^Business Operating/).click();
      await page.getByLabel('Amount', { exact: true }).fill('120.50');
      await taps('Continue');
      await button(/^SEC Code/).click();
      await chooses('CCD');
      return button('Continue');
    },
    sees: 'Review your payment',
  },
  'on "Continue" doesn’t submit a wire': {
    username: 'carl',
    async comesTo({ page, taps, chooses }, button) {
      await page.getByRole('tab', { name: 'Transfer' }).click();
      await button(/^Wire/).click();
      await page.getByRole('radio', { name: 'Send via template' }).click();
      await taps('Continue');
      await page.getByRole('radio', { name: /^Timber, monthly/ }).click();
      await taps('Continue');
      await page.getByLabel('Amount', { exact: true }).fill('1250.00');
      await page.getByLabel('Memo', { exact: true }).fill('Boards');
      await button(/^Wire reason/).click();
      await chooses('Goods');
      return button('Continue');
    },
    sees: 'Review your wire',
  },
  'on "Send money" doesn’t accept a warning': {
    username: 'ada',
    // Here the first tap does send the transfer, and the bank answers with a warning. Therefore
    // `sends` contains one path; a second one would mean that the warning was accepted unread.
    async comesTo({ page, taps }, button) {
      await button(/^Household Checking/).click();
      await taps('Transfer funds');
      await page.getByLabel('Amount', { exact: true }).fill('1234');
      await button(/^To/).click();
      await button(/^Everyday Checking/).click();
      await taps('Continue');
      // The second "Continue" leaves the optional memo empty.
      await taps('Continue');
      return button('Send money');
    },
    sees: 'This leaves $18.56 in Household Checking.',
    sends: ['transfers/'],
  },
  'on "Continue" doesn’t order a card': {
    username: 'max',
    async comesTo({ page, taps }, button) {
      await page.getByRole('tab', { name: 'More' }).click();
      await taps('Cards');
      await button(/^Replace card/).click();
      await page.getByRole('radio', { name: 'My card was lost' }).click();
      return button('Continue');
    },
    sees: 'Confirm details',
    afterMs: 900,
  },
  'on "Forget this device" doesn’t forget the device': {
    username: 'ada',
    async comesTo({ page }, button) {
      await page.getByRole('tab', { name: 'More' }).click();
      const row = button('Forget this device');
      // At the bottom of the visible list, "Yes, forget device" appears in the position of this row.
      await row.evaluate((element) => element.scrollIntoView({ block: 'end' }));
      return row;
    },
    sees: 'Yes, forget device',
    afterMs: 900,
  },
  'on "Unlink account" doesn’t unlink the account': {
    username: 'ada',
    async comesTo({ page, taps }, button) {
      await page.getByRole('tab', { name: 'More' }).click();
      await taps('Linked accounts');
      await page.getByTestId('input-first-amount').fill('12');
      await page.getByTestId('input-second-amount').fill('34');
      await taps('Verify');
      await button(/^Granite Savings/).click();
      await taps('Information & Details');
      await taps('Account preferences');
      return button('Unlink account');
    },
    sees: 'Are you sure?',
  },
};

for (const [outcome, { username, comesTo, sees, afterMs = 500, sends = [] }] of Object.entries(SLOW_TAPS)) {
  journey(`A slow second tap ${outcome}`, async ({ member, bank }) => {
    const { page } = member;
    await bank.setFeatures({
      mobile_transfers_redesign: true,
      wires: true,
      wire_templates: 'fedwire',
      mobile_fedwire_templates: true,
    });
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.signsIn(username);
    // Takes the last match, because Playwright refuses to act on a locator that matches several
    // elements.
    const tapped = await comesTo(member, (name) => page.getByRole('button', { name }).last());
    await member.reaches('before both taps');
    // Measured once, so that both taps hit the same point, whatever is there by then. With `x` 20
    // and `width` 350, the point is at 20 + 245 = 265.
    const { x, y, width, height } = (await tapped.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    const tap = () => page.touchscreen.tap(x + width * 0.7, y + height / 2);
    const readSent = async () => (await bank.requests()).flatMap(({ method, path }) => (method === 'GET' ? [] : path));
    // Remembers how many requests came before the taps, so that those of the sign-in and of
    // `comesTo` are left out of the comparison.
    const { length } = await readSent();
    // Leaves a busy machine enough time to respond between the taps.
    await stopClock(page);
    await tap();
    // Each round waits 50 ms of real time for responses, and then moves the page's clock by the
    // same amount. With 900 ms, that makes 18 rounds. On a slow machine the rounds take longer,
    // but the app's timers still see exactly 900 ms.
    for (let passedMs = 0; passedMs < afterMs; passedMs += 50) {
      await page.waitForTimeout(50);
      await page.clock.runFor(50);
    }
    await tap();
    await page.clock.resume();
    await page.waitForTimeout(500);
    // The order and number of paths must match, so a repeated request fails even if its path is
    // expected.
    expect((await readSent()).slice(length)).toEqual(sends);
    await member.sees(sees);
  });
}
