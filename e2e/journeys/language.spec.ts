import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import { expect, journey } from '../journey.ts';

journey.use({ locale: 'es-US' });

journey('A Spanish phone speaks Spanish, also without a connection', async ({ member, bank }) => {
  const { page } = member;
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
  // The institution's own words stand beside those of the application.
  await member.sees('Cuentas vinculadas');
  await member.sees('Olvidar este dispositivo');
  await member.reaches('menu');

  await bank.disturb({ path: 'translations/manifest', connection: 'refused', times: 100 });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('¡Hola de nuevo!');
  await member.reaches('known');
});
