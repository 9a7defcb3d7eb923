/*
 * Takes Carl through one continuous session with his wire templates: he deletes one, tries to save
 * an empty new one, edits another and sends a wire with it. Each stage starts from the state that
 * the previous one left, so the steps can't be reordered. The local `reaches` marks a step and
 * also inspects the page there. The last check reads the requests that arrived at the bank, not
 * the screen.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('Carl deletes and edits wire templates, and sends a wire with a template', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  // Picks the last match, because Playwright refuses to act on a locator that matches several
  // elements.
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const types = (label: string, text: string) => page.getByLabel(label, { exact: true }).last().fill(text);
  const reaches = async (step: string) => {
    await member.reaches(step);
    // A soft assertion records its findings and lets the journey go on, so one run can report
    // problems from several steps.
    expect.soft(await inspect(page), step).toEqual([]);
  };
  await bank.setFeatures({ wires: true, wire_templates: 'fedwire', mobile_fedwire_templates: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await button(/^Wire/).click();

  await member.sees('How would you like to send your wire?');
  await member.taps('Continue');
  await reaches('no method');
  await page.getByRole('radio', { name: 'Send via template' }).click();
  await member.taps('Continue');
  await member.sees('Step 2 of 4');
  await button('Details of Timber, monthly').click();
  await reaches('templates');

  await member.taps('Manage templates');
  await expect(button('+ New template')).toBeVisible();
  await page.getByRole('button', { name: 'More template options' }).first().click();
  await reaches('managing');
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await expect(button('Yes, delete')).toBeVisible();
  await reaches('deleting');
  await member.taps('Yes, delete');
  await member.sees('Template deleted.');
  await reaches('deleted');

  await member.taps('+ New template');
  await member.taps('Save');
  await reaches('nothing filled in');
  await member.taps('Back');

  // This helper opens the last menu in the document, whereas the deletion used the first.
  await button('More template options').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await member.sees('Edit template');
  await types('Memo (optional)', 'Boards and beams');
  await reaches('editing');
  await member.taps('Save');
  await member.sees('Template updated.');
  await member.taps('Back');
  await reaches('updated');
  await page.getByRole('radio', { name: /Timber/ }).click();
  await member.taps('Continue');
  await member.sees('Step 3 of 4');
  // The amount is still empty here, so the form is inspected with its details missing.
  await member.taps('Continue');
  await reaches('details missing');
  await types('Amount', '1250.00');
  await button(/^Wire reason/).click();
  await page.getByRole('menuitem', { name: 'Goods' }).click();
  await reaches('details');
  await member.taps('Continue');
  await member.sees('Review your wire');
  await reaches('review');
  // Two quick clicks must still send one wire, which the request count below verifies.
  await button('Submit').dblclick();
  await member.sees('Wire submitted for approval.');
  await member.reaches('sent');
  expect(await bank.requests('wires/fedwire_templates/')).toHaveLength(1);
});
