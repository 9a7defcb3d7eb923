import { createRecordReader, isRecord } from '../../requests/createRecordReader';

export interface AddressRecord {
  street_address?: string;
  street_address_2?: string;
  city?: string;
  region_code?: string;
  postal_code?: string;
  country_code?: string;
  type?: 'primary' | 'mailing';
}

export interface PhoneRecord {
  number: string;
}

/** A permission of a business user. "*" matches every model, operation or object. */
export interface PermissionGrant {
  model_str: string;
  operation: 'read' | 'write' | '*';
  uuid: string;
}

export interface UserRecord {
  id: string;
  uuid?: string;
  username?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  core_provided_email?: string;
  phone?: PhoneRecord;
  phone_numbers?: PhoneRecord[];
  addresses?: AddressRecord[];
  features?: Record<string, unknown>;
  /** Number of the member's primary membership. */
  institution_user_identifier?: string;
  org_name?: string;
  org_uuid?: string;
  org_role?: string;
  business_permissions?: PermissionGrant[];
  dual_approval_required?: boolean;
  ach_dual_approval_required?: boolean;
  paper_statements?: boolean;
  enabled_estatements_at?: string | null;
  has_accepted_latest_terms?: boolean;
  updated_at?: string | number;
  last_login?: string | number;
}

export const readAddress = createRecordReader<AddressRecord>({
  'street_address?': 'text',
  'street_address_2?': 'text',
  'city?': 'text',
  'region_code?': 'text',
  'postal_code?': 'text',
  'country_code?': 'text',
  'type?': 'text',
});

const readPhone = createRecordReader<PhoneRecord>({
  number: 'text',
});

export const readPermissionGrant = createRecordReader<PermissionGrant>({
  model_str: 'text',
  operation: 'text',
  uuid: 'id',
});

const readMembers = createRecordReader<UserRecord>({
  id: 'id',
  'uuid?': 'id',
  'username?': 'text',
  'first_name?': 'text',
  'last_name?': 'text',
  'email?': 'text',
  'core_provided_email?': 'text',
  'phone?': readPhone,
  'phone_numbers?': [readPhone],
  'addresses?': [readAddress],
  'features?': 'record',
  'institution_user_identifier?': 'id',
  'org_name?': 'text',
  'org_uuid?': 'id',
  'org_role?': 'text',
  'business_permissions?': [readPermissionGrant],
  'dual_approval_required?': 'flag',
  'ach_dual_approval_required?': 'flag',
  'paper_statements?': 'flag',
  'enabled_estatements_at?': 'text',
  'has_accepted_latest_terms?': 'flag',
  'updated_at?': 'text or number',
  'last_login?': 'text or number',
});

interface OrganizationFields<Value> {
  org_uuid?: Value;
  organization_uuid?: Value;
  org_role?: Value;
  role?: Value;
}

/** Banks use either name for each field. The `role` of a personal member has another meaning, so it is ignored. */
export function getOrganizationFields<Value>({
  org_uuid,
  organization_uuid,
  org_role,
  role,
}: OrganizationFields<Value>) {
  const uuid = org_uuid ?? organization_uuid;
  return { org_uuid: uuid, org_role: org_role ?? (uuid ? role : undefined) };
}

/**
 * Uses the `uuid` if `id` is missing. Invalid fields are replaced instead of dropped, so that they don't grant rights:
 * a user without `features` gets those of the institution, and a user without `org_role` has all permissions.
 */
export function readUser(value: unknown): UserRecord {
  if (!isRecord(value)) {
    return readMembers(value);
  }
  const { id, uuid, features } = value;
  const organization = getOrganizationFields(value);
  return readMembers({
    ...value,
    ...(Boolean(organization.org_uuid) && organization),
    ...((id ?? undefined) === undefined && { id: uuid }),
    ...(!isRecord(features ?? {}) && { features: {} }),
    ...(!['string', 'number'].includes(typeof (organization.org_role ?? '')) && { org_role: 'Unknown' }),
  });
}
