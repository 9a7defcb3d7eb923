/*
 * Proves, for the label of each permission checkbox, that a collaborator who was invited with it
 * can really do the work it names. Carl's invitation form is rendered first, the boxes are pressed
 * and the invitation is sent; then the form is unmounted, the navigator is rendered and Ida signs
 * in to do the work. The work is data: `WORK` maps a label to lists of steps, and `take` runs them
 * in order against the screen or the store. A separate test compares the labels in `WORK` with the
 * checkboxes of the form, so neither can gain an entry without the other.
 */
import { act, cleanup, fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { renderNavigator } from 'testing/renderNavigator';
import { waitOneSecond } from 'testing/waitOneSecond';
import { createIdempotencyKey, MODEL_STR_NAMES } from '@/library';
import type { AppStore } from '@/store/setupStore';
import { actions as organizationActions } from '@/store/slices/organization';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { fetchAccounts } from '@/store/thunks/fetches';
import { sendSigned } from '@/store/thunks/sendSigned';
import { days } from '@/ui/drawers';
import { ORGANISATION } from '../../../../practice-bank/areas/members/records';
import { AccessPermissionsScreen } from '../inviting/AccessPermissionsScreen';
import type { StepProps } from '../inviting/steps';
import { useSendInvitation } from '../inviting/useSendInvitation';
import { ALL_ACCOUNTS_PERM, FEATURE_TO_PERMISSION_MAP } from './permissions';

const bank = setupPracticeBank();

type Name = string | RegExp;
/** The name of an element to press, or a function to run. */
type Step = Name | ((store: AppStore) => unknown);

/**
 * The role is matched by pattern at run time, and the cast only satisfies the typed parameter. The
 * anchors matter: without them "tab" would also match "tablist", and "radio" would match
 * "radiogroup".
 */
const TAPPED = /^(button|checkbox|header|menuitem|radio|switch|tab)$/ as RegExp & 'button';

/**
 * Runs the steps strictly one after another, because an element often appears only once the
 * previous press has taken effect. The query waits for its element and rejects if none turns up,
 * so a missing button fails the test at that step.
 */
async function take(steps: Step[], store: AppStore): Promise<void> {
  for (const step of steps) {
    if (typeof step === 'function') {
      // Awaiting works for plain and asynchronous functions alike. The result is dropped, so a
      // step made by `sees` asserts something only by rejecting when the text never appears.
      await step(store);
    } else {
      // If several screens are rendered, the last match belongs to the top one.
      const [found] = (await screen.findAllByRole(TAPPED, { name: step })).slice(-1);
      await (found && userEvent.press(found));
    }
  }
}

/**
 * Returns a function, so the field is looked up when `take` reaches the step and not while `WORK`
 * is being built, when nothing is rendered yet.
 */
const types = (label: string, text: string) => async () =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
const sees = (text: Name) => () => screen.findAllByText(text);
/** Sends the request of a long form directly, instead of filling in the form. */
const sends = (url: string, payload: object) => (store: AppStore) =>
  store.dispatch(sendSigned({ url, options: { method: 'POST', payload, idempotencyKey: createIdempotencyKey() } }));

/**
 * The routing number satisfies the ABA checksum, and a replacement should too: 3 × (0+6+0) + 7 ×
 * (1+0+6) + (1+0+2) = 70, a multiple of 10.
 */
const ACCOUNT = { routing_number: '011600062', account_number: '30770014' };
const ADDRESS = {
  street_address: '8 Sugarhouse Lane',
  street_address_2: '',
  city: 'Vergennes',
  region_code: 'VT',
  postal_code: '05491',
  country_code: 'US',
};
/**
 * Nothing is sent until a store is passed in. The request therefore runs as Ida when it is a step
 * of its own, and as Carl inside `carlAddsPayee`.
 */
const addPayee = sends('payees', {
  type: 'business',
  name: 'City Power',
  description: 'Power',
  phone: '8025550123',
  account_number: '5520',
  address: ADDRESS,
});

/**
 * For paying bills Ida gets only the box for payments, not the one for managing recipients, so
 * Carl supplies the payee. He signs in to a store of his own, which leaves the store that `take`
 * passes to the other steps untouched.
 */
async function carlAddsPayee() {
  const store = createTestStore();
  await signIn(store, 'carl');
  await addPayee(store);
}

/**
 * The lists are run as one sequence: begins, sees, changes, stops. Each continues on the screen
 * where the one before it ended, so reordering or removing a press can break the lists after it.
 */
interface Work {
  /** The checkboxes to select, if the permission needs more than its own. */
  ticks?: Name[];
  begins: Step[];
  /**
   * These steps also navigate: a press on "Transfer to", for example, opens the transfer whose
   * amount is changed next.
   */
  sees: Step[];
  /** Undefined if nothing can be changed. */
  changes?: Step[];
  /** Undefined if nothing can be deleted or undone. */
  stops?: Step[];
}

/**
 * Serves external and internal transfers, which differ here only in the receiving account. The
 * amount is in cents, so 2500 is $25.00. The rule needs a date without hyphens: 2031-03-09 becomes
 * 20310309.
 */
const planTransfers = (to_account_id: string): Work => ({
  begins: [
    sends('transfers/scheduled', {
      from_account_id: 'birch-operating',
      to_account_id,
      amount: 2500,
      agreement: true,
      recurring_rule: `DTSTART:${days.tomorrow().replaceAll('-', '')}\nRRULE:FREQ=WEEKLY;INTERVAL=1`,
    }),
  ],
  sees: [/^Business Operating/, /^Scheduled transactions/, /^Transfer to/],
  changes: [types('Amount', '$19.99'), 'Save changes', sees('Transfer updated.')],
  stops: [/^Transfer to/, 'Delete', 'Yes, delete', sees('Transfer deleted.')],
});

/** What a collaborator can do with each permission, by the label of its checkbox. */
const WORK: Record<string, Work> = {
  'Make external transfers': {
    ticks: ['Make external transfers', /^Lakeside/],
    ...planTransfers('birch-lakeside'),
  },
  'Add external accounts': {
    ticks: ['Make external transfers', /^Lakeside/, 'Add external accounts'],
    begins: [
      'More',
      'Linked accounts',
      'Add',
      'Savings',
      types('Description', 'Reserves'),
      types('Routing number', ACCOUNT.routing_number),
      types('Account number', ACCOUNT.account_number),
      /^By clicking here/,
      'Add account',
    ],
    sees: [sees('Reserves')],
    stops: ['Unlink', waitOneSecond, 'Are you sure?', sees('External account unlinked.')],
  },
  'Send wires': {
    begins: [
      sends('wire_recipients/', { ...ACCOUNT, name: 'Otter Creek Boats', address: ADDRESS }),
      'Transfer',
      /^Wire/,
      types('Amount', '25.00'),
      /^From/,
      /^Business Operating/,
      /^To/,
      'Otter Creek Boats',
      types('Memo', 'Oars'),
      'Review',
      'Submit for approval',
    ],
    sees: [/^Business Operating/, /^Recent wires/, sees('Wire to Otter Creek Boats')],
    stops: ['Back', 'More', 'Recipients', /Wires$/, 'Delete Otter Creek Boats', 'Yes, delete', sees(/removed\.$/)],
  },
  'Send ACH Payments': {
    begins: [
      'Transfer',
      /^ACH payment/,
      /^To/,
      /^Winooski Mill/,
      'Continue',
      /^From/,
      /^Business Operating/,
      types('Amount', '25.00'),
      'Continue',
      /^SEC Code/,
      'CCD',
      'Continue',
      'Make payment',
      'Done',
    ],
    sees: [/^Business Operating/, /^Scheduled transactions/, /^ACH payment to Winooski Mill.*Weekly/],
    stops: ['Delete payment', 'Yes, delete', sees('Payment deleted.')],
  },
  'Manage payment recipients': {
    begins: [
      'Transfer',
      /^ACH payment/,
      'Add a recipient',
      'Business',
      types('Recipient name', 'Otter Creek Boats'),
      'Create recipient',
    ],
    sees: [sees('Please add ACH account details.')],
    changes: [
      types('Account number', ACCOUNT.account_number),
      types('Routing number', ACCOUNT.routing_number),
      'Business checking',
      'Save',
      sees('Payment details'),
    ],
    stops: [
      'Back',
      'Back',
      'More',
      'Recipients',
      /ACH$/,
      'Delete Otter Creek Boats',
      'Yes, delete',
      sees(/deleted\.$/),
    ],
  },
  'Make mobile check deposits': {
    begins: [sends('deposits/', { account_id: 'birch-operating', amount: 2500, front: '/9j/front', back: '/9j/back' })],
    sees: ['More', 'Deposit history', sees(/\$25\.00/)],
  },
  'Freeze or unfreeze debit/credit cards': {
    ticks: [/^All accounts/, 'Freeze or unfreeze debit/credit cards'],
    begins: ['More', 'Cards', /^Lock this card/],
    sees: [sees('Unlock card')],
    stops: [/^Lock this card/, sees('Lock card')],
  },
  'Manage bill pay recipients': {
    begins: [addPayee],
    sees: ['More', 'Recipients', /Payees$/],
    stops: ['Delete City Power', 'Yes, delete', sees(/removed\.$/)],
  },
  'View account statements': {
    ticks: [/^All accounts/, 'View account statements'],
    begins: ['More', 'Statements'],
    sees: [sees('Business Operating')],
  },
  'Make internal transfers': planTransfers('birch-payroll'),
  'Pay bills via bill pay': {
    begins: [
      carlAddsPayee,
      'Transfer',
      /^Bill pay/,
      types('Amount', '25.00'),
      /^To/,
      /^City Power/,
      'Review',
      'Send payment',
    ],
    sees: [/^Business Operating/, /^Scheduled transactions/, /^Bill pay to City Power/],
    stops: ['Delete scheduled bill pay', 'Yes, delete', sees(/successfully deleted$/)],
  },
  'Send payments using Zelle': {
    begins: [sends('zelle/jha/token', { device_id: 'phone' })],
    sees: ['Transfer', () => screen.findAllByLabelText('Zelle')],
  },
  'Approve transactions with dual approvals': {
    begins: ['More', 'Dual approvals'],
    sees: [sees(/Kingdom Timber/)],
    changes: [/^Approve: .*Kingdom Timber/, sees(/^Payment approved/)],
  },
};

const IDA = { first_name: 'Ida', last_name: 'Holm', email: 'ida@birchandsons.example', phone: '8025550160' };

/**
 * A component is needed because `useSendInvitation` is a hook. The route is made by hand with just
 * the parameters given here, hence the cast.
 */
function Access() {
  const step = { route: { params: { user: IDA, accessLevel: 'Collaborator' } } } as StepProps<'AccessPermissions'>;
  return <AccessPermissionsScreen {...step} invitation={useSendInvitation()} />;
}

/** Opens the form in which Carl invites Ida, with all permissions available. */
async function openForm(): Promise<AppStore> {
  // A permission may have one flag, a list or none. The default turns undefined into an empty
  // list, and wrapping and flattening makes a single name and a list alike. Flags named twice,
  // such as "ach", end up as one key.
  const features = Object.fromEntries(
    Object.values(FEATURE_TO_PERMISSION_MAP).flatMap((names = []) => [names].flat().map((name) => [name, true])),
  );
  // The key 1 is the interval in days, so these are daily limits, in dollars. They lie well above
  // the 25 dollars that the steps pay.
  const limits = { ach_push: { 1: 5000 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 5000 } };
  // `model_str` comes after the spread so that it replaces the account model. The role thus gets
  // one unrestricted grant for every known model.
  const permissions = Object.values(MODEL_STR_NAMES).map((model_str) => ({ ...ALL_ACCOUNTS_PERM, model_str }));
  // The bank needs the flags as well as the form's store, because that store isn't handed on to
  // the part of the test in which Ida works.
  await bank.setFeatures(features);
  const { store } = await openScreen('AccessManagerNewUser', Access, undefined, {
    member: 'carl',
    institution: { features: { ...features, limits } },
    given: [
      orgRoleActions.receive({ roles: [{ uuid: 'c', name: 'Collaborator', permissions }] }),
      organizationActions.receive({ uuid: ORGANISATION.org_uuid, requires_some_dual_approvals: true }),
      fetchAccounts(),
    ],
  });
  return store;
}

test('every permission in the access form is tested in this file', async () => {
  // Some boxes depend on others, as the `ticks` in `WORK` show: cards and statements need "All
  // accounts", and adding external accounts needs external transfers and Lakeside. All three are
  // pressed before the checkboxes are collected.
  await take([/^All accounts/, 'Make external transfers', /^Lakeside/], await openForm());
  const names = screen.getAllByRole('checkbox').map((box) => within(box).getByText(/./).props.children);
  // The boxes for accounts are left out, since they aren't permissions. Both lists are sorted
  // because only their contents matter, not the order of the form.
  expect(names.filter((name) => !/^(All accounts|Business|Lakeside)/.test(name)).sort()).toEqual(
    Object.keys(WORK).sort(),
  );
});

// The key serves as the test's title and, without `ticks`, as the only permission to select. "Send
// wires" therefore presses the two business accounts, "Send wires" and "Send invite".
test.each(Object.entries(WORK))(
  'a collaborator can use the permission "%s"',
  async (box, { ticks = [box], ...work }) => {
    const accounts = [/^Business Operating/, /^Business Payroll/];
    // Waiting for the confirmation keeps the form from being unmounted while the invitation is
    // still being sent.
    await take([...accounts, ...ticks, 'Send invite', sees('Invite sent!')], await openForm());
    await cleanup();
    const { store } = await renderNavigator();
    // Confirms that the app starts signed out, so the work is done with Ida's rights and not with
    // Carl's.
    await screen.findByTestId('login-screen');
    // Signing in updates a store that the mounted navigator depends on, so `act` lets the
    // resulting renders finish before the first step.
    await act(() => signIn(store, IDA.email));
    await take([...work.begins, ...work.sees, ...(work.changes ?? []), ...(work.stops ?? [])], store);
  },
);

// No screen is rendered here. The request goes out directly, so the refusal has to come from the
// answer with status 403 and can't be due to a hidden button.
test('a viewer can’t send money from a business account to another member', async () => {
  const store = createTestStore();
  await signIn(store, 'vera');
  const pay = sends('m2m', { amount: 100, from_account: 'birch-operating', friend: 'friend-bea', memo: '' });
  await expect(pay(store)).rejects.toMatchObject({ response: { status: 403 } });
});
