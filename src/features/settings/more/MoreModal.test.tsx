import { screen } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { MoreModal } from './MoreModal';

setupPracticeBank();

test.each([true, false])('whether profiles can be switched is the institution’s choice: %s', async (isEnabled) => {
  const institution = { features: { mobile_login_switcher: isEnabled } };
  await openScreen('MoreModal', MoreModal, undefined, { member: 'ada', institution });
  expect(screen.queryAllByLabelText('Logged in as')).toHaveLength(isEnabled ? 1 : 0);
});
