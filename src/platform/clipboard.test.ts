/*
 * Checks when a copied card number leaves the clipboard: by expiry, or by `clearSensitiveText`.
 * Fake timers also move `Date.now()`, which decides whether a text still counts as sensitive.
 */
import { clearSensitiveText, copySensitiveText, copyToClipboard, readClipboard } from './clipboard';

beforeEach(() => {
  jest.useFakeTimers();
});

test('a copied card number is deleted from the clipboard after a minute', async () => {
  await copySensitiveText('4000 1234 1234 4417');
  jest.advanceTimersByTime(59_000);
  expect(await readClipboard()).toBe('4000 1234 1234 4417');
  jest.advanceTimersByTime(1000);
  expect(await readClipboard()).toBe('');
});

test('clearSensitiveText deletes a copied card number, but not a text that was copied after it', async () => {
  await copySensitiveText('4000 1234 1234 4417');
  await copyToClipboard('REFER-ADA');
  // The ordinary copy has reset `sensitiveUntil` to 0, so this call leaves the clipboard alone.
  await clearSensitiveText();
  expect(await readClipboard()).toBe('REFER-ADA');
  await copySensitiveText('4000 1234 1234 4417');
  await clearSensitiveText();
  expect(await readClipboard()).toBe('');
});
