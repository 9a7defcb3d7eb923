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

/** A right of a business user. "*" stands for every model, operation or object. */
export interface PermissionGrant {
  model_str: string;
  operation: 'read' | 'write' | '*';
  uuid: string;
}

/** A member or business user as the server describes them. */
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
  org_name?: string;
  org_uuid?: string;
  org_role?: string;
  business_permissions?: PermissionGrant[];
  dual_approval_required?: boolean;
  ach_dual_approval_required?: boolean;
  paper_statements?: boolean;
  updated_at?: string | number;
  last_login?: string | number;
}
