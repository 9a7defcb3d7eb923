import { expect, journey } from '../journey.ts';

const OFFLINE = { connection: 'refused', times: 100 } as const;

journey('A member starts the application', async ({ member, bank }) => {
  await member.startsTheApp();
  await member.seesPicture('Maple River');
  await member.reaches('loading');
  await expect.poll(() => bank.requests()).toHaveLength(3);
  await member.sees('Powered by Velto');
  await member.seesTheLogoGo();
  await member.sees('Maple River Credit Union');
  await member.reaches('ready');
});

journey('The loading screen waits for a slow bank, but not for ever', async ({ member, bank }) => {
  await bank.disturb({ path: 'institution', connection: 'silent' });
  await member.startsTheApp();
  await expect.poll(() => bank.requests('institution')).toHaveLength(1);
  await member.page.clock.runFor(20_000);
  await member.sees('Powered by Velto');
  await member.page.clock.runFor(10_000);
  await member.sees('Maple River');
});

journey('The institution is known without a connection, and unreadable on the device', async ({ member, bank }) => {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Maple River Credit Union');

  const stored = await member.page.evaluate(() => JSON.stringify(localStorage));
  expect(stored).toContain('persist:root');
  expect(stored).not.toMatch(/Maple|institution/);

  await bank.disturb({ path: 'institution', ...OFFLINE });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Maple River Credit Union');
});

for (const [bankState, misbehaviour] of [
  ['unreachable', OFFLINE],
  ['failing', { answer: { status: 500 }, times: 100 }],
] as const) {
  journey(`The first start ends with the bank ${bankState}`, async ({ member, bank }) => {
    for (const path of ['institution', 'app_version/1/', 'translations/app/default']) {
      await bank.disturb({ path, ...misbehaviour });
    }
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.sees('Maple River');
  });
}

journey('A member is told that this version will be retired', async ({ member, bank }) => {
  const answer = { status: 200, body: { app_version: { status: 'deprecated' } } };
  await bank.disturb({ path: 'app_version/1/', answer });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees(/going to be retired soon/);
  await member.reaches('told');
  await member.taps('Close');
  await expect(member.page.getByText(/going to be retired soon/)).toBeHidden();
});

journey('A phone whose keychain refuses shows what to do', async ({ member }) => {
  await member.page.addInitScript(() => {
    indexedDB.open = () => {
      throw new Error('The keychain is locked.');
    };
  });
  await member.opensTheApp();
  await member.sees('We cannot open the app');
  await member.reaches('told what to do');
});
