/*
 * Lists, removes and adds the devices for a member's two-factor codes. Adding a phone takes two
 * requests to the same URL: the first returns a seed with status 401, and the second sends that
 * seed with the code. Adding and removing run the `requireSudo` handler first, while listing does
 * not. Changes go straight into the member's `devices` array, which `challenge` reads.
 */
import type { Area } from '../../server/area.ts';
import { createFieldError, createHttpError, HttpError } from '../../server/refusals.ts';
import { BY_ID, fields, oneOf, TEXT } from '../../server/schemas.ts';
import { requireSudo } from '../sudo/routes.ts';
import { createPhoneConfirmations, NEW_PHONE_CODE } from './records.ts';

/**
 * `seed` and `token` come together or not at all, so the handler can tell the two requests apart
 * by `seed` alone.
 */
const PHONE = {
  ...fields({ device_type: oneOf('phone'), phone_number: TEXT }, { seed: TEXT, token: TEXT }),
  dependencies: { seed: ['token'], token: ['seed'] },
};

function formatPhone(digits: string): string {
  // `8025550142` becomes `(802) 555-0142`. Input that is not exactly ten digits is returned
  // unchanged.
  return digits.replace(/^(\d{3})(\d{3})(\d{4})$/, '($1) $2-$3');
}

export const mfa: Area = (api, bank) => {
  const guarded = { preHandler: requireSudo(bank) };
  const phoneConfirmations = bank.records(createPhoneConfirmations);

  api.get('/mfa/', async ({ memberId }) => ({
    results: bank.members.get(memberId)?.devices.map(({ id, type, value }) => ({ id, type, value })) ?? [],
  }));

  api.delete('/mfa/:id', { ...guarded, schema: { params: BY_ID } }, async ({ params, memberId }, reply) => {
    const devices = bank.members.get(memberId)?.devices ?? [];
    const index = devices.findIndex(({ id }) => id === params.id);
    if (index === -1) {
      throw createHttpError(404, 'not_found', 'There is no such device.');
    }
    // With an empty list, `challenge` would no longer ask for a code.
    if (devices.length === 1) {
      throw createHttpError(400, 'last_device', 'The last device has to stay.');
    }
    devices.splice(index, 1);
    return reply.code(204).send();
  });

  api.post(
    '/users/:id/mfa_devices',
    { ...guarded, schema: { params: BY_ID, body: PHONE } },
    async ({ params, body, memberId }, reply) => {
      const member = bank.members.get(memberId);
      if (!member || params.id !== memberId) {
        throw createHttpError(403, 'forbidden', 'Those are the devices of somebody else.');
      }
      const { phone_number: phoneNumber, seed, token = '' } = body;
      const value = formatPhone(phoneNumber);
      // In the United States, neither the area code nor the three digits after it start with 0 or 1.
      if (!/^[2-9]\d{2}[2-9]\d{6}$/.test(phoneNumber)) {
        throw createFieldError('phone_number', 'The phone number entered is not valid.');
      }
      if (seed === undefined) {
        throw new HttpError(401, {
          id: 'two_factor_authentication_code_requested',
          seed: phoneConfirmations.begin({ memberId, phoneNumber }),
          message: `Enter the code that we sent to ${value}.`,
        });
      }
      // A wrong code leaves the seed valid for another attempt. A correct one uses it up, and it
      // works only for the member and number for which it was issued.
      if (!phoneConfirmations.complete(seed, { memberId, phoneNumber }, token)) {
        throw createFieldError('non_field_errors', 'That code is not right. Please try again.');
      }
      member.devices.push({
        id: `SMSDevice/${seed}`,
        name: `Text message to (•••) •••-${phoneNumber.slice(-4)}`,
        type: 'phone',
        value,
        codes: [NEW_PHONE_CODE],
      });
      return reply.code(201).send({});
    },
  );
};
