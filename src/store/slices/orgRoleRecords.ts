import isEqual from 'fast-deep-equal';
import { createRecordReader, type Dollars, type PermissionGrant, readPermissionGrant } from '@/library';

/** Limits by type of payment and number of days: `{ wire: { 1: 500 } }` allows wires of $500 per day. */
export type RoleLimits = Record<string, Record<string, Dollars>>;

/** A role in a business, with its permissions and limits. */
export interface OrgRoleRecord {
  uuid: string;
  name?: string;
  description?: string | null;
  permissions?: PermissionGrant[];
  limits?: RoleLimits;
}

export const readOrgRole = createRecordReader<OrgRoleRecord>({
  uuid: 'id',
  'name?': 'text',
  'description?': 'text',
  'permissions?': [readPermissionGrant],
  'limits?': { '*': { '*': 'amount' } },
});

export interface OrgRole extends Omit<OrgRoleRecord, 'uuid'> {
  id: string;
}

export function toOrgRole({ uuid, name, description, permissions, limits }: OrgRoleRecord): OrgRole {
  return { id: uuid, name, description, permissions, limits };
}

const getPermissionKeys = ({ permissions = [], limits = {} }: Pick<OrgRoleRecord, 'permissions' | 'limits'>) =>
  [
    ...permissions.map(({ model_str, operation, uuid }) => [model_str, operation, uuid]),
    ...Object.entries(limits).flatMap(([kind, amounts]) => Object.entries(amounts).map((limit) => [kind, ...limit])),
  ]
    .map((words) => words.join(' '))
    .sort();

/** True if both roles have the same permissions and limits, in any order. */
export function haveSamePermissions(...roles: [one: Partial<OrgRoleRecord>, other: Partial<OrgRoleRecord>]): boolean {
  const [one, other] = roles.map(getPermissionKeys);
  return isEqual(one, other);
}
