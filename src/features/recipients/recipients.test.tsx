import { screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { entities } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { RecipientSelection, useACHDestinationDrawer, useContinueToPayment } from '.';

const bank = setupPracticeBank();

/** What the flows around have of these drawers. */
function Screen() {
  const recipient = entities.recipients.useRecipient('recipient-carver');
  return (
    <>
      <RecipientSelection />
      <Button label="Continue" onPress={useContinueToPayment()} />
      <Button label="Edit" onPress={useACHDestinationDrawer({ recipient, isEditing: true }).open} />
    </>
  );
}

const opens = (member = 'carl') =>
  openScreen('ACHPaymentsHome', Screen, undefined, { member, institution: { features: { ach_payments: true } } });

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const drawer = () => within(screen.getByTestId('drawer-modal'));

async function types(label: string, text: string) {
  await userEvent.clear(screen.getByLabelText(label));
  await userEvent.paste(screen.getByLabelText(label), text);
}

test('a new recipient is chosen, and once their account is stored the payment goes on', async () => {
  const { opened } = await opens();
  await press('Continue');
  expect(await screen.findByText('Add recipient to continue.')).toBeOnTheScreen();
  await press('Add a recipient');
  await userEvent.press(await screen.findByRole('radio', { name: 'Person' }));
  await types('Recipient name', 'Nils Lindqvist');
  await bank.disturb({
    path: 'recipients/',
    method: 'POST',
    answer: { status: 400, body: { id: 'invalid', message: { name: ['You pay somebody of this name.'] } } },
  });
  await press('Create recipient');
  expect(await screen.findByText('You pay somebody of this name.')).toBeOnTheScreen();
  await press('Create recipient');

  expect(await screen.findByText('Please add ACH account details.')).toBeOnTheScreen();
  expect(drawer().getByText('Nils Lindqvist')).toBeOnTheScreen();
  await types('Account number', '5512009');
  await types('Routing number', '011600062');
  await userEvent.press(screen.getByRole('radio', { name: 'Personal checking' }));
  await press('Save');
  await waitFor(() => expect(opened).toMatchObject([{ name: 'ACHPaymentDetails' }]));
});

test('changed details are said to be saved when all of them are', async () => {
  await opens();
  await waitFor(async () => expect(await bank.requests('recipients/')).toHaveLength(1));
  await press('Edit');
  await types('City', 'Barre Town');
  await types('Account number', '5512009');
  const refusal = { status: 400, body: { id: 'invalid', message: {} } };
  await bank.disturb({ path: 'fedwire_destinations/fedwire-carver/', answer: refusal });
  await press('Save');
  expect(await screen.findByText(/^We're having trouble/)).toBeOnTheScreen();
  expect(drawer().queryByText('Required')).toBeNull();

  await press('Save');
  expect(await drawer().findAllByText('Required')).toHaveLength(2);
  await types('Routing number', '011600062');
  await userEvent.press(screen.getByRole('radio', { name: 'Personal checking' }));
  expect(screen.queryByText('Details saved.')).toBeNull();
  await press('Save');
  expect(await screen.findByText('Details saved.')).toBeOnTheScreen();
  expect(await bank.requests('fedwire_destinations/fedwire-carver/')).toHaveLength(2);
  expect(await bank.requests('ach_details/')).toMatchObject([
    { body: { account_type: 'checking', account_purpose: 'personal', recipient: 'recipient-carver' } },
  ]);
});

test('who may not add details finds only those who can be paid, once the bank has told', async () => {
  await bank.disturb({ path: 'recipients/', times: 2, answer: { status: 500 } });
  await opens('vera');
  expect(screen.queryByText('Add a recipient')).toBeNull();
  await press('To');
  await userEvent.press(await screen.findByText(/could not be loaded/));
  expect(await screen.findByRole('menuitem', { name: 'Winooski Mill' })).toBeOnTheScreen();
  expect(screen.getAllByRole('menuitem')).toHaveLength(1);
  // A keyboard puts a space behind the word that it suggests.
  await types('Search recipients', 'MILL ');
  expect(screen.getAllByRole('menuitem')).toHaveLength(1);
  await types('Search recipients', 'oak');
  expect(await screen.findByText('No recipients found.')).toBeOnTheScreen();
});
