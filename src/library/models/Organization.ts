import type { AddressRecord, PermissionGrant } from '../entities/user/user';
import { apiHttpClient } from '../http/ApiHttpClass';
import { ALL, MODEL_STR_NAMES } from './permissions';

export interface OrganizationRecord {
  uuid?: string;
  ach_dual_approval_required?: boolean;
  /** True if wires need a second approver. */
  dual_approval_required?: boolean;
  dual_approval_user_control?: unknown;
  address?: AddressRecord;
}

/** A user of a business, as a server record or as an `OrganizationUser`. */
interface PersonWithRole {
  status?: string | null;
  role?: { permissions?: Pick<PermissionGrant, 'model_str' | 'operation'>[] } | string | null;
}

function canApprove({ role, status }: PersonWithRole): boolean {
  const permissions = typeof role === 'object' ? role?.permissions : undefined;
  const mayApprove = permissions?.some(
    ({ model_str, operation }) =>
      [ALL, MODEL_STR_NAMES.DUAL_APPROVAL_REQUEST].includes(model_str) && [ALL, 'write'].includes(operation),
  );
  // Deactivated users keep their role, but can't approve payments.
  return mayApprove === true && status !== 'Inactive';
}

export class Organization {
  readonly uuid?: string;
  readonly ach_dual_approval_required?: boolean;
  readonly dual_approval_required?: boolean;
  readonly dual_approval_user_control?: unknown;
  readonly address?: AddressRecord;

  constructor(record: OrganizationRecord) {
    this.uuid = record.uuid;
    this.ach_dual_approval_required = record.ach_dual_approval_required;
    this.dual_approval_required = record.dual_approval_required;
    this.dual_approval_user_control = record.dual_approval_user_control;
    this.address = record.address;
  }

  static deserialize(record: OrganizationRecord): Organization {
    return new Organization(record);
  }

  serialize(): OrganizationRecord {
    const { uuid, ach_dual_approval_required, dual_approval_required, dual_approval_user_control, address } = this;
    return { uuid, ach_dual_approval_required, dual_approval_required, dual_approval_user_control, address };
  }

  /** @deprecated Use `useStoredRequest`. */
  updateBusinessAddress(address: AddressRecord): Promise<unknown> {
    return apiHttpClient.fetch(`organizations/${this.uuid}/address`, { method: 'PUT' }, address);
  }

  /**
   * Fetches whether wires need a second approver. To change this setting, pass another method and a value.
   * @deprecated Use `useStoredRequest`.
   */
  static async dualApprovalRequired(organizationId: string, method = 'GET', value?: unknown): Promise<Organization> {
    const { organization } = await apiHttpClient.fetch<{ organization: OrganizationRecord }>(
      `organizations/${organizationId}/dual_approval_required`,
      { method },
      value === undefined ? {} : { value },
    );
    return new Organization(organization);
  }

  /** @deprecated Use `useStoredRequest`. */
  static async getOrganization(organizationId: string, method = 'GET'): Promise<Organization> {
    return new Organization(await apiHttpClient.fetch(`organizations/${organizationId}/`, { method }));
  }

  /** @deprecated Use `useStoredRequest`. */
  static async setOrganization(
    organizationId: string,
    method = 'PATCH',
    changes: OrganizationRecord = {},
  ): Promise<Organization> {
    return new Organization(await apiHttpClient.fetch(`organizations/${organizationId}/`, { method }, changes));
  }

  /** @deprecated Use `useStoredRequest`. */
  static async getNumberOfDualApprovalRequests(): Promise<number> {
    const params = { exclude_user_requests: true };
    const { meta } = await apiHttpClient.fetch<{ meta: { total: number } }>('approval_requests', { params });
    return meta.total;
  }

  /** True if at least two users can approve payments. The payments of a single approver couldn't be approved. */
  static getOrganizationHasMultipleApprovalUsers(users?: readonly PersonWithRole[] | null): boolean {
    return (users ?? []).filter(canApprove).length > 1;
  }
}
