import { screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { fetchAccounts } from '@/store/thunks/fetches';
import { LoanPaymentScreen } from './LoanPaymentScreen';

const bank = setupPracticeBank();

test('whose cards could not be loaded is not taken for somebody without any', async () => {
  for (let times = 0; times < 2; times += 1) {
    await bank.disturb({ path: 'users/member-ada/funding', answer: { status: 500 } });
  }
  const surroundings = { member: 'ada', given: [fetchAccounts()] };
  await openScreen('LoanPayByCard', LoanPaymentScreen, { toAccount: { id: 'ada-mortgage' } }, surroundings);
  await userEvent.press(screen.getByRole('radio', { name: 'Debit card' }));
  await userEvent.press(screen.getByRole('button', { name: /^Debit card/ }));
  await userEvent.press(await screen.findByText('Your cards could not be loaded. Tap to try again.'));
  expect(await screen.findByText('Champlain Bank Debit 4406')).toBeOnTheScreen();
});
