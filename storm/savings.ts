/*
 * Lists changes that a member can save, each with the URL that shows the result at the bank and,
 * for most, a way to load and read the same data in the app. The `of…` objects hold what changes
 * to the same data share, and entries spread them and add `useSave`. Hooks are called while a
 * component renders, and the functions they return run later. A test may call the save function
 * twice, so each one sends fixed values that make the second attempt the same change.
 */
import { useUpdateAddress, useUpdatePhone } from '@/features/settings/profile/profileRequests';
import { useAddPayeeRequest, useDeletePayeeRequest, useListPayeesRequest } from '@/hooks/billPay/billPayRequests';
import {
  useAddFriendRequest,
  useDeleteFriendRequest,
  useListFriendsRequest,
} from '@/hooks/memberFriends/friendRequests';
import {
  useDeactivateUserRequest,
  useEditOrgUser,
  useFetchOrgUsers,
  useInviteOrgUser,
} from '@/hooks/organization/organizationRequests';
import { FETCH_CURRENT_USER } from '@/hooks/session/ownRecord';
import { entities, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import { ORGANISATION } from '../practice-bank/areas/members/records';

/** Data that a member can save or delete, other than payments. */
export interface SavedChange {
  /**
   * Signs in to the app and also reads `url` at the bank, so this member must be able to see the
   * data.
   */
  member: string;
  /** URL that returns the saved data. */
  url: string;
  /** Returns the function that saves the data. Its promise rejects if the app reports a failure. */
  useSave(): () => Promise<unknown>;
  /** Returns the function that loads the data into the store, from which `read` selects it. */
  useLoad?(): () => unknown;
  /**
   * Left out where the test should compare only the bank's data.
   */
  read?(state: RootState): unknown;
}

/**
 * In the `read` functions below, parameters of the same names hide these and refer to parts of the
 * store's state instead.
 */
const { accounts, customAlerts, recipients, wires } = entities;
const { org_uuid: BIRCH } = ORGANISATION;

const ADDRESS = {
  street_address: '9 Quarry Road',
  street_address_2: '',
  city: 'Barre',
  region_code: 'VT',
  postal_code: '05641',
  country_code: 'US',
};

const ofAccounts = {
  member: 'ada',
  url: 'accounts/',
  // The hook runs during rendering and only its `send` is passed on, to be called later without
  // arguments.
  useLoad: () => accounts.useFetchAccounts().send,
  read: ({ accounts }: RootState) => accounts.byId,
};
const ofProfile = {
  member: 'ada',
  url: 'me/',
  useLoad: () => useStoredRequest(FETCH_CURRENT_USER).send,
  read: ({ session }: RootState) => session.user,
};
const ofFriends = {
  member: 'ada',
  url: 'm2m',
  useLoad: () => useListFriendsRequest().send,
  read: ({ m2m }: RootState) => m2m.byId,
};
/**
 * An entry can replace one of these fields by setting it after the spread, as the deletion of a
 * payee does with `member`.
 */
const ofPayees = {
  member: 'ada',
  url: 'payees/',
  useLoad: () => useListPayeesRequest().send,
  read: ({ billPay }: RootState) => billPay.payees.byId,
};
const ofWires = {
  member: 'carl',
  url: 'wire_recipients/',
  useLoad: () => wires.useFetchWireRecipients().send,
  read: ({ wires }: RootState) => wires.recipients.byId,
};
const ofTeam = {
  member: 'carl',
  url: `organizations/${BIRCH}/users`,
  // Wraps `send`, because the test calls the load function without arguments and this request
  // needs the organisation's id.
  useLoad() {
    const { send } = useFetchOrgUsers();
    return () => send(BIRCH);
  },
  read: ({ orgUsers }: RootState) => orgUsers.byId,
};

/**
 * The keys start the test names, so they have to read well before "is saved once". Each entry
 * added here runs once for every simulated network result.
 */
export const savings: Record<string, SavedChange> = {
  'a new account name': {
    ...ofAccounts,
    useSave() {
      const { sendAsync } = accounts.useUpdateAccount();
      return () => sendAsync('ada-savings', { name: 'Rainy days' });
    },
  },
  'the hidden state of two accounts': {
    ...ofAccounts,
    useSave() {
      // The number matches the two account ids in `changes` below.
      const { sendAll } = accounts.useUpdateAccountsRequests(2);
      // Turns the callbacks into a promise. A partial success also rejects, so the test saves both
      // accounts again. That is harmless to the result, as `hidden` is set to true and not
      // toggled.
      return () =>
        new Promise((onSuccess, onError) => {
          // The cast is needed because TypeScript would otherwise infer arrays of mixed elements
          // instead of pairs of id and changes.
          const changes = ['ada-savings', 'ada-household'].map((id) => [id, { hidden: true }] as [string, object]);
          sendAll(changes, { onSuccess, onError, onPartial: onError });
        });
    },
  },
  'a new external account': {
    ...ofAccounts,
    useSave() {
      const { sendAsync } = accounts.useAddExternalAccount();
      const numbers = { accountNumber: '555000111', routingNumber: '011600033' };
      return () => sendAsync({ ...numbers, productType: 'checking', accountPurpose: 'personal' });
    },
  },
  'a new phone number': {
    ...ofProfile,
    useSave() {
      const { sendAsync } = useUpdatePhone();
      return () => sendAsync('8025550199');
    },
  },
  'a new address': {
    ...ofProfile,
    useSave() {
      const { sendAsync } = useUpdateAddress('mailing');
      return () => sendAsync(ADDRESS);
    },
  },
  'a new custom alert': {
    member: 'ada',
    url: 'saved_searches/',
    // Has no `useLoad` or `read`, so the test checks this alert only at the bank.
    useSave() {
      const { send } = customAlerts.useCreateCustomAlert();
      return () => send({ model: 'transaction', alert_type: 'email', query: 'amount>77' });
    },
  },
  'a new friend': {
    ...ofFriends,
    useSave() {
      const { send } = useAddFriendRequest();
      const bea = { firstName: 'Bea', lastName: 'Marsh', accountNumber: '4410060311', relationship: 'Friend' };
      // This `send` reports its result through callbacks. Without the promise around it, the test
      // couldn't tell a failure from a success.
      return () => new Promise((onSuccess, onError) => send(bea, { onSuccess, onError }));
    },
  },
  'the deletion of a friend': {
    ...ofFriends,
    useSave() {
      const { sendAsync } = useDeleteFriendRequest();
      // The friend must already exist at the bank, since the test expects the data to differ after
      // the deletion.
      return () => sendAsync('friend-bea');
    },
  },
  'a new payee': {
    ...ofPayees,
    useSave() {
      const { sendAsync } = useAddPayeeRequest();
      // `as const` keeps the type of `type` as the literal 'business'. It would otherwise widen to
      // string in this separate object.
      const water = { type: 'business', name: 'WATER WORKS', description: 'Water', phone: '8025550100' } as const;
      return () => sendAsync({ ...water, account_number: '12345678', address: ADDRESS });
    },
  },
  'the deletion of a payee': {
    ...ofPayees,
    // Ada can't delete her payee, because of a scheduled payment.
    member: 'max',
    useSave() {
      const { sendAsync } = useDeletePayeeRequest();
      return () => sendAsync('payee-water');
    },
  },
  'a new wire recipient': {
    ...ofWires,
    useSave() {
      const { sendAsync } = wires.useAddWireRecipientRequest();
      const numbers = { account_number: '30770199', routing_number: '011600062' };
      return () => sendAsync({ name: 'Mirabel Stone', address: ADDRESS, ...numbers });
    },
  },
  'a new ACH recipient': {
    member: 'carl',
    url: 'recipients/',
    useLoad: () => recipients.useFetchRecipients().send,
    // The parameter needs no annotation here, because its type follows from `SavedChange`. The
    // shared objects above aren't declared with that type, so they name `RootState` themselves.
    read: ({ recipients }) => recipients.byId,
    useSave() {
      const { form, handleSubmit } = recipients.useRecipientProfileForm();
      // Fills in the form and waits for it before submitting, so that the submission uses the new
      // values. A retry fills in the same values again.
      return async () => {
        await form.setValues({ name: 'Mirabel Stone', nickname: '', type: 'person' });
        // The form reports its outcome as a value. Any outcome other than 'saved' is turned into a
        // rejection, which the test takes as a failure shown to the member.
        if ((await handleSubmit()) !== 'saved') {
          throw new Error('It was refused.');
        }
      };
    },
  },
  'an invitation to a colleague': {
    ...ofTeam,
    useSave() {
      const { sendAsync } = useInviteOrgUser();
      const ida = { first_name: 'Ida', last_name: 'Holm', email: 'ida@birchandsons.example', phone: '8025550160' };
      return () => sendAsync(BIRCH, { ...ida, role: { uuid: 'role-viewer' } });
    },
  },
  'a new name for a colleague': {
    ...ofTeam,
    useSave() {
      const { sendAsync } = useEditOrgUser();
      // Sends only the field that changes, together with the ids of the organisation and the
      // colleague.
      return () => sendAsync(BIRCH, 'colleague-vera', { first_name: 'Veronika' });
    },
  },
  'the deactivation of a colleague': {
    ...ofTeam,
    useSave() {
      const { sendAsync } = useDeactivateUserRequest();
      return () => sendAsync(BIRCH, 'colleague-vera');
    },
  },
};
