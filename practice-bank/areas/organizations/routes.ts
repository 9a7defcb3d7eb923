/*
 * Serves an organisation's record, roles and users, and lets some roles change the address and
 * invite, update or deactivate people. Each request passes through `open`, which first brings
 * people up to date with their sign-ins and then refuses anybody who isn't an active user;
 * requests that change something pass through `openToEdit` as well. Handlers edit the stored
 * objects in place, so they finish their checks before the first assignment. A change to a person
 * ends with `enforceRole`, after the new role and status are stored.
 */
import { randomUUID } from 'node:crypto';
import type { PermissionGrant, RoleRecord } from '@/library';
import type { Bank } from '../../bank.ts';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { FILLED, fields, ID, listOf, oneOf, type Schema, TEXT, type ValueOf } from '../../server/schemas.ts';
import { enforceRole, findAccounts } from './access.ts';
import { type Colleague, createOrganizations } from './records.ts';

/**
 * The check compares role names, not grants: a role with '*' permissions under another name can't
 * edit.
 */
const EDITORS = ['Account Holder', 'Admin'];
/**
 * The order decides which gap is reported first. `as const` keeps the literal names, so
 * `address[field]` type-checks.
 */
const REQUIRED_ADDRESS_FIELDS = ['street_address', 'city', 'region_code', 'postal_code', 'country_code'] as const;

/**
 * Every field is optional in the schema, so an incomplete address gets as far as `checkAddress`,
 * whose error names the missing field. The profile routes use the same schema and additionally
 * insist on `type`.
 */
export const ADDRESS = fields(
  {},
  {
    street_address: TEXT,
    street_address_2: TEXT,
    city: TEXT,
    region_code: TEXT,
    postal_code: TEXT,
    country_code: TEXT,
    type: oneOf('primary', 'mailing'),
  },
);

/**
 * An empty string counts as missing. With an empty `city` and no `postal_code`, the error names
 * `city`, the earlier one in the list.
 */
export function checkAddress(address: ValueOf<typeof ADDRESS>): void {
  const missing = REQUIRED_ADDRESS_FIELDS.find((field) => !address[field]);
  if (missing) {
    throw createHttpError(422, 'invalid_address', `Address field ${missing} is required`);
  }
}

const GRANT: Schema<PermissionGrant> = fields({ model_str: FILLED, operation: oneOf('read', 'write', '*'), uuid: ID });
/**
 * Accepts any keys as long as the amounts aren't negative: `{ 1: 500, 30: 4000 }` passes and `{ 1:
 * -1 }` doesn't.
 */
const DAILY: Schema<Record<string, number>> = { type: 'object', additionalProperties: { type: 'number', minimum: 0 } };
/**
 * Nothing is required, because a request either points to an existing role by its id or describes
 * a new one by permissions and limits. `readRole` tells the two apart.
 */
const ROLE = fields(
  {},
  {
    id: ID,
    uuid: ID,
    organization_uuid: ID,
    name: TEXT,
    description: { ...TEXT, nullable: true } as Schema<string>,
    permissions: listOf(GRANT),
    limits: fields({}, { ach_push: DAILY, wire: DAILY, unverified_ach_push: DAILY }),
  },
);
/**
 * Invitations and updates share this schema. An update may contain just the changed fields, so the
 * invitation handler checks for itself that name, email and role are there.
 */
const PERSON = fields(
  {},
  {
    uuid: ID,
    first_name: TEXT,
    last_name: TEXT,
    email: TEXT,
    phone: TEXT,
    role_uuid: ID,
    role: ROLE,
    status: oneOf('Active', 'Pending', 'Inactive'),
  },
);

/** Returns the existing role with this id, or a new role if the request contains permissions and limits. */
function readRole({ id, uuid = id, ...role }: ValueOf<typeof ROLE>, known: RoleRecord[]): RoleRecord | undefined {
  // An id takes precedence: `{ id: 'role-viewer', permissions: [...] }` gives the stored viewer
  // role as it is. Without an id, an empty list of permissions doesn't make a new role, the search
  // finds nothing, and the callers answer the undefined result with a 422.
  const isNew = !uuid && role.permissions?.length && role.limits;
  return isNew ? { ...role, uuid: randomUUID() } : known.find((each) => each.uuid === uuid);
}

/** Throws if the role includes an account that doesn't belong to the organisation. */
function checkAccounts(bank: Bank, people: Colleague[], { permissions = [] }: RoleRecord): void {
  // '*' is among the valid ids because it names no particular account.
  const ids = ['*', ...[...findAccounts(bank, people)].map(({ record }) => record.id)];
  // Only grants on these two models are compared with account ids. A role without such grants
  // passes, since `every` is true for an empty list.
  const named = permissions.filter(({ model_str }) => ['merlow.Account', 'merlow.ExternalAccount'].includes(model_str));
  if (!named.every(({ uuid }) => ids.includes(uuid))) {
    throw createHttpError(422, 'invalid_role', 'A role names an account that your organization does not have.');
  }
}

export const organizations: Area = (api, bank) => {
  const book = bank.records(createOrganizations);
  const params = fields({ organization: ID });

  /** Updates a colleague from their member record. The first sign-in accepts a pending invitation. */
  function noteSignIn(person: Colleague): void {
    // Somebody without a member record keeps the phone number, status and last sign-in that are
    // stored here.
    const { user, signedInAt } = bank.members.get(person.user_uuid ?? '') ?? {};
    person.phone = user?.phone?.number ?? person.phone;
    // `signedInAt` is in milliseconds and `last_login` in seconds, hence the division. Only
    // 'Pending' becomes 'Active'; an inactive person who signs in stays inactive, so signing in
    // can't undo a removal.
    if (signedInAt) {
      person.last_login = signedInAt / 1000;
      person.status = person.status === 'Pending' ? 'Active' : person.status;
    }
  }

  /** Returns the organisation, or throws a 404 error if the member isn't an active user of it. */
  function open(memberId: string, organizationId: string) {
    const organization = book.get(organizationId);
    // Must run before the status check below. A member whose invitation is still pending becomes
    // active here, and would otherwise get a 404 on the first visit.
    organization?.people.forEach(noteSignIn);
    const person = organization?.people.find(({ user_uuid }) => user_uuid === memberId);
    // An unknown organisation and one that the member doesn't belong to give the same answer, so
    // the response doesn't reveal which ids exist.
    if (!organization || person?.status !== 'Active') {
      throw createHttpError(404, 'not_found', 'There is no such organization.');
    }
    // The copy is shallow: `record`, `roles` and `people` are still the stored objects, which is
    // why changes made by the callers last.
    return { ...organization, person };
  }

  /** Returns the organisation, or throws if the member's role doesn't allow changes to it. */
  function openToEdit(memberId: string, organizationId: string) {
    const organization = open(memberId, organizationId);
    // A role without a name, such as the bookkeeper's, never matches.
    if (!EDITORS.includes(organization.person.role.name ?? '')) {
      throw createHttpError(403, 'permission_denied', 'Your role does not have edit permission.');
    }
    return organization;
  }

  // The right to edit is checked before the search, so a member without it gets a 403 whether or
  // not the colleague exists.
  function findPerson(memberId: string, { organization, colleague }: { organization: string; colleague: string }) {
    const { people, roles } = openToEdit(memberId, organization);
    const person = people.find(({ uuid }) => uuid === colleague);
    if (!person) {
      throw createHttpError(404, 'not_found', 'There is no such person.');
    }
    return { person, people, roles };
  }

  /** Throws unless the member may change this person's role and status. */
  function checkMayMove(memberId: string, person: Colleague): void {
    // An admin can deactivate a viewer, but neither the account holder nor themselves.
    if (person.role.name === 'Account Holder' || person.user_uuid === memberId) {
      throw createHttpError(403, 'permission_denied', 'This person cannot be edited by you.');
    }
  }

  // Registers the path with and without the final slash, which Fastify by default treats as two
  // different routes.
  for (const path of ['/organizations/:organization', '/organizations/:organization/']) {
    api.get(
      path,
      { schema: { params } },
      async (request) => open(request.memberId, request.params.organization).record,
    );
  }
  api.get('/organizations/:organization/roles', { schema: { params } }, async (request) => ({
    roles: open(request.memberId, request.params.organization).roles,
  }));
  api.get('/organizations/:organization/users', { schema: { params } }, async (request) => ({
    organization_users: open(request.memberId, request.params.organization).people,
  }));

  api.put(
    '/organizations/:organization/address',
    { schema: { params, body: ADDRESS } },
    async ({ params: { organization }, body, memberId }) => {
      const { record } = openToEdit(memberId, organization);
      checkAddress(body);
      // Replaces the whole address, so a `street_address_2` that the request omits is gone
      // afterwards.
      record.address = body;
      return body;
    },
  );

  api.post('/organizations/:organization/users', { schema: { params, body: PERSON } }, async (request) => {
    const { people, roles } = openToEdit(request.memberId, request.params.organization);
    const { first_name, last_name, email, phone } = request.body;
    // Only the general roles are searched, so 'role-bookkeeper' isn't found and can't be given to
    // a new person by its id.
    const role = readRole(request.body.role ?? {}, roles);
    if (!first_name || !last_name || !email?.includes('@') || !role) {
      throw createHttpError(422, 'invalid_invitation', 'An invitation needs a name, an email address and a role.');
    }
    // Inactive people count too. A removed colleague returns through the update route, not through
    // a second invitation.
    if (people.some((person) => person.email === email)) {
      throw createHttpError(422, 'already_invited', 'This person has been invited already.');
    }
    const invited: Colleague = {
      uuid: randomUUID(),
      first_name,
      last_name,
      email,
      phone,
      role,
      status: 'Pending',
      last_login: null,
    };
    // May throw, so it comes before `push`; a refused role then leaves no invitation behind.
    checkAccounts(bank, people, role);
    people.push(invited);
    enforceRole(bank, people, invited);
    return { organization_user: invited };
  });

  const colleague = fields({ organization: ID, colleague: ID });
  api.put(
    '/organizations/:organization/user/:colleague',
    { schema: { params: colleague, body: PERSON } },
    async (request) => {
      const { person, people, roles } = findPerson(request.memberId, request.params);
      const { first_name, last_name, email, phone, role: givenRole, status } = request.body;
      // Contact details alone may be changed for everybody, including the account holder and the
      // editor themselves.
      if (givenRole || status) {
        checkMayMove(request.memberId, person);
      }
      // The person's present role joins the search because a form may send back a role that the
      // general list lacks, such as the bookkeeper's.
      const role = givenRole ? readRole(givenRole, [...roles, person.role]) : person.role;
      if (!role) {
        throw createHttpError(422, 'invalid_role', 'A role needs permissions and limits.');
      }
      if (givenRole) {
        // The request's permissions override the stored ones for this check only, so a foreign
        // account in the request is refused even when `readRole` found an existing role.
        checkAccounts(bank, people, { ...role, ...givenRole });
      }
      // Without the filter, `Object.assign` would overwrite stored values with undefined for each
      // omitted field. It also means that an empty string can't clear a field.
      const given = Object.entries({ first_name, last_name, email, phone, status }).filter(([, value]) => value);
      // Somebody who was removed before ever signing in has no `last_login`, so reactivation makes
      // the status 'Pending' again. A person with an earlier sign-in becomes 'Active' at once.
      const isInvitedAnew = person.status === 'Inactive' && status === 'Active' && !person.last_login;
      // Later sources win, so 'Pending' must follow the given status. `Object.assign` ignores the
      // `false` that stands there otherwise.
      Object.assign(person, Object.fromEntries(given), { role }, isInvitedAnew && { status: 'Pending' });
      // The member record has to change too: `noteSignIn` copies its phone number back on each
      // request, and would otherwise undo a new number.
      const user = bank.members.get(person.user_uuid ?? '')?.user;
      if (user) {
        // A username that equals the email address changes together with the email address.
        const username = user.username === user.email?.toLowerCase() && email?.toLowerCase();
        const profile = Object.entries({ first_name, last_name, email, username, phone: phone && { number: phone } });
        Object.assign(user, Object.fromEntries(profile.filter(([, value]) => value)));
      }
      enforceRole(bank, people, person);
      return { organization_user: person };
    },
  );
  api.delete('/organizations/:organization/user/:colleague', { schema: { params: colleague } }, async (request) => {
    const { person, people } = findPerson(request.memberId, request.params);
    checkMayMove(request.memberId, person);
    // The person stays in the list, so the role and the last sign-in are still there for a later
    // reactivation.
    person.status = 'Inactive';
    enforceRole(bank, people, person);
    return {};
  });
};
