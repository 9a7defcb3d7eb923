/*
 * Defines what the bank knows about a member and creates the sample members. Each call of
 * `createMembers` builds a separate map from the constant list, adding the shared password and a
 * default for accepted terms. Device management and role changes then modify these member objects
 * in place, and the two-factor challenge reads them.
 */
import type { UserRecord } from '@/library';

/**
 * One way to receive or hold a second code. `challenge` compares the submitted code with the
 * `codes` of the selected device, and also with those of `static` devices.
 */
export interface TwoFactorDevice {
  /** A device whose id contains "StaticDevice" is a set of backup codes. */
  id: string;
  /**
   * `challenge` sends this to somebody who has not yet given a valid code, so phone numbers and
   * email addresses are masked in it.
   */
  name: string;
  /**
   * The value `static` changes what is accepted: if Bea picks her phone, `161803` works, and so do
   * `maple-1111` and `maple-2222`.
   */
  type: 'phone' | 'email' | 'static';
  /** Phone number or email address, as shown in the member's list of devices. */
  value?: string;
  /** Accepted codes: the code that the bank sends to the device, or all backup codes. */
  codes: string[];
}

export interface Member {
  user: UserRecord & { username: string };
  password: string;
  /**
   * An empty list means that `challenge` asks for no code.
   */
  devices: TwoFactorDevice[];
  /**
   * Follows the role status of a business colleague: `enforceRole` sets it to true for `Inactive`
   * and to false otherwise. A missing value counts as active.
   */
  isDisabled?: boolean;
  /** Time of the last sign-in with a password, in milliseconds since 1970. */
  signedInAt?: number;
}

/**
 * Also given to members that `enforceRole` creates for colleagues without a member record.
 */
export const PRACTICE_PASSWORD = 'maple-syrup-26';

/** Fields about the sample business in the user records of its members. */
export const ORGANISATION = {
  org_name: 'Birch & Sons',
  org_uuid: '5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11',
  dual_approval_required: true,
  ach_dual_approval_required: true,
};

/**
 * Base for the sample addresses. Later fields win, so Tom's second entry keeps the city but has
 * its own street and the type `mailing`.
 */
const VERMONT_ADDRESS = {
  street_address: '8 Sugarhouse Lane',
  city: 'Maple River',
  region_code: 'VT',
  postal_code: '05401',
  country_code: 'US',
  type: 'primary',
} as const;

/** One member for each case that the application handles differently. */
const MEMBERS: Omit<Member, 'password'>[] = [
  {
    user: {
      id: 'member-ada',
      username: 'ada',
      first_name: 'Ada',
      last_name: 'Lindqvist',
      email: 'ada@mapleriver.example',
      phone: { number: '+18025550131' },
      addresses: [VERMONT_ADDRESS],
      institution_user_identifier: '100317',
      paper_statements: true,
    },
    devices: [],
  },
  {
    user: {
      id: 'member-tom',
      username: 'tom',
      first_name: 'Tom',
      last_name: 'Okafor',
      email: 'tom@mapleriver.example',
      addresses: [
        { ...VERMONT_ADDRESS, street_address: '31 Orchard Street', street_address_2: 'Apt 4' },
        { ...VERMONT_ADDRESS, street_address: 'PO Box 118', type: 'mailing' },
      ],
    },
    devices: [
      {
        id: 'SMSDevice/1',
        name: 'Text message to (•••) •••-0142',
        type: 'phone',
        value: '(802) 555-0142',
        codes: ['314159'],
      },
      {
        id: 'PhoneDevice/1',
        name: 'Phone call to (•••) •••-0186',
        type: 'phone',
        value: '(802) 555-0186',
        codes: ['271828'],
      },
      {
        id: 'EmailDevice/1',
        name: 'Email to t••@mapleriver.example',
        type: 'email',
        value: 'tom@mapleriver.example',
        codes: ['173205'],
      },
    ],
  },
  {
    user: { id: 'member-bea', username: 'bea', first_name: 'Bea', last_name: 'Marsh', email: 'bea@mapleriver.example' },
    devices: [
      {
        id: 'SMSDevice/2',
        name: 'Text message to (•••) •••-0177',
        type: 'phone',
        value: '(802) 555-0177',
        codes: ['161803'],
      },
      { id: 'StaticDevice/2', name: 'Backup codes', type: 'static', codes: ['maple-1111', 'maple-2222'] },
    ],
  },
  {
    user: {
      id: 'member-carl',
      username: 'carl',
      first_name: 'Carl',
      last_name: 'Birch',
      email: 'carl@birchandsons.example',
      phone: { number: '+18025550151' },
      ...ORGANISATION,
      org_role: 'Admin',
      business_permissions: [{ model_str: '*', operation: '*', uuid: '*' }],
    },
    devices: [],
  },
  {
    user: {
      id: 'member-bruno',
      username: 'bruno',
      first_name: 'Bruno',
      last_name: 'Birch',
      email: 'bruno@birchandsons.example',
      phone: { number: '+18025550150' },
      ...ORGANISATION,
      org_role: 'Account Holder',
      business_permissions: [{ model_str: '*', operation: '*', uuid: '*' }],
    },
    devices: [],
  },
  {
    user: {
      id: 'member-vera',
      username: 'vera',
      first_name: 'Vera',
      last_name: 'Birch',
      email: 'vera@birchandsons.example',
      phone: { number: '+18025550152' },
      ...ORGANISATION,
      org_role: 'Viewer',
      business_permissions: [{ model_str: '*', operation: 'read', uuid: '*' }],
    },
    devices: [],
  },
  {
    user: {
      id: 'member-max',
      username: 'max',
      first_name: 'Max',
      last_name: 'Hale',
      email: 'max@mapleriver.example',
      addresses: [{ ...VERMONT_ADDRESS, street_address: '77 Quarry Road' }],
    },
    devices: [],
  },
  {
    user: {
      id: 'member-rita',
      username: 'rita',
      first_name: 'Rita',
      last_name: 'Moreau',
      email: 'rita@mapleriver.example',
    },
    devices: [],
  },
  {
    user: { id: 'member-dan', username: 'dan', first_name: 'Dan', last_name: 'Frost', email: 'dan@mapleriver.example' },
    devices: [],
    isDisabled: true,
  },
  {
    user: {
      id: 'member-nora',
      username: 'nora',
      first_name: 'Nora',
      last_name: 'Lund',
      email: 'nora@mapleriver.example',
      has_accepted_latest_terms: false,
    },
    devices: [],
  },
];

export function createMembers(): Map<string, Member> {
  // The clone keeps `MEMBERS` unchanged when a device is added or removed or a role is applied.
  // The default for terms precedes `member.user`, so Nora's false survives while Ada, who has no
  // such field, gets true.
  const members = structuredClone(MEMBERS).map((member) => ({
    ...member,
    user: { has_accepted_latest_terms: true, ...member.user },
    password: PRACTICE_PASSWORD,
  }));
  // The key must equal `user.id`, because requests look members up by `memberId`. If two entries
  // had one id, only the later would remain.
  return new Map(members.map((member) => [member.user.id, member]));
}
