/*
 * Turns a person who already has an account into a member with online access. `findNewcomer` runs
 * all checks and throws at the first that fails, and only then does the route add the member. Both
 * run without waiting in between, so two requests can't claim the same person or username at once.
 */
import type { Bank } from '../../bank.ts';
import type { Area } from '../../server/area.ts';
import { createFieldError, createHttpError, HttpError } from '../../server/refusals.ts';
import { DAY, FILLED, fields, IGNORE_WARNINGS, oneOf, type Schema, type ValueOf, YES } from '../../server/schemas.ts';
import { findPasswordErrors } from '../profile/records.ts';
import { NEWCOMERS, type Newcomer } from './records.ts';

/**
 * Text instead of a number, because leading zeros count.
 */
const NINE_DIGITS: Schema<string> = { type: 'string', pattern: '^[0-9]{9}$' };

const ENROLLMENT = fields(
  {
    user_category: oneOf('personal', 'business'),
    tin: NINE_DIGITS,
    dob: DAY,
    username: FILLED,
    email: FILLED,
    email_confirm: FILLED,
    password: FILLED,
    accepted_terms_of_service: YES,
  },
  { primary_account_number: FILLED, ein: NINE_DIGITS, ignore_warnings: IGNORE_WARNINGS },
);

type Enrollment = ValueOf<typeof ENROLLMENT>;

/** Returns the person with this tax id and date of birth. Throws if any field is invalid. */
function findNewcomer(form: Enrollment, bank: Bank): Newcomer {
  const members = [...bank.members.values()];
  const newcomer = NEWCOMERS.find(({ tin, dob }) => tin === form.tin && dob === form.dob);
  // A person who has already enrolled gets the same answer as an unknown one.
  if (!newcomer || bank.members.has(newcomer.id)) {
    throw createFieldError('ssn', 'We found nobody with this number and date of birth who could enroll.');
  }
  // The account number is optional, and is only compared if the form has one.
  if (form.primary_account_number && form.primary_account_number !== newcomer.accountNumber) {
    const message = 'We were unable to verify the ownership of the account specified below.';
    throw createHttpError(400, 'unknown_account', message);
  }
  if (form.email.trim() !== form.email_confirm.trim()) {
    throw createFieldError('email_confirm', 'The addresses differ.');
  }
  // Reports just the first fault, even if the password has several.
  const [fault] = findPasswordErrors(form.password);
  if (fault) {
    throw createFieldError('password', fault);
  }
  // Usernames are stored in lower case, so “Ivy” collides with “ivy”.
  if (members.some(({ user }) => user.username === form.username.toLowerCase())) {
    throw createFieldError('username', 'This username is taken.');
  }
  // A shared email address is only a warning. The form can be sent again with `ignore_warnings` to
  // get past it, unlike the errors above.
  if (!form.ignore_warnings && members.some(({ user }) => user.email === form.email.trim())) {
    const message = 'Another member has the same email address.';
    throw new HttpError(400, { message, errors: [], warnings: [{ code: 'email_in_use', description: message }] });
  }
  return newcomer;
}

export const enrollment: Area = (api, bank) => {
  api.post('/enroll', { config: { access: 'anyone' }, schema: { body: ENROLLMENT } }, async ({ body }, reply) => {
    const { id, firstName, lastName, devices } = findNewcomer(body, bank);
    // The newcomer's id becomes the member's key, which is what makes a second enrollment fail.
    // The devices are cloned because `NEWCOMERS` is shared by the whole process, and changes to a
    // member's devices would otherwise end up in it.
    bank.members.set(id, {
      user: {
        id,
        username: body.username.toLowerCase(),
        first_name: firstName,
        last_name: lastName,
        email: body.email.trim(),
        has_accepted_latest_terms: true,
        paper_statements: true,
      },
      password: body.password,
      devices: structuredClone(devices),
    });
    return reply.code(201).send({});
  });
};
