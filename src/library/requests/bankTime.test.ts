/*
 * Checks the clock corrections with a mocked `Date.now`, while `performance.now` isn't mocked. The
 * tests share the module's state, so each first passes a response date to `updateServerTime`.
 */
import { getClockReading, getMsSince, getRequestSigningTime, updateServerTime } from './bankTime';

test("requests are signed with the correct time as soon as the phone's clock is corrected", () => {
  const now = Date.now();
  const phone = jest.spyOn(Date, 'now').mockReturnValue(now + 60 * 60 * 1000);
  updateServerTime({ date: new Date(now).toUTCString() }, Date.now());
  phone.mockReturnValue(now);
  // `phoneAheadMs` is still about an hour, so the phone's corrected time becomes an hour too early
  // and the later server time must win.
  const signedAt = getRequestSigningTime().getTime();
  phone.mockRestore();
  expect(Math.abs(signedAt - now)).toBeLessThan(60_000);
});

test("getMsSince doesn't count the time that the phone slept before the given moment", () => {
  const now = Date.now();
  updateServerTime({ date: new Date(now).toUTCString() }, now);
  // `performance.now()` stops while the phone sleeps, so only `Date.now()` advances.
  const phone = jest.spyOn(Date, 'now').mockReturnValue(now + 8 * 60 * 60 * 1000);
  // The reading must already include the eight hours, or the next response would add them to the
  // time passed since it.
  const moment = getClockReading();
  updateServerTime({ date: new Date(Date.now()).toUTCString() }, Date.now());
  const passedMs = getMsSince(moment);
  phone.mockRestore();
  expect(passedMs).toBeLessThan(2000);
});
