import 'testing/imageLoader';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { getStoredTexts } from 'testing/phoneMemory';
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { copySensitiveText } from '@/platform/clipboard';
import { choosePhoto } from '@/platform/photoPicker';
import { shareFile } from '@/platform/shareSheet';
import { WebPage } from '@/platform/WebPage';
import { createStore } from '@/store/createStore';
import { authenticate } from '@/store/thunks/authenticate';
import { deleteTokenAndLogout, lock } from '@/store/thunks/session';
import { Application } from './Application';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('expo-sharing', () => ({ shareAsync: async () => {} }));

setupPracticeBank();
const { password } = passwordGrant('ada');

test('a sign-out deletes copied text and files, and removing a member from the device deletes all their data', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await render(<Application />, { wrapper: LogoOverlay });
  const opened = await createStore();
  if (!opened) {
    throw new Error('The store could not be opened.');
  }
  const { store } = opened;
  expect(await screen.findByText('Powered by Velto')).toBeOnTheScreen();
  const before = getStoredTexts();

  const leaveTraces = async () => {
    await act(() => store.dispatch(authenticate({ login: 'ada', password })));
    await copySensitiveText('4000 1234 1234 4417');
    await choosePhoto({});
    await shareFile({ url: 'data:application/pdf;base64,AA==', filename: 'statement' });
    await (await render(<WebPage source={{ uri: 'https://partner.example' }} />)).unmount();
    expect(getStoredTexts()).toMatch(/4417.*ImagePicker.*documents/);
  };
  await leaveTraces();
  await act(async () => store.dispatch(lock()));
  await waitFor(() => expect(getStoredTexts()).toBe(before));
  expect(getStoredTexts({ isUnlocked: true })).toContain('member-ada');

  await leaveTraces();
  await act(() => store.dispatch(deleteTokenAndLogout()));
  await waitFor(() =>
    expect(getStoredTexts({ isUnlocked: true })).not.toMatch(/member-ada|4417|ImagePicker|documents|partner/),
  );
});
