/*
 * Represents a person's membership in a business, with the personal data in a `User` and the
 * rights in a `Role`. `deserialize` splits the server's flat record into these parts, and
 * `serialize` flattens them again for requests. Requests go through an optional `request` function
 * or, without one, through the shared client. The class also decides which editors may change a
 * member and how the member's status is worded.
 */
import { apiHttpClient } from '../http/ApiHttpClass';
import type { Network } from '../requests/network';
import { ROLE_NAMES } from './permissions';
import { Role, type RoleRecord } from './Role';
import { User } from './User';

const STATUS = { ACTIVE: 'Active', PENDING: 'Pending', INACTIVE: 'Inactive' } as const;
/**
 * Typed as plain strings so that `includes` accepts any role name.
 */
const ROLES_WITH_EDIT_PERMISSION: readonly string[] = [ROLE_NAMES.ACCOUNT_HOLDER, ROLE_NAMES.ADMIN];

export type OrganizationUserStatus = (typeof STATUS)[keyof typeof STATUS];

export interface OrganizationUserRecord {
  uuid?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string | null;
  role?: RoleRecord | string | null;
  status?: OrganizationUserStatus;
  last_login?: string | number | null;
  user_uuid?: string;
  organization_uuid?: string;
  demo_invite_url?: string;
}

interface OrganizationUserFields {
  uuid?: string;
  user: User;
  role: Role;
  status?: OrganizationUserStatus;
  organization_uuid?: string;
  demo_invite_url?: string;
}

/** Converts the record of a business user to a `User`, which has the phone as an object and the role as a name. */
function toUser(record: OrganizationUserRecord | OrganizationUser, role: Role): User {
  // An existing `OrganizationUser` has its names and phone inside `user`, not at the top level, so
  // building a new `User` from it would lose them.
  if (record instanceof OrganizationUser) {
    return record.user;
  }
  // A null or empty phone becomes undefined instead of an object without a number. The role name
  // comes from the converted `Role`, so it is right whether the record had a name or an object.
  return new User({ ...record, phone: record.phone ? { number: record.phone } : undefined, role: role.name });
}

/** Sends a request instead of `apiHttpClient`. */
type RequestFunction = Network['fetchApi'];

export class OrganizationUser {
  static readonly ROLE = ROLE_NAMES;
  static readonly STATUS = STATUS;
  static readonly ROLES_WITH_EDIT_PERMISSION = ROLES_WITH_EDIT_PERMISSION;

  readonly uuid?: string;
  readonly user: User;
  readonly role: Role;
  readonly status?: OrganizationUserStatus;
  readonly organization_uuid?: string;
  readonly demo_invite_url?: string;

  constructor({ uuid, user, role, status, organization_uuid, demo_invite_url }: OrganizationUserFields) {
    this.uuid = uuid;
    this.user = user;
    this.role = role;
    this.status = status;
    this.organization_uuid = organization_uuid;
    this.demo_invite_url = demo_invite_url;
  }

  /**
   * The overloads let callers that pass a definite record skip the null check on the result.
   */
  static deserialize(record: OrganizationUserRecord | OrganizationUser): OrganizationUser;
  static deserialize(record?: OrganizationUserRecord | OrganizationUser | null): OrganizationUser | null;
  static deserialize(record?: OrganizationUserRecord | OrganizationUser | null): OrganizationUser | null {
    if (!record) {
      return null;
    }
    // A role given as text is wrapped as a record with only a name. This must come before
    // `toUser`, which needs the converted role.
    const role = Role.deserialize(typeof record.role === 'string' ? { name: record.role } : record.role);
    // `user` and `role` come after the spread so that they replace the record's own role. The
    // constructor picks the fields it knows, so names and email remain only in `user`.
    return new OrganizationUser({ ...record, user: toUser(record, role), role });
  }

  static isOmniUser(roleName?: string): boolean {
    // A missing role name gives false.
    return roleName !== undefined && ROLES_WITH_EDIT_PERMISSION.includes(roleName);
  }

  static statusForDisplay(status?: string): string | undefined {
    // Only "Inactive" is reworded. Other values are returned unchanged.
    return status === STATUS.INACTIVE ? 'Deactivated' : status;
  }

  /** @deprecated Use `useStoredRequest`. */
  static async currentOrgUser(): Promise<OrganizationUser | null> {
    const reply = await apiHttpClient.fetch<{ organization_user?: OrganizationUserRecord }>(
      'organization_users/current',
    );
    // Resolves with null if the reply has no `organization_user`.
    return OrganizationUser.deserialize(reply.organization_user);
  }

  /**
   * Resolves with a list of `OrganizationUser` if `request` is defined. Otherwise, resolves with the response body.
   * @deprecated Use `useStoredRequest`.
   */
  static async forOrganization(organizationId: string, request?: RequestFunction): Promise<unknown> {
    const path = `organizations/${organizationId}/users`;
    if (!request) {
      return apiHttpClient.fetch(path);
    }
    // A custom `request` resolves with a response whose body must still be read, while the shared
    // client resolves with the body itself.
    const reply = (await (await request(path)).json()) as { organization_users: OrganizationUserRecord[] };
    return reply.organization_users.map((record) => OrganizationUser.deserialize(record));
  }

  serialize() {
    const { uuid, user, role, status } = this;
    const { first_name, last_name, email, phone } = user;
    // Reverses `toUser`: the phone object becomes plain text again. `last_login` and
    // `organization_uuid` aren't sent, and the latter goes into the URL instead.
    return {
      uuid,
      first_name,
      last_name,
      email,
      phone: phone?.number,
      role_uuid: role.uuid,
      role: role.serialize(),
      status,
    };
  }

  /**
   * `organization_uuid` must be set, because it is part of the URL. The payload is the whole
   * member, so an update sends the unchanged fields too.
   */
  async #write(method: 'POST' | 'PUT', path: string, request?: RequestFunction): Promise<unknown> {
    const payload = this.serialize();
    const url = `organizations/${this.organization_uuid}/${path}`;
    // The payload goes into the options of a custom `request`, but is a separate argument of the
    // shared client. Either way, the promise resolves with the response body.
    return request ? (await request(url, { method, payload })).json() : apiHttpClient.fetch(url, { method }, payload);
  }

  /** @deprecated Use `useStoredRequest`. */
  sendInvite(request?: RequestFunction): Promise<unknown> {
    return this.#write('POST', 'users', request);
  }

  /** @deprecated Use `useStoredRequest`. */
  updateAttrs(request?: RequestFunction): Promise<unknown> {
    return this.#write('PUT', `user/${this.uuid}`, request);
  }

  /** @deprecated Use `useStoredRequest`. */
  async deactivate(request?: RequestFunction): Promise<unknown> {
    const url = `organizations/${this.organization_uuid}/user/${this.uuid}`;
    if (!request) {
      return apiHttpClient.fetch(url, { method: 'DELETE' });
    }
    // Waits for the request but doesn't read its body, so the promise resolves with undefined
    // here.
    await request(url, { method: 'DELETE' });
  }

  /** Returns the reason why the editor can't change this user, or an empty text if the editor can. */
  reasonIfNotEditable(editorRole?: string | null, editorId?: string | null): string {
    // The checks run in order and the first match gives the text. An admin with id "u1" who edits
    // "u1" passes the first three and gets the message about their own account.
    if (!editorRole || !editorId) {
      return 'Editor must be specified';
    }
    if (!OrganizationUser.isOmniUser(editorRole)) {
      return 'Your role does not have edit permission';
    }
    // Applies to every editor, including other account holders.
    if (this.role.name === ROLE_NAMES.ACCOUNT_HOLDER) {
      return "Account owners can't be edited";
    }
    // `editorId` is compared with the `uuid` of the membership, so callers must pass the editor's
    // id of that kind.
    return editorId === this.uuid ? "Users can't edit their own account" : '';
  }

  activityLine(): string {
    return `${OrganizationUser.statusForDisplay(this.status)} | Last login: ${this.user.getLastLogin()}`;
  }
}
