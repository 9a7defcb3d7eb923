import 'testing/imageLoader';
import { render, screen, userEvent } from '@testing-library/react-native';
import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
import { setupPracticeBank } from 'testing/practiceBank';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { Application } from './Application';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

setupPracticeBank();
beforeEach(() => {
  resetPhoneMemory();
  jest.spyOn(console, 'log').mockImplementation();
});

test('the application starts on a phone without free storage, and the start can be retried after a keychain error', async () => {
  const phone = getPhoneMemory();
  phone.isFull = true;
  phone.keychainFault = 'read';
  await render(<Application />, { wrapper: LogoOverlay });
  const retry = await screen.findByRole('button', { name: 'Try again' });
  phone.keychainFault = undefined;
  await userEvent.press(retry);
  expect(await screen.findByText('Powered by Velto')).toBeOnTheScreen();
  expect(await screen.findByRole('heading', { name: 'Welcome!' })).toBeVisible();
});
