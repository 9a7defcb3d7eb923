/*
 * Seeds one organisation with its record, its roles and its users. The constants are templates:
 * `createOrganizations` copies them together and returns the copy in a map keyed by the
 * organisation's id, so edits to one result don't reach the templates or another result. Users
 * hold whole role objects instead of role ids, and one of them has a role outside the general
 * list. Amounts are in dollars, and sign-in times are in seconds.
 */
import type { OrganizationRecord, OrganizationUserRecord, PermissionGrant, RoleRecord } from '@/library';
import { DAY_MS } from '../../server/clock.ts';
import { ORGANISATION } from '../members/records.ts';

/** A user of an organisation. `role` is the complete role, not only its id. */
export type Colleague = OrganizationUserRecord & { uuid: string; role: RoleRecord };

/**
 * The record, the roles and the key of the returned map all use this one id, so a lookup by id
 * agrees with what the found objects say about themselves.
 */
const organization_uuid = ORGANISATION.org_uuid;

/**
 * Builds a new array on each call, so the owner and admin roles don't share one list of grants. In
 * a grant, '*' stands for any model or any id, and `checkAccounts` accepts it in place of an
 * account's id.
 */
const everything = (operation: PermissionGrant['operation']): PermissionGrant[] => [
  { model_str: '*', operation, uuid: '*' },
];

/** Daily limits in dollars, the same as the bank's own. */
const LIMITS = { ach_push: { 1: 5000 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 5000 } };
/**
 * Keeps the shape of `LIMITS` with zeros, so a role that can't send money still has an amount for
 * each kind of payment. `readRole` only tests whether limits are present, and an object of zeros
 * counts as present.
 */
const NO_LIMITS = { ach_push: { 1: 0 }, wire: { 1: 0 }, unverified_ach_push: { 1: 0 } };

/**
 * The keys are handles for this module only. Requests refer to a role by `uuid`, while the right
 * to edit the organisation depends on `name`, so renaming 'Account Holder' or 'Admin' here would
 * lock their holders out of every change. `satisfies` checks the shape but keeps the keys known,
 * so `ROLES.owner` compiles and a misspelled key doesn't.
 */
const ROLES = {
  owner: {
    uuid: 'role-owner',
    organization_uuid,
    name: 'Account Holder',
    description: 'Owns the accounts',
    permissions: everything('*'),
    limits: LIMITS,
  },
  admin: {
    uuid: 'role-admin',
    organization_uuid,
    name: 'Admin',
    description: 'Full access including adding new users',
    permissions: everything('*'),
    limits: LIMITS,
  },
  collaborator: {
    uuid: 'role-collaborator',
    organization_uuid,
    name: 'Collaborator',
    description: 'Works on selected accounts',
    permissions: [
      { model_str: 'merlow.Account', operation: 'write', uuid: '*' },
      { model_str: 'merlow.AchTransfer', operation: 'write', uuid: '*' },
      { model_str: 'merlow.ExternalAccount', operation: 'write', uuid: '*' },
      { model_str: 'merlow.WireTransaction', operation: 'write', uuid: '*' },
      { model_str: 'merlow.ACHPayment', operation: 'write', uuid: '*' },
      { model_str: 'merlow.Recipient', operation: 'write', uuid: '*' },
      { model_str: 'integrations.documents', operation: 'read', uuid: '*' },
      { model_str: 'integrations.rdc', operation: 'write', uuid: '*' },
      { model_str: 'merlow.DualApprovalRequest', operation: 'write', uuid: '*' },
      { model_str: 'integrations.base.Card', operation: 'write', uuid: '*' },
      { model_str: 'merlow.IntraInstitutionTransfer', operation: 'write', uuid: '*' },
      { model_str: 'integrations.base.Payee', operation: 'write', uuid: '*' },
      { model_str: 'integrations.base.Payment', operation: 'write', uuid: '*' },
    ],
    limits: LIMITS,
  },
  viewer: {
    uuid: 'role-viewer',
    organization_uuid,
    name: 'Viewer',
    description: 'Sees selected accounts',
    permissions: [
      { model_str: 'merlow.Account', operation: 'read', uuid: '*' },
      { model_str: 'integrations.documents', operation: 'read', uuid: '*' },
    ],
    limits: NO_LIMITS,
  },
} satisfies Record<string, RoleRecord>;

/** A role that the bank's staff created. The application's form for roles doesn't support all of its settings. */
export const BOOKKEEPER = {
  uuid: 'role-bookkeeper',
  organization_uuid,
  permissions: [
    { model_str: 'merlow.Account', operation: 'write', uuid: 'birch-operating' },
    { model_str: 'merlow.Account', operation: 'read', uuid: 'birch-payroll' },
    { model_str: 'merlow.Account', operation: 'read', uuid: 'birch-savings-closed' },
    { model_str: 'merlow.ExternalAccount', operation: 'write', uuid: '*' },
    { model_str: 'merlow.WireTransaction', operation: 'read', uuid: '*' },
    { model_str: 'merlow.ACHPayment', operation: 'write', uuid: '*' },
    { model_str: 'integrations.taxForms', operation: 'read', uuid: '*' },
  ],
  limits: { ach_push: { 1: 0 }, wire: { 1: 0, 7: 0 }, unverified_ach_push: { 1: 500, 30: 4000 } },
} satisfies RoleRecord;

/** Returns a time in seconds since 1970, with a fraction. */
const daysAgo = (days: number) => (Date.now() - days * DAY_MS) / 1000;

/**
 * Covers the states that the routes tell apart: active, pending without a member id or sign-in,
 * and inactive with an old sign-in. The times are computed once, when the module loads, so
 * `daysAgo(0.1)` stays at 2.4 hours before that moment.
 */
const COLLEAGUES: Colleague[] = [
  {
    uuid: 'colleague-bruno',
    user_uuid: 'member-bruno',
    first_name: 'Bruno',
    last_name: 'Birch',
    email: 'bruno@birchandsons.example',
    phone: '+18025550150',
    role: ROLES.owner,
    status: 'Active',
    last_login: daysAgo(0.1),
  },
  {
    uuid: 'colleague-carl',
    user_uuid: 'member-carl',
    first_name: 'Carl',
    last_name: 'Birch',
    email: 'carl@birchandsons.example',
    phone: '+18025550151',
    role: ROLES.admin,
    status: 'Active',
    last_login: daysAgo(2),
  },
  {
    uuid: 'colleague-vera',
    user_uuid: 'member-vera',
    first_name: 'Vera',
    last_name: 'Birch',
    email: 'vera@birchandsons.example',
    phone: '+18025550152',
    role: ROLES.viewer,
    status: 'Active',
    last_login: daysAgo(20),
  },
  {
    uuid: 'colleague-noor',
    first_name: 'Noor',
    last_name: 'Haddad',
    email: 'noor@birchandsons.example',
    phone: '+18025550153',
    role: ROLES.collaborator,
    status: 'Pending',
    last_login: null,
  },
  {
    uuid: 'colleague-ines',
    user_uuid: 'member-ines',
    first_name: 'Ines',
    last_name: 'Falk',
    email: 'ines@birchandsons.example',
    phone: '+18025550155',
    role: BOOKKEEPER,
    status: 'Active',
    last_login: daysAgo(9),
  },
  {
    uuid: 'colleague-paul',
    user_uuid: 'member-paul',
    first_name: 'Paul',
    last_name: 'Stone',
    email: 'paul@birchandsons.example',
    phone: '+18025550154',
    role: ROLES.collaborator,
    status: 'Inactive',
    last_login: daysAgo(200),
  },
];

/**
 * The address has every field that `checkAddress` demands. The address route replaces this object
 * as a whole.
 */
const RECORD: OrganizationRecord & { requires_some_dual_approvals: boolean } = {
  uuid: organization_uuid,
  dual_approval_required: ORGANISATION.dual_approval_required,
  ach_dual_approval_required: ORGANISATION.ach_dual_approval_required,
  requires_some_dual_approvals: true,
  address: {
    street_address: '2 Sawmill Road',
    city: 'Maple River',
    region_code: 'VT',
    postal_code: '05401',
    country_code: 'US',
  },
};

export function createOrganizations() {
  // One call clones everything, because `structuredClone` keeps shared references within a single
  // call: the admin's `role` stays the same object as the admin entry in `roles`. Separate calls
  // would split them. The data must stay free of functions, which `structuredClone` refuses.
  // `BOOKKEEPER` isn't part of `ROLES`, so the list of roles lacks it and it is reachable only
  // through its holder.
  const organization = structuredClone({ record: RECORD, roles: Object.values<RoleRecord>(ROLES), people: COLLEAGUES });
  return new Map([[organization_uuid, organization]]);
}
