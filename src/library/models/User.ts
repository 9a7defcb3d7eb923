/*
 * Models a user as a read-only object built from a server record, and sends the requests that
 * concern this user. The constructor brings differing records into one shape: identifiers, lists,
 * dates and organization fields get their final values there, and the display and role methods
 * rely on them. Most instance requests go through `#send`, and replies that contain a user become
 * a new `User`. No request changes the instance it is called on, so a caller has to keep the
 * returned one.
 */
import {
  type AddressRecord,
  getOrganizationFields,
  type PermissionGrant,
  type PhoneRecord,
  type UserRecord,
} from '../entities/user/user';
import { apiHttpClient } from '../http/ApiHttpClass';
import { americanDate, handleZone } from '../utils/dates';
import { Address } from './Address';
import { ROLE_NAMES } from './permissions';

type Moment = Date | string | number | null;

/** A server record, or the properties of another `User`. The business and the role can each be in one of two fields. */
export type UserFields = Partial<Omit<UserRecord, 'updated_at' | 'last_login' | 'org_uuid' | 'org_role'>> & {
  /**
   * Both dates are retyped because a `User` holds them as `Date`, while this type also accepts
   * text and seconds. This lets an existing user be passed to the constructor again.
   */
  updated_at?: Moment;
  last_login?: Moment;
  org_uuid?: string | null;
  organization_uuid?: string | null;
  org_role?: string | null;
  role?: string | null;
};

interface UserReply {
  user?: UserFields | null;
}

/** Converts a date, a text or a number of seconds since 1970. Returns undefined if it is invalid. */
function toDate(moment?: Moment): Date | undefined {
  // Only numbers are scaled, since a JavaScript date counts milliseconds: 1714521600 becomes
  // 1714521600000, midnight UTC on 1 May 2024. A 0 stays a number, while undefined and an empty
  // text are passed on as null.
  const { instant } = handleZone(typeof moment === 'number' ? moment * 1000 : moment || null);
  return Number.isNaN(instant.getTime()) ? undefined : instant;
}

export class User {
  static readonly PERSONAL = 'personal';
  static readonly BUSINESS = 'business';

  readonly id?: string;
  readonly uuid?: string;
  readonly username?: string;
  readonly first_name?: string;
  readonly last_name?: string;
  readonly email?: string;
  readonly core_provided_email?: string;
  readonly paper_statements?: boolean;
  readonly phone?: PhoneRecord;
  /**
   * This list and the next three fields are never undefined, so callers can read them without a
   * check.
   */
  readonly phone_numbers: PhoneRecord[];
  readonly addresses: Address[];
  readonly features: Record<string, unknown>;
  readonly business_permissions: PermissionGrant[];
  readonly org_uuid: string | null;
  readonly organization_uuid: string | null;
  readonly org_role: string | null;
  readonly role: string | null;
  readonly updated_at?: Date;
  readonly last_login?: Date;

  constructor(fields: UserFields) {
    // Has to stay the first statement: run later, it would put raw addresses, dates and missing
    // values back over the converted ones. It also copies fields that the class doesn't declare.
    Object.assign(this, fields);
    // Either identifier fills in for the other: with only `uuid: 'u1'`, both become 'u1'. `uuid`
    // falls back to the `id` set here, so the order matters.
    this.id = fields.id ?? fields.uuid;
    this.uuid = fields.uuid ?? this.id;
    this.phone_numbers = fields.phone_numbers ?? [];
    this.phone = fields.phone ?? this.phone_numbers[0];
    this.addresses = (fields.addresses ?? []).map((address) => new Address(address));
    this.features = fields.features ?? {};
    this.business_permissions = fields.business_permissions ?? [];
    // These values only fill gaps in the second field of each pair. If `org_uuid` is 'b1' and the
    // record has no `organization_uuid`, both fields become 'b1' and `isBusiness` returns true.
    const { org_uuid, org_role } = getOrganizationFields(fields);
    this.org_uuid = org_uuid ?? null;
    this.organization_uuid = fields.organization_uuid ?? this.org_uuid;
    this.org_role = org_role ?? null;
    this.role = fields.role ?? this.org_role;
    this.updated_at = toDate(fields.updated_at);
    this.last_login = toDate(fields.last_login);
  }

  /**
   * This overload spares callers a null check when they surely have a record.
   */
  static deserialize(record: UserFields): User;
  static deserialize(record?: UserFields | null): User | null;
  static deserialize(record?: UserFields | null): User | null {
    return record ? new User(record) : null;
  }

  /** Returns "a*****@m*****.example" for "ada@mapleriver.example". */
  static maskEmail(email?: string | null): string {
    if (!email) {
      return '';
    }
    // The number of asterisks is fixed, so the result doesn't reveal the length of the name.
    const masked = `${email.charAt(0)}*****`;
    if (!email.includes('@')) {
      return masked;
    }
    // Takes the last @, because a quoted name before it may contain another one.
    const domain = email.slice(email.lastIndexOf('@') + 1);
    const ending = domain.includes('.') ? domain.slice(domain.lastIndexOf('.')) : '';
    return `${masked}@${domain.charAt(0)}*****${ending}`;
  }

  getDescription(): string {
    // Without the filter, a missing first name would leave a leading space, as in " Holm". If both
    // names are missing, the joined text is empty and the email is used.
    return [this.first_name, this.last_name].filter(Boolean).join(' ') || (this.email ?? '');
  }

  getShortDescription(): string | undefined {
    return this.first_name || this.last_name || this.username;
  }

  getLastLogin(): string {
    return americanDate(this.last_login) || '-';
  }

  getMaskedEmail(): string {
    return User.maskEmail(this.core_provided_email || this.email);
  }

  /**
   * Unlike `getMaskedEmail`, this doesn't fall back from one address to the other: if the chosen
   * one is missing, the result is an empty text.
   */
  getEnrollmentCodeEmail(): string {
    return this.isPersonalUserOrAccountHolder() ? User.maskEmail(this.core_provided_email) : User.maskEmail(this.email);
  }

  getPrimaryAddress(): Address | undefined {
    return this.addresses.find((address) => address.isPrimary());
  }

  getMailingAddress(): Address | undefined {
    return this.addresses.find((address) => address.isMailing());
  }

  /**
   * A user whose `paper_statements` is undefined counts as having e-statements.
   */
  hasEstatements(): boolean {
    return !this.paper_statements;
  }

  isBusiness(): boolean {
    return Boolean(this.organization_uuid);
  }

  /**
   * Compares `org_role`, not `role`, which can hold a different value if the record has both.
   */
  isBusinessAccountHolder(): boolean {
    return this.org_role === ROLE_NAMES.ACCOUNT_HOLDER;
  }

  isBusinessAdmin(): boolean {
    return this.org_role === ROLE_NAMES.ADMIN || this.isBusinessAccountHolder();
  }

  /**
   * True for a user without an organization, whatever the role. Within an organization, an admin
   * who isn't the account holder gets false here but true from `isPersonalUserOrBusinessAdmin`.
   */
  isPersonalUserOrAccountHolder(): boolean {
    return !this.isBusiness() || this.isBusinessAccountHolder();
  }

  isPersonalUserOrBusinessAdmin(): boolean {
    return !this.isBusiness() || this.isBusinessAdmin();
  }

  /**
   * Requires a `uuid`, which becomes part of the path, as in "users/u1/phone". `Data` only tells
   * the compiler what reply to expect.
   */
  #send<Data = unknown>(method: 'GET' | 'POST' | 'PUT', path: string, payload?: object): Promise<Data> {
    return apiHttpClient.fetch<Data>(`users/${this.uuid}/${path}`, { method }, payload);
  }

  /**
   * Resolves to null, not to the current user, if the reply has no user. A failed request rejects.
   */
  async #update(method: 'POST' | 'PUT', path: string, payload: object): Promise<User | null> {
    const { user } = await this.#send<UserReply>(method, path, payload);
    return User.deserialize(user);
  }

  /** @deprecated Use `useStoredRequest`. */
  resendEnrollmentCode(): Promise<unknown> {
    return this.#send('POST', 'enrollment_code');
  }

  // Without a new value, the following methods send no request and return the unchanged user.

  /** @deprecated Use `useStoredRequest`. */
  async updateUsername(username?: string): Promise<User | null> {
    return username ? this.#update('POST', 'username', { new_username: username }) : this;
  }

  /** @deprecated Use `useStoredRequest`. */
  async updatePhoneNumber(number?: string): Promise<User | null> {
    return number ? this.#update('PUT', 'phone', { number }) : this;
  }

  /** @deprecated Use `useStoredRequest`. */
  async updateEmail(email?: string): Promise<unknown> {
    // Resolves to the server's reply as it is, not to a `User`, unless there is no new email.
    return email ? this.#send('POST', 'emails', { new_email: email }) : this;
  }

  /** @deprecated Use `useStoredRequest`. */
  async updateAddress(address?: AddressRecord | null): Promise<User | null> {
    return address ? this.#update('PUT', 'address', new Address(address)) : this;
  }

  /** @deprecated Use `useStoredRequest`. */
  async updatePassword(
    password?: string,
    repeated?: string,
    old?: string,
  ): Promise<User | { message: string; user: User | null }> {
    if (!password || !repeated) {
      return this;
    }
    // Spreading a missing or empty `old` adds nothing, so the payload then has no `old_password`
    // key at all.
    const payload = { new_password1: password, new_password2: repeated, ...(old && { old_password: old }) };
    const { message, user } = await this.#send<UserReply & { message: string }>('POST', 'password', payload);
    return { message, user: User.deserialize(user) };
  }

  /** @deprecated Use `useStoredRequest`. */
  async getPhoneDevices(): Promise<unknown> {
    const { phone_devices } = await this.#send<{ phone_devices: unknown }>('GET', 'mfa_devices');
    return phone_devices;
  }

  /** @deprecated Use `useStoredRequest`. */
  addMfaDevice(device: object): Promise<unknown> {
    return this.#send('POST', 'mfa_devices', device);
  }

  /** @deprecated Use `useStoredRequest`. */
  sendEnrollmentCompletedRequest(): Promise<unknown> {
    return this.#send('POST', 'enrollment_complete', { has_estatements: this.hasEstatements() });
  }

  /** @deprecated Use `useStoredRequest`. */
  async getFundingCards(): Promise<unknown[]> {
    const { funding_methods } = await this.#send<{ funding_methods?: unknown[] }>('GET', 'funding');
    return funding_methods ?? [];
  }

  /** @deprecated Use `useStoredRequest`. */
  async addFundingCard(card: object, token: string, secret: string): Promise<unknown> {
    // Calls the client directly, because `#send` passes on no option except the method, and this
    // request also needs `token` and `secret`.
    const options = { method: 'POST', token, secret };
    const reply = await apiHttpClient.fetch<{ funding_method?: unknown }>(`users/${this.uuid}/funding`, options, card);
    if (!reply.funding_method) {
      throw new Error('Unable to use newly added card.');
    }
    return reply.funding_method;
  }

  /** @deprecated Use `usePaymentRequest`, which prevents duplicate payments. */
  makeLoanPayment(payment: object): Promise<unknown> {
    return this.#send('POST', 'payment', payment);
  }

  /** @deprecated Use `useStoredRequest`. */
  static async enroll(enrolment: object): Promise<User | null> {
    const { user } = await apiHttpClient.fetch<UserReply>('enroll', { method: 'POST' }, enrolment);
    return User.deserialize(user);
  }

  /**
   * Returns the signed-in user, or null if the request fails.
   * @deprecated Use `useStoredRequest`.
   */
  static async getUser(): Promise<User | null> {
    try {
      // A reply without a `users` list throws here and so also gives null, as does an empty list,
      // whose first element is undefined.
      const { users } = await apiHttpClient.fetch<{ users: UserFields[] }>('me');
      return User.deserialize(users[0]);
    } catch {
      return null;
    }
  }

  /** @deprecated Use `useStoredRequest`. */
  static async verifyEnrollmentCode(code: object): Promise<User> {
    const { user } = await apiHttpClient.fetch<UserReply>('enroll_verify', { method: 'POST' }, code);
    if (!user) {
      // Rejects with a plain text, not an `Error`, where `enroll` would resolve to null.
      throw 'Could not verify your enrollment code. Please try again.';
    }
    return new User(user);
  }
}
