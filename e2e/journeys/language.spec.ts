/*
 * Runs the app on a Spanish phone and checks that texts are translated, fit on the screen and pass
 * the inspection. The first journey signs in while translations can be loaded, then refuses the
 * connection to them and starts the app again. The second goes through a transfer with doubled
 * font size, including a warning, a broken connection and the question whether to try again.
 */
import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import { changeBuildConfiguration } from '../catalogue.ts';
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey.use({ locale: 'es-US' });

journey('The app is in Spanish on a Spanish phone, even without a connection', async ({ member, bank }) => {
  const { page } = member;
  /** Returns the edges of the text, because its element can be wider. */
  const measureText = (text: string) =>
    page.getByText(text, { exact: true }).evaluate((element) => {
      // A range around the contents is as wide as the glyphs, whereas the box of a block element
      // fills its parent.
      const range = document.createRange();
      range.selectNodeContents(element);
      const { left, right } = range.getBoundingClientRect();
      return { left, right };
    });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('¡Hola!');
  await member.reaches('welcome');

  await page.getByLabel('Usuario', { exact: true }).fill('ada');
  await page.getByLabel('Contraseña', { exact: true }).fill(PRACTICE_PASSWORD);
  await member.taps('Iniciar sesión');
  await expect(page.getByRole('tab', { name: 'Inicio' })).toBeVisible();
  await member.reaches('signed in');

  await page.getByRole('tab', { name: 'Más' }).click();
  // The menu contains both translations of the institution and those of the app.
  await member.sees('Cuentas vinculadas');
  await member.sees('Olvidar este dispositivo');
  await member.reaches('menu');

  // The refusal is repeated up to 100 times, so retries fail as well. The second start has to
  // manage without a new manifest.
  await bank.disturb({ path: 'translations/manifest', connection: 'refused', times: 100 });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('¡Hola de nuevo!');
  // On the smallest phones, the links at the bottom wrap to a second line.
  await page.setViewportSize({ width: 320, height: 568 });
  await member.reaches('known');
  expect(await inspect(page)).toEqual([]);
  const [regulator, lender] = await Promise.all(['Asegurada por la NCUA', 'Igualdad en la vivienda'].map(measureText));
  // The distance of the first text from the left edge must equal that of the second from the right
  // edge. With a left edge at 20 and a right edge at 299, the distances are 20 and 21, and the
  // difference of 1 is accepted as rounding.
  expect(Math.abs((regulator?.left ?? 0) - (320 - (lender?.right ?? 0)))).toBeLessThan(2);
});

// The group limits the phone settings to the journey inside it; the journey above keeps the
// default size and sets a small one later.
journey.describe('on a small phone', () => {
  journey.use({ isMobile: true, viewport: { width: 320, height: 568 } });

  journey('Spanish text in a large font size fits on all screens of a transfer', async ({ member, bank, context }) => {
    const { page } = member;
    await bank.setFeatures({ mobile_transfers_redesign: true });
    await changeBuildConfiguration(context, { textScale: 2 });
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await page.getByLabel('Usuario', { exact: true }).fill('ada');
    await page.getByLabel('Contraseña', { exact: true }).fill(PRACTICE_PASSWORD);
    await member.taps('Iniciar sesión');
    await page.getByRole('button', { name: /^Household Checking/ }).click();
    await member.taps('Transferir fondos');
    await page.getByLabel('Importe', { exact: true }).fill('5.00');
    await member.taps('A');
    await page.getByRole('button', { name: /^Everyday Checking/ }).click();
    await member.taps('Continuar');
    await member.sees('Paso 2 de 3');
    await member.taps('Continuar');
    await member.taps('Enviar dinero');
    // The first press shows this warning and doesn't send the money yet. The ratio of 1 demands
    // that the whole text is in view, so the large font must not push a part of it off the screen.
    await expect(page.getByText('This leaves $25.90 in Household Checking.')).toBeInViewport({ ratio: 1 });
    // The connection is cut before the second press, which sends the transfer. The app then can't
    // know whether the bank has recorded it, and has to say so.
    await bank.disturb({ path: 'transfers/', method: 'POST', connection: 'cut' });
    await member.taps('Enviar dinero');
    await member.sees(/ya se haya registrado/);
    // A new review asks whether this is a retry of the earlier attempt.
    await member.taps('Atrás');
    await member.taps('Continuar');
    await member.taps('Enviar dinero');
    await member.sees(/^Es posible que su pago anterior de \$5\.00 ya haya salido/);
    await member.reaches('question');
    expect(await inspect(page)).toEqual([]);
    // Confirming the retry sends the transfer again, and this time the receipt appears.
    await page.getByRole('button', { name: /^Sí, lo intento de nuevo/ }).click();
    await member.sees('Comprobante de transferencia');
    await member.reaches('receipt');
    expect(await inspect(page)).toEqual([]);
  });
});
