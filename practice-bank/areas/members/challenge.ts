import { createErrorBody } from '../../server/refusals.ts';
import type { Member } from './records.ts';

interface ChallengeAnswer {
  device_id?: string;
  one_time_password?: string;
}

/** Returns the error for a missing or invalid two-factor code, or undefined if none is needed. */
export function challenge({ devices }: Member, { device_id, one_time_password }: ChallengeAnswer) {
  const device = devices.find(({ id }) => id === device_id);
  // A backup code is accepted in place of any other code.
  const codes = devices.flatMap((each) => (each === device || each.type === 'static' ? each.codes : []));
  if (devices.length === 0 || (device && one_time_password && codes.includes(one_time_password))) {
    return undefined;
  }
  if (device && one_time_password) {
    return createErrorBody('invalid_one_time_password', 'That code is not right. Please try again.');
  }
  return {
    id: 'two_factor_authentication_required',
    message: device ? `Enter the code from: ${device.name}` : 'Please verify that it is you.',
    devices: devices.map(({ id, name }) => ({ id, name })),
  };
}
