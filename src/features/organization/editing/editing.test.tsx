import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { AccessManagerUserList } from '../people/AccessManagerUserList';
import { AccessManagerEditUser } from './AccessManagerEditUser';

const bank = setupPracticeBank();

const press = async (name: string | RegExp, role = 'button') =>
  userEvent.press(await screen.findByRole(role, { name }));

async function openPerson(name: RegExp) {
  const opened = await openScreen('AccessManagerUserList', AccessManagerUserList, undefined, {
    member: 'carl',
    screens: { AccessManagerEditUser },
  });
  await press(name);
  return opened;
}

const type = async (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const findSent = async (id: string, method: string) =>
  (await bank.requests(`organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/${id}`)).filter(
    (request) => request.method === method,
  );

test('an account holder keeps their role when their phone number is corrected', async () => {
  const { store } = await openPerson(/^Bruno/);
  await type('Phone number', '12');
  await press('Next');
  expect(await screen.findByText('Enter a ten-digit phone number')).toBeOnTheScreen();
  await type('Phone number', '8025550199');
  await press('Next');
  expect(await screen.findByRole('radio', { name: /^Admin/, checked: true })).toBeOnTheScreen();
  await press('Save');
  expect(await screen.findByText('Changes saved.')).toBeOnTheScreen();
  expect(await screen.findByText('Team')).toBeOnTheScreen();
  expect(await findSent('colleague-bruno', 'PUT')).toMatchObject([{ body: { phone: '8025550199' } }]);
  expect(store.getState().orgUsers.byId['colleague-bruno']).toMatchObject({ phone: '8025550199', role: 'role-owner' });
});

test('somebody invited becomes an administrator', async () => {
  const { store } = await openPerson(/^Noor/);
  await press('Next');
  await press(/^Admin/, 'radio');
  await press('Resend invite');
  expect(await screen.findByText('Invite sent.')).toBeOnTheScreen();
  expect(store.getState().orgUsers.byId['colleague-noor']).toMatchObject({ role: 'role-admin' });
});

test('an administrator of whom nothing was changed cannot be saved', async () => {
  await openPerson(/^Carl/);
  await press('Next');
  expect(await screen.findByRole('button', { name: 'Save' })).toBeDisabled();
  await press(/^Viewer/, 'radio');
  await press(/^Admin/, 'radio');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
});

test('whoever is deactivated is gone at once, unless the bank refuses', async () => {
  const { store } = await openPerson(/^Vera/);
  await bank.disturb({
    path: 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-vera',
    method: 'DELETE',
    answer: { status: 500 },
  });
  const deactivate = async () => {
    await press('Deactivate user');
    await press('Deactivate');
  };
  await deactivate();
  expect(await screen.findByText('Could not deactivate user')).toBeOnTheScreen();
  expect(await screen.findByText('Edit user info')).toBeOnTheScreen();
  await deactivate();
  expect(await screen.findByText('Team')).toBeOnTheScreen();
  expect(store.getState().orgUsers.byId['colleague-vera']?.status).toBe('Inactive');
});
