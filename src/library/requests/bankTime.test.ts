import { getClockReading, getMsSince, getSigningTime, updateServerTime } from './bankTime';

test('a phone whose clock was ahead and is set right signs with the right time at once', () => {
  const now = Date.now();
  const phone = jest.spyOn(Date, 'now').mockReturnValue(now + 60 * 60 * 1000);
  updateServerTime({ date: new Date(now).toUTCString() }, Date.now());
  phone.mockReturnValue(now);
  const signedAt = getSigningTime().getTime();
  phone.mockRestore();
  expect(Math.abs(signedAt - now)).toBeLessThan(60_000);
});

test('what somebody did after the phone has slept is no older once the bank replies', () => {
  const now = Date.now();
  updateServerTime({ date: new Date(now).toUTCString() }, now);
  // While a phone sleeps, what nobody can set stands still.
  const phone = jest.spyOn(Date, 'now').mockReturnValue(now + 8 * 60 * 60 * 1000);
  const moment = getClockReading();
  updateServerTime({ date: new Date(Date.now()).toUTCString() }, Date.now());
  const passedMs = getMsSince(moment);
  phone.mockRestore();
  expect(passedMs).toBeLessThan(2000);
});
