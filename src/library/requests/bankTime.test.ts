import { learnBankTime, readSigningTime } from './bankTime';

test('a phone whose clock was ahead and is set right signs with the right time at once', () => {
  const now = Date.now();
  const phone = jest.spyOn(Date, 'now').mockReturnValue(now + 60 * 60 * 1000);
  learnBankTime({ date: new Date(now).toUTCString() }, Date.now());
  phone.mockReturnValue(now);
  const signedAt = readSigningTime().getTime();
  phone.mockRestore();
  expect(Math.abs(signedAt - now)).toBeLessThan(60_000);
});
