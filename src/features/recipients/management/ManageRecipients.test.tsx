/*
 * Drives the management screen through its visible buttons and texts against a simulated bank. The
 * tests differ in who is signed in, which features the institution has and how the bank answers.
 * They cover the choice of tabs, deletion with its confirmation, refusals by the bank and records
 * with missing fields. A disturbance is set up before the tap or the opening of the screen that
 * triggers the request in question.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { sendSigned } from '@/store/thunks/sendSigned';
import { ORGANISATION } from '../../../../practice-bank/areas/members/records';
import { ManageRecipients } from './ManageRecipients';

const bank = setupPracticeBank();

const openRecipients = (member: string, features: Record<string, unknown>) =>
  openScreen('ManageRecipients', ManageRecipients, undefined, { member, institution: { features } });

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * The tests rely on the defaults of features that aren't listed here: the Wires tab is expected
 * although mobile_manage_wire_recipients is missing, while the unified tab needs
 * mobile_unified_recipients to be set to true.
 */
const EVERYTHING = { p2p: 'm2m', bill_pay: true, wires: true, ach_payments: true };

test.each([
  [
    'a business user sees the recipients of all payment types',
    'carl',
    EVERYTHING,
    ['Members', 'Payees', 'Wires', 'ACH'],
  ],
  [
    'a business user without the permission for ACH recipients doesn’t see them',
    'vera',
    EVERYTHING,
    ['Members', 'Payees', 'Wires'],
  ],
  [
    'unified recipients replace the ACH recipients',
    'carl',
    { ...EVERYTHING, mobile_unified_recipients: true },
    ['Members', 'Payees', 'Wires', 'Recipients'],
  ],
  [
    'unified recipients are hidden without ACH payments',
    'carl',
    { ...EVERYTHING, ach_payments: false, mobile_unified_recipients: true },
    ['Members', 'Payees', 'Wires'],
  ],
  [
    'a personal member doesn’t see unified recipients',
    'ada',
    { ...EVERYTHING, mobile_unified_recipients: true },
    ['Members', 'Payees', 'Wires'],
  ],
  [
    'wire recipients are hidden if their feature is disabled',
    'ada',
    { ...EVERYTHING, mobile_manage_wire_recipients: false },
    ['Members', 'Payees'],
  ],
])('Manage recipients: %s', async (_name, member, features, tabs) => {
  await openRecipients(member, features);
  // Removes the prefix from the test IDs, so "tab-label-Payees" becomes "Payees". The comparison
  // then covers the order of the tabs too, and fails on an additional one.
  const shown = screen.getAllByTestId(/^tab-label-/).map(({ props }) => props.testID.replace('tab-label-', ''));
  expect(shown).toEqual(tabs);
});

test('without any payment feature, "Manage recipients" shows an empty state', async () => {
  await openRecipients('ada', {});
  expect(screen.getByText('There are no saved recipients to manage.')).toBeOnTheScreen();
});

// The last two rows repeat a deletion with the connection cut. The member must still see the
// success message and the empty list, as if the response had arrived.
test.each([
  ['member', 'ada', { p2p: 'm2m' }, 'Bea Marsh', 'm2m/friend-bea', {}],
  ['payee', 'max', { bill_pay: true }, 'Maple River Water', 'payees/payee-water', {}],
  ['wire recipient', 'carl', { wires: true }, 'Kingdom Timber', 'wire_recipients/wire-recipient-timber/', {}],
  ['payee', 'max', { bill_pay: true }, 'Maple River Water', 'payees/payee-water', { connection: 'cut' }],
  ['member', 'ada', { p2p: 'm2m' }, 'Bea Marsh', 'm2m/friend-bea', { connection: 'cut' }],
] as const)('a %s is deleted after the confirmation', async (kind, member, features, name, path, disturbance) => {
  await openRecipients(member, features);
  await bank.disturb({ path, ...disturbance });
  await press(`Delete ${name}`);
  expect(await screen.findByText(`Are you sure you want to delete ${name} from your ${kind}s?`)).toBeOnTheScreen();
  await press('Yes, delete');
  expect(await screen.findByText(/ successfully removed\.$/)).toBeOnTheScreen();
  // The deleted recipient was the last one in the list, so the empty message shows that the row is
  // gone.
  expect(await screen.findByText(`You have no saved ${kind}s.`)).toBeOnTheScreen();
  // An array in toMatchObject must also match in length, so a deletion that is sent twice fails
  // here.
  expect(await bank.requests(path)).toMatchObject([{ method: 'DELETE' }]);
});

/**
 * The keys are the labels of the inputs, because the test finds and fills the fields by looping
 * over these entries.
 */
const NILS = {
  'Full name': 'Nils Lindqvist',
  Nickname: 'Nils',
  Email: 'nils@mapleriver.example',
  Phone: '8025550123',
  'Secret phrase': 'maple-syrup-26',
};

test('the older permission for all transactions allows adding and deleting payees', async () => {
  const carl = createTestStore();
  await signIn(carl, 'carl');
  // Gives two write permissions that differ only in model_str.
  const permissions = ['merlow.Account', 'merlow.Transaction'].map((model_str) => ({
    model_str,
    operation: 'write',
    uuid: '*',
  }));
  const url = `organizations/${ORGANISATION.org_uuid}/user/colleague-noor`;
  // The role is changed from a separate store by another user, before the screen is opened for the
  // colleague whose permissions are tested.
  await carl.dispatch(sendSigned({ url, options: { method: 'PUT', payload: { role: { permissions, limits: {} } } } }));
  await openRecipients('noor@birchandsons.example', { bill_pay: true });
  await press('Add a payee');
  await userEvent.press(await screen.findByText('Person'));
  for (const [label, text] of Object.entries(NILS)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await press('Add payee');
  // The button's label contains the name that was just entered, so finding it shows that the new
  // payee has reached the list without reopening the screen.
  await press('Delete Nils Lindqvist');
  await press('Yes, delete');
  expect(await screen.findByText(/ successfully removed\.$/)).toBeOnTheScreen();
});

// The wire tab offers adding and deleting without looking at the role, so the refusal can come
// only from the bank.
test('deleting a wire recipient without permission shows the bank’s error message', async () => {
  await openRecipients('vera', { wires: true });
  expect(await screen.findByRole('button', { name: 'Add a recipient' })).toBeOnTheScreen();
  await press('Delete Kingdom Timber');
  await press('Yes, delete');
  expect(await screen.findByText('Your role does not allow you to manage wire recipients.')).toBeOnTheScreen();
  // The row must survive the refusal, since nothing was deleted.
  expect(await screen.findByText('Kingdom Timber')).toBeOnTheScreen();
});

test('deleting a payee with a scheduled payment shows the bank’s error message', async () => {
  await openRecipients('ada', { bill_pay: true });
  await press('Delete Maple River Electric');
  await press('Yes, delete');
  expect(await screen.findByText(/^This payee can’t be removed while payments/)).toBeOnTheScreen();
  // The delete button is still there, so the member can try again once the payments are done.
  expect(await screen.findByRole('button', { name: 'Delete Maple River Electric' })).toBeOnTheScreen();
});

test.each([
  ['recipients/', { ach_payments: true }],
  ['wire_recipients/', { wires: true }],
])('missing fields in the response from %s are not shown as "null"', async (path, features) => {
  const account = { account_number: '30770014', routing_number: '011600062', account_type: null };
  // The account fields are present both at the top level, where wire recipients have them, and
  // under ach_destination, so one record serves both lists.
  const mill = { id: 'mill', name: 'Mill', ...account, ach_destination: account };
  const results = [mill, { id: 'nameless', name: null, account_number: null }];
  await bank.disturb({ path, answer: { status: 200, body: { results } } });
  await openRecipients('carl', features);
  // Waiting for both rows comes first. The checks for absent texts below would also pass on a list
  // that is still loading.
  expect(await screen.findAllByRole('button', { name: /^Delete/ })).toHaveLength(2);
  expect(screen.queryByRole('button', { name: /null/ })).toBeNull();
  // Two asterisks alone would mean that a missing account number had been masked.
  expect(screen.queryByText('**')).toBeNull();
  // The button's name joins the label and the masked number: 30770014 is shown as **0014.
  await press('Mill **0014');
  expect(await screen.findByText('Account number')).toBeOnTheScreen();
  // The details must also cope with the missing address and the account type that is null.
  expect(screen.queryByText(/null|undefined/i)).toBeNull();
});

// With a null description, the label comes from beneficiary_name, here "Marsh". The null
// relationship must not get in the way either.
test('a saved member without a description is shown by last name', async () => {
  const friends = [{ id: 'bea', description: null, beneficiary_name: 'Marsh', relationship: null }];
  await bank.disturb({ path: 'm2m', answer: { status: 200, body: { member_friends: friends } } });
  await openRecipients('ada', { p2p: 'm2m' });
  expect(await screen.findByText('Marsh')).toBeOnTheScreen();
});
