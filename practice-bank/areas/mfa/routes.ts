import { type Area, refusal } from '../../server/area.ts';
import { requireSudo } from '../sudo/routes.ts';
import { NEW_PHONE_CODE } from './records.ts';

interface PhoneForm {
  device_type: 'phone';
  phone_number: string;
  seed?: string;
  token?: string;
}

const TEXT = { type: 'string' };

const PHONE_SCHEMA = {
  type: 'object',
  required: ['device_type', 'phone_number'],
  additionalProperties: false,
  properties: { device_type: { const: 'phone' }, phone_number: TEXT, seed: TEXT, token: TEXT },
  dependencies: { seed: ['token'], token: ['seed'] },
};

function formatPhone(digits: string): string {
  return digits.replace(/^(\d{3})(\d{3})(\d{4})$/, '($1) $2-$3');
}

/** The refusal of a form, with its texts by field. */
function invalid(field: string, text: string) {
  return { id: 'invalid', message: { [field]: [text] } };
}

export const mfa: Area = (api, bank) => {
  const guarded = { preHandler: requireSudo(bank) };

  api.get('/mfa/', async ({ memberId = '' }) => ({
    results: bank.members.get(memberId)?.devices.map(({ id, type, value }) => ({ id, type, value })) ?? [],
  }));

  api.delete<{ Params: { id: string } }>('/mfa/:id', guarded, async ({ params, memberId = '' }, reply) => {
    const devices = bank.members.get(memberId)?.devices ?? [];
    const index = devices.findIndex(({ id }) => id === params.id);
    if (index === -1) {
      return reply.code(404).send(refusal('not_found', 'There is no such device.'));
    }
    if (devices.length === 1) {
      return reply.code(400).send(refusal('last_device', 'The last device has to stay.'));
    }
    devices.splice(index, 1);
    return reply.code(204).send();
  });

  api.post<{ Params: { id: string }; Body: PhoneForm }>(
    '/users/:id/mfa_devices',
    { ...guarded, schema: { body: PHONE_SCHEMA } },
    async ({ params, body, memberId = '' }, reply) => {
      const member = bank.members.get(memberId);
      if (!member || params.id !== memberId) {
        return reply.code(403).send(refusal('forbidden', 'Those are the devices of somebody else.'));
      }
      const { phone_number: phoneNumber, seed, token = '' } = body;
      const value = formatPhone(phoneNumber);
      // Neither an area code nor the three digits after it begin with 0 or 1.
      if (!/^[2-9]\d{2}[2-9]\d{6}$/.test(phoneNumber)) {
        return reply.code(400).send(invalid('phone_number', 'The phone number entered is not valid.'));
      }
      if (seed === undefined) {
        return reply.code(401).send({
          id: 'two_factor_authentication_code_requested',
          seed: bank.phoneConfirmations.begin({ memberId, phoneNumber }),
          message: `Enter the code that we sent to ${value}.`,
        });
      }
      if (!bank.phoneConfirmations.complete(seed, { memberId, phoneNumber }, token)) {
        return reply.code(400).send(invalid('non_field_errors', 'That code is not right. Please try again.'));
      }
      member.devices.push({
        id: `SMSDevice/${seed}`,
        name: `Text message to ${value}`,
        type: 'phone',
        value,
        codes: [NEW_PHONE_CODE],
      });
      return reply.code(201).send({});
    },
  );
};
