import type { Bank } from '../../bank.ts';
import type { Area } from '../../server/area.ts';
import { NEWCOMERS } from './records.ts';

interface Enrollment {
  user_category: 'personal' | 'business';
  primary_account_number?: string;
  tin: string;
  dob: string;
  ein?: string;
  username: string;
  email: string;
  email_confirm: string;
  password: string;
  accepted_terms_of_service: true;
  ignore_warnings?: unknown[];
}

const TEXT = { type: 'string', minLength: 1 };
const NINE_DIGITS = { type: 'string', pattern: '^[0-9]{9}$' };

const SCHEMA = {
  type: 'object',
  required: [
    'user_category',
    'tin',
    'dob',
    'username',
    'email',
    'email_confirm',
    'password',
    'accepted_terms_of_service',
  ],
  additionalProperties: false,
  properties: {
    user_category: { enum: ['personal', 'business'] },
    primary_account_number: TEXT,
    tin: NINE_DIGITS,
    dob: { type: 'string', pattern: '^[0-9]{4}-[0-9]{2}-[0-9]{2}$' },
    ein: NINE_DIGITS,
    username: TEXT,
    email: TEXT,
    email_confirm: TEXT,
    password: TEXT,
    accepted_terms_of_service: { const: true },
    ignore_warnings: { type: 'array' },
  },
};

/** What is wrong, as a text or by field, or what the bank would rather have otherwise. */
function findObjection(form: Enrollment, bank: Bank): object | undefined {
  const members = [...bank.members.values()];
  const newcomer = NEWCOMERS.find(({ tin, dob }) => tin === form.tin && dob === form.dob);
  if (!newcomer || bank.members.has(newcomer.id)) {
    return { message: { ssn: ['We found nobody with this number and date of birth who could enroll.'] } };
  }
  if (form.primary_account_number && form.primary_account_number !== newcomer.accountNumber) {
    return { message: 'We were unable to verify the ownership of the account specified below.' };
  }
  if (form.email.trim() !== form.email_confirm.trim()) {
    return { message: { email_confirm: ['The addresses differ.'] } };
  }
  if (members.some(({ user }) => user.username === form.username.toLowerCase())) {
    return { message: { username: ['This username is taken.'] } };
  }
  if (!form.ignore_warnings && members.some(({ user }) => user.email === form.email.trim())) {
    const message = 'Another member has the same email address.';
    return { message, errors: [], warnings: [{ code: 'email_in_use', description: message }] };
  }
  return undefined;
}

/** Gives access to people whom the bank knows already. */
export const enrollment: Area = (api, bank) => {
  api.post<{ Body: Enrollment }>(
    '/enroll',
    { config: { access: 'anyone' }, schema: { body: SCHEMA } },
    async ({ body }, reply) => {
      const objection = findObjection(body, bank);
      const newcomer = NEWCOMERS.find(({ tin }) => tin === body.tin);
      if (objection || !newcomer) {
        return reply.code(400).send(objection);
      }
      const { id, firstName, lastName, devices } = newcomer;
      bank.members.set(id, {
        user: {
          id,
          username: body.username.toLowerCase(),
          first_name: firstName,
          last_name: lastName,
          email: body.email.trim(),
          has_accepted_latest_terms: true,
        },
        password: body.password,
        devices: structuredClone(devices),
      });
      return reply.code(201).send({});
    },
  );
};
