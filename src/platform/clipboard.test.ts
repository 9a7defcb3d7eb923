import { clearSensitiveText, copySensitiveText, copyToClipboard, readClipboard } from './clipboard';

beforeEach(() => {
  jest.useFakeTimers();
});

test('a card number can be pasted for a minute', async () => {
  await copySensitiveText('4000 1234 1234 4417');
  jest.advanceTimersByTime(59_000);
  expect(await readClipboard()).toBe('4000 1234 1234 4417');
  jest.advanceTimersByTime(1000);
  expect(await readClipboard()).toBe('');
});

test('only such a number is taken back from a member who leaves', async () => {
  await copySensitiveText('4000 1234 1234 4417');
  await copyToClipboard('REFER-ADA');
  await clearSensitiveText();
  expect(await readClipboard()).toBe('REFER-ADA');
  await copySensitiveText('4000 1234 1234 4417');
  await clearSensitiveText();
  expect(await readClipboard()).toBe('');
});
