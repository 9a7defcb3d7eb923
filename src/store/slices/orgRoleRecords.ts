import isEqual from 'fast-deep-equal';
import { createRecordReader, type Dollars, type PermissionGrant, readPermissionGrant } from '@/library';

/** For each kind of payment the limits by their number of days. */
export type RoleLimits = Record<string, Record<string, Dollars>>;

/** What somebody may do in an organisation, as the server describes it. */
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

/** Whether two roles let somebody do the same. Banks list rights and limits in any order. */
export function haveSamePermissions(...roles: [one: Partial<OrgRoleRecord>, other: Partial<OrgRoleRecord>]): boolean {
  const [one, other] = roles.map(getPermissionKeys);
  return isEqual(one, other);
}
