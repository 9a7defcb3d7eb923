/*
 * Lets members change their username, phone number, address and password, and link or unlink
 * further memberships. Routes under `/users/:id` use `findMember` to make sure that the id in the
 * URL is the signed-in member's own. Changes to the profile or to memberships run behind the
 * `requireSudo` handler, while the password rules and the list of memberships don't. Handlers edit
 * the stored member and membership objects directly.
 */
import type { FastifyRequest } from 'fastify';
import type { Area } from '../../server/area.ts';
import { createFieldError, createHttpError, HttpError } from '../../server/refusals.ts';
import { BY_ID, FILLED, fields, oneOf, TIME } from '../../server/schemas.ts';
import { removeAccountReferences } from '../accounts/removeAccountReferences.ts';
import { ADDRESS, checkAddress } from '../organizations/routes.ts';
import { requireSudo } from '../sudo/routes.ts';
import { createMemberships, findPasswordErrors, PASSWORD_RULES } from './records.ts';

export const profile: Area = (api, bank) => {
  const memberships = bank.records(createMemberships);
  // Fastify runs `preHandler` after it has validated the request, so a malformed body is refused
  // before this check takes place.
  const guarded = { preHandler: requireSudo(bank) };

  /** Returns the signed-in member, or throws if the URL contains the id of another member. */
  function findMember({ memberId, params }: Pick<FastifyRequest, 'memberId'> & { params: { id: string } }) {
    const member = bank.members.get(memberId);
    // An unknown member and a foreign id give the same error.
    if (!member || params.id !== memberId) {
      throw createHttpError(403, 'forbidden', 'That is the profile of somebody else.');
    }
    return member;
  }

  const username = fields({ new_username: { ...FILLED, pattern: '^[\\w.-]{6,32}$' } });
  api.post('/users/:id/username', { ...guarded, schema: { params: BY_ID, body: username } }, async (request) => {
    const { user } = findMember(request);
    // Usernames are stored in lower case, so they must be compared in lower case too; 'Maple.Tree'
    // clashes with 'maple.tree'. The search includes the member, so sending one's present username
    // again is refused as taken.
    const name = String(request.body.new_username).toLowerCase();
    if ([...bank.members.values()].some((other) => other.user.username === name)) {
      throw createFieldError('new_username', 'This username is taken.');
    }
    user.username = name;
    return { user };
  });

  const email = fields({ new_email: { ...FILLED, pattern: '^[^@ ]+@[^@ ]+$' } });
  api.post('/users/:id/emails', { ...guarded, schema: { params: BY_ID, body: email } }, async (request) => {
    // Called only for its error. The stored email address stays as it is, since the response asks
    // for a confirmation first.
    findMember(request);
    return { message: `We’ve sent an email to ${request.body.new_email}. Follow its link to confirm the address.` };
  });

  // Takes ten digits without a country code, the first of them from 2 to 9. The handler puts '+1'
  // in front before it stores the number.
  const phone = fields({ number: { ...FILLED, pattern: '^[2-9][0-9]{9}$' } });
  api.put('/users/:id/phone', { ...guarded, schema: { params: BY_ID, body: phone } }, async (request) => {
    const { user } = findMember(request);
    user.phone = { number: `+1${request.body.number}` };
    return { user };
  });

  api.put('/users/:id/address', { ...guarded, schema: { params: BY_ID, body: ADDRESS } }, async (request) => {
    const { user } = findMember(request);
    checkAddress(request.body);
    const { type } = request.body;
    // The shared schema leaves `type` optional because an organisation's address works without it.
    // Here it is needed to decide which address to replace.
    if (!type) {
      throw createHttpError(422, 'invalid_address', 'Address field type is required');
    }
    // Keeps one address per type: a new mailing address replaces the old mailing address and
    // leaves the primary one alone.
    user.addresses = [...(user.addresses ?? []).filter((known) => known.type !== type), request.body];
    return { user };
  });

  // Leaves out `accepts`, a function, which JSON can't carry.
  api.get('/password_validators', async () => ({
    results: PASSWORD_RULES.map(({ name, help_text }) => ({ name, help_text })),
  }));
  api.post('/password_validate', { schema: { body: fields({ new_password: FILLED }) } }, async ({ body }) => {
    // Reports every broken rule at once: 'password1' has a digit but is too short and too common,
    // so two messages come back. The password change below reports only the first.
    const faults = findPasswordErrors(body.new_password);
    if (faults.length > 0) {
      throw new HttpError(400, { id: 'invalid', message: { new_password: faults } });
    }
    return {};
  });

  const passwords = fields({ old_password: FILLED, new_password1: FILLED, new_password2: FILLED });
  api.post('/users/:id/password', { ...guarded, schema: { params: BY_ID, body: passwords } }, async (request) => {
    const member = findMember(request);
    const { old_password, new_password1, new_password2 } = request.body;
    if (old_password !== member.password) {
      throw createFieldError('old_password', 'Your old password was entered incorrectly.');
    }
    if (new_password1 !== new_password2) {
      throw createFieldError('new_password2', 'The two passwords are not the same.');
    }
    // The first fault follows the order of `PASSWORD_RULES`: 'qwerty' breaks all three rules, and
    // the message is the one about length.
    const [fault] = findPasswordErrors(new_password1);
    if (fault) {
      throw createFieldError('new_password2', fault);
    }
    // Stands after all checks, so a refused request leaves the old password in force.
    member.password = new_password1;
    // The current access token is revoked, and the response contains a new one.
    bank.tokens.revoke(request.headers.authorization?.replace('Bearer ', '') ?? '');
    return { message: 'Your password has been changed.', ...bank.tokens.issue(request.memberId), user: member.user };
  });

  // `filter` returns the stored objects, not copies, so unlinking can change `isLinked` on a
  // result.
  const listLinked = (memberId: string) => memberships.filter(({ owner, isLinked }) => owner === memberId && isLinked);
  api.get('/accounts/memberships', async ({ memberId }) => ({
    memberships: listLinked(memberId).map(({ number }) => number),
  }));

  const link = fields({
    primary_account_number: FILLED,
    ssn: { ...FILLED, pattern: '^[0-9]{9}$' },
    date_of_birth: TIME,
    user_category: oneOf('personal', 'business'),
  });
  api.post('/accounts/membership', { ...guarded, schema: { body: link } }, async ({ memberId, body }) => {
    // All four details must match, and the error doesn't say which one was wrong. `date_of_birth`
    // may continue with a time after the date, hence the comparison with `startsWith`.
    const found = memberships.find(
      ({ number, owner, ssn, birthday }) =>
        number === body.primary_account_number &&
        owner === memberId &&
        ssn === body.ssn &&
        body.date_of_birth.startsWith(birthday),
    );
    if (!found) {
      throw createHttpError(400, 'membership_not_found', 'We found no membership with these details.');
    }
    found.isLinked = true;
    // The flag only affects the list of memberships; this entry among the holders is what ties the
    // member to the account.
    bank.accounts.get(found.accountId)?.holders.set(memberId, {});
    return { message: 'Your account has been linked.' };
  });

  api.delete('/accounts/membership/:id', { ...guarded, schema: { params: BY_ID } }, async ({ memberId, params }) => {
    // Searches only the member's own linked memberships, so unlinking the same one twice ends in a
    // 404.
    const found = listLinked(memberId).find(({ number }) => number === params.id);
    if (!found) {
      throw createHttpError(404, 'membership_not_found', 'There is no such membership.');
    }
    // The membership itself remains, so the member can link it again with the same details.
    found.isLinked = false;
    bank.accounts.get(found.accountId)?.holders.delete(memberId);
    removeAccountReferences(bank, memberId, found.accountId);
    return {};
  });
};
