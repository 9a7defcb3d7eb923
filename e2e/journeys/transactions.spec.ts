/*
 * Finds transactions by search, tags an old one, adds a note to it and views the image of a check.
 * Both journeys reach their transaction through `searches`, and `rows` gives them the results on
 * show. The tagging journey slows down its own requests, leaves the screen early and then signs in
 * again, to check that nothing it wrote is lost.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from '@playwright/test';
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

/**
 * Leaves out rows that are in the document but hidden, so that counts and clicks concern the
 * results on show.
 */
const rows = (page: Page) => page.getByTestId('transaction-row').filter({ visible: true });

/**
 * Must start on a screen that offers "View all accounts". It returns once a first result is
 * visible, so words without any result would make it time out.
 */
async function searches(member: Member, words: string): Promise<void> {
  const { page } = member;
  await member.taps('View all accounts');
  await page.getByRole('button', { name: /^Everyday Checking/ }).click();
  await member.taps('Search transactions');
  await page.getByLabel('Search by name, amount, or tags').fill(words);
  await page.keyboard.press('Enter');
  await expect(rows(page).first()).toBeVisible();
}

journey('A member tags an old transaction, and finds it again by its tags', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await searches(member, 'market');
  await member.reaches('found');
  expect(await inspect(page)).toEqual([]);

  // 53 weeks of groceries are more than one page of results.
  const isPage = ({ path }: { path: string }) => path.includes('q=market') && path.includes('after=');
  // The wheel scrolls whatever lies under the pointer, so the pointer has to be on the list first.
  await page.getByTestId('transactions-list').last().hover();
  // Scrolls again about every 100 ms until the bank has received a request for a further page,
  // which is recognised by `after=` in its path. A single turn of the wheel might come too early
  // to trigger it.
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    expect((await bank.requests()).filter(isPage).length).toBeGreaterThan(0);
  }).toPass({ intervals: [100] });
  await page.mouse.wheel(0, 9000);
  await member.reaches('last year');
  // Opens the transaction in the middle of the screen.
  await page.mouse.click(195, 500);
  await member.sees('Posted date');
  await member.reaches('details');
  expect(await inspect(page)).toEqual([]);

  // Holds back requests for a single transaction for 700 ms before they go on. This keeps the note
  // on its way while the screen is being left.
  await page.route(/transactions\/[\w-]+$/, async (route) => {
    await wait(700);
    await route.fallback();
  });
  await member.taps('Add tags');
  for (const tag of ['zucchini', 'garden']) {
    await page.getByLabel('Tag input').fill(tag);
    await member.taps('Save');
  }
  // Types key by key, as a member would. The three writes expected below allow for one request
  // with the complete note, not one for each key.
  await page.getByLabel('Note', { exact: true }).pressSequentially('Seeds for the school garden', { delay: 20 });
  await member.reaches('written');
  // Leaves the screen before the note has been sent.
  await page.getByRole('button', { name: 'Back' }).last().click();
  const readWritten = async () =>
    (await bank.requests()).filter(({ method }) => method === 'PUT').map(({ body }) => body);
  await expect.poll(readWritten).toHaveLength(3);
  // Every save of a tag sends the full list, so the second one contains both tags. The order of
  // arrival is left open, while the poll above has already fixed the number of writes at three.
  const written = [{ tags: ['zucchini'] }, { tags: ['zucchini', 'garden'] }, { note: 'Seeds for the school garden' }];
  expect(await readWritten()).toEqual(expect.arrayContaining(written));

  // Starts again from the sign-in, to check that the tags and the note have outlasted the session.
  await member.opensTheApp();
  await member.signsIn();
  await searches(member, 'zucchini garden');
  await expect(rows(page)).toHaveCount(1);
  await rows(page).click();
  await expect(page.getByLabel('Note', { exact: true })).toHaveValue('Seeds for the school garden');
  await expect(page.getByTestId('tag')).toHaveText(['zucchini', 'garden']);
  await member.reaches('found again');
});

journey('A member views the image of a paid check', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await searches(member, '1042');
  // Playwright refuses to click if several rows match, so the number 1042 must lead to exactly one
  // transaction.
  await rows(page).click();
  await member.seesPicture('Front of the check');
  await member.reaches('check');
});
