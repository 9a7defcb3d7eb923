import type { PermissionGrant } from '../entities/user/user';
import { apiHttpClient } from '../http/ApiHttpClass';
import type { Dollars } from '../utils/money';
import { Account } from './Account';
import type { AccountRecord } from './AccountRecord';
import { ALL, MODEL_STR, OPERATION_FOR_ACCESS_LEVEL, ROLE_NAMES } from './permissions';

export type AccessLevel = 'Admin' | 'Collaborator' | 'Viewer';

/** Dollars for each number of days; 1 is the daily limit. */
type Limit = Record<number, Dollars | undefined>;

export interface RoleRecord {
  uuid?: string;
  organization_uuid?: string;
  name?: string;
  description?: string;
  permissions?: PermissionGrant[];
  limits?: { ach_push?: Limit; wire?: Limit; unverified_ach_push?: Limit };
}

/** The daily limits as the access form holds them. */
interface DailyLimits {
  ach_limits?: Dollars;
  ach_payment_limits?: Dollars;
  wire_limits?: Dollars;
}

type SelectableAccount = Pick<Account, 'id' | 'selected'>;

const WRITING_OPERATIONS = [ALL, 'write'];

/** What somebody may do in an organisation. */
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

  /** True when some permission names this kind of object itself. */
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

  /** The accounts, each with the permission that gives it to this role. */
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
   * The role that a person gets by an access level, the accounts marked for them and the kinds of object switched on or
   * off. An "Admin" gets the organisation's own role.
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

  /** A limit on what the role can't do is zero. */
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
