import type { PermissionGrant } from '../entities/user/user';
import { apiHttpClient } from '../http/ApiHttpClass';
import type { Dollars } from '../utils/money';
import { Account } from './Account';
import type { AccountRecord } from './AccountRecord';
import { ALL, MODEL_STR, OPERATION_FOR_ACCESS_LEVEL, ROLE_NAMES } from './permissions';

export type AccessLevel = 'Admin' | 'Collaborator' | 'Viewer';

/** Limits in dollars by number of days. The key 1 is the daily limit. */
type Limit = Record<number, Dollars | undefined>;

export interface RoleRecord {
  uuid?: string;
  organization_uuid?: string;
  name?: string;
  description?: string;
  permissions?: PermissionGrant[];
  limits?: { ach_push?: Limit; wire?: Limit; unverified_ach_push?: Limit };
}

/** Daily limits in the form for a user's access. */
interface DailyLimits {
  ach_limits?: Dollars;
  ach_payment_limits?: Dollars;
  wire_limits?: Dollars;
}

type SelectableAccount = Pick<Account, 'id' | 'selected'>;

const WRITING_OPERATIONS = [ALL, 'write'];

/** The permissions and limits of a user in a business. */
export class Role {
  readonly uuid?: string;
  readonly organization_uuid?: string;
  readonly name?: string;
  readonly description?: string;
  readonly permissions: PermissionGrant[];
  readonly limits: NonNullable<RoleRecord['limits']>;

  constructor({ uuid, organization_uuid, name, description, permissions, limits }: RoleRecord = {}) {
    this.uuid = uuid;
    this.organization_uuid = organization_uuid;
    this.name = name;
    this.description = description;
    this.permissions = permissions ?? [];
    this.limits = limits ?? {};
  }

  static deserialize(record?: RoleRecord | null): Role {
    return new Role(record ?? {});
  }

  /** @deprecated Use `useStoredRequest`. */
  static async forOrganization(organizationId: string, method = 'GET'): Promise<Role[]> {
    const { roles } = await apiHttpClient.fetch<{ roles: RoleRecord[] }>(`organizations/${organizationId}/roles`, {
      method,
    });
    return roles.map(Role.deserialize);
  }

  serialize(): RoleRecord {
    const { uuid, organization_uuid, name, description, permissions, limits } = this;
    return { uuid, organization_uuid, name, description, permissions, limits };
  }

  /** True if a permission is for this type of object. Ignores wildcard permissions. */
  #covers(model: string): boolean {
    return this.permissions.some(({ model_str }) => model_str === model);
  }

  getAccessLevel(): AccessLevel {
    if (this.name === ROLE_NAMES.ADMIN || this.name === ROLE_NAMES.ACCOUNT_HOLDER) {
      return 'Admin';
    }
    const canWrite = this.permissions.some(
      ({ model_str, operation }) => model_str === MODEL_STR.ACCOUNT && WRITING_OPERATIONS.includes(operation),
    );
    return canWrite ? 'Collaborator' : 'Viewer';
  }

  getAccessLevelUnlessIsOwner(): AccessLevel | 'Account owner' {
    return this.name === ROLE_NAMES.ACCOUNT_HOLDER ? 'Account owner' : this.getAccessLevel();
  }

  /** Sets `selected` to the permission that gives this role access to the account, or to undefined. */
  markSelectedAccounts(records: AccountRecord[]): Account[] {
    return records.map((record) => {
      const account = new Account(record);
      const model = account.isInternal() ? MODEL_STR.ACCOUNT : MODEL_STR.EXTERNAL_ACCOUNT;
      account.selected = this.permissions.find(
        ({ model_str, uuid }) => model_str === model && (uuid === ALL || String(uuid) === String(account.id)),
      );
      return account;
    });
  }

  /**
   * Creates a user's role from the access level, the selected accounts, and the switches for other types of objects. An
   * "Admin" gets the existing role of the business.
   */
  static generateFromAccessLevel(
    accessLevel: string,
    accounts: SelectableAccount[],
    externalAccounts: SelectableAccount[],
    switches: Record<string, boolean>,
    organizationRoles: Role[],
    limits?: DailyLimits | null,
  ): Role | undefined {
    const template = organizationRoles.find(({ name }) => name === accessLevel);
    const operation = OPERATION_FOR_ACCESS_LEVEL[accessLevel];
    if (!operation) {
      return template;
    }
    const grant = (model: string, uuid: string = ALL): PermissionGrant => ({ model_str: model, operation, uuid });
    const grantSelected = (model: string, from: SelectableAccount[]) =>
      from.filter(({ selected }) => selected).map(({ id }) => grant(model, id));

    const kept = (template?.permissions ?? []).filter(
      ({ model_str }) => model_str !== MODEL_STR.ACCOUNT && switches[model_str] !== false,
    );
    const switchedOn = Object.keys(switches).filter(
      (model) => switches[model] && !kept.some(({ model_str }) => model_str === model),
    );
    const permissions = [
      ...kept,
      ...switchedOn.map((model) => grant(model)),
      ...grantSelected(MODEL_STR.ACCOUNT, accounts),
    ];
    if (permissions.some(({ model_str }) => model_str === MODEL_STR.ACH_TRANSFER)) {
      permissions.push(...grantSelected(MODEL_STR.EXTERNAL_ACCOUNT, externalAccounts));
    }
    const role = new Role({ permissions });
    return limits ? role.#withLimits(limits, externalAccounts.length > 0) : role;
  }

  /** Returns the role with daily limits. The limit is 0 for ACH payments that the role doesn't permit. */
  #withLimits({ ach_limits, ach_payment_limits, wire_limits }: DailyLimits, hasExternalAccounts: boolean): Role {
    const canPush = hasExternalAccounts || this.#covers(MODEL_STR.EXTERNAL_ACCOUNT);
    const canPay = this.#covers(MODEL_STR.ACH_PAYMENT);
    return new Role({
      ...this.serialize(),
      limits: {
        ach_push: { 1: canPush ? ach_limits : ach_limits && 0 },
        wire: { 1: wire_limits },
        unverified_ach_push: { 1: canPay ? ach_payment_limits : ach_payment_limits && 0 },
      },
    });
  }
}
