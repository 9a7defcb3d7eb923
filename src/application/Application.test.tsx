import 'testing/imageLoader';
import { render, screen } from '@testing-library/react-native';
import { forgetPhoneMemory } from 'testing/phoneMemory';
import { setupPracticeBank } from 'testing/practiceBank';
import { LogoCover } from '@/features/start/loading/LogoCover';
import { Application } from './Application';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

setupPracticeBank();
beforeEach(() => {
  forgetPhoneMemory();
  jest.spyOn(console, 'log').mockImplementation();
});

test('the whole application starts on a phone', async () => {
  await render(<Application />, { wrapper: LogoCover });
  expect(await screen.findByText('Powered by Velto')).toBeOnTheScreen();
  expect(await screen.findByRole('heading', { name: 'Welcome!' })).toBeVisible();
});
