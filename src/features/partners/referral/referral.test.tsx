import { screen, userEvent } from '@testing-library/react-native';
import { Share } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { InstitutionRecord } from '@/library';
import { ReferAMemberScreen } from './ReferAMemberScreen';

const bank = setupPracticeBank();

afterEach(() => jest.restoreAllMocks());

const openReferral = (institution: InstitutionRecord = {}) =>
  openScreen('ReferAMember', ReferAMemberScreen, undefined, { member: 'ada', institution });
const share = () => userEvent.press(screen.getByRole('button', { name: 'Share your code' }));

test.each<[string, InstitutionRecord, message: string]>([
  [
    'contains the institution’s message and URL',
    { referral_share_message: '{referral_code}, {referral_code}!', referral_new_customer_url: 'https://join.example' },
    'ADA-RIVER, {referral_code}! https://join.example',
  ],
  ['is the referral code if the institution has no message', {}, 'ADA-RIVER'],
])('the shared referral text %s', async (_name, institution, message) => {
  const opened = jest.spyOn(Share, 'share').mockRejectedValue(new Error('No sheet'));
  await openReferral(institution);
  await screen.findByText('ADA-RIVER');
  await share();
  expect(opened.mock.calls).toEqual([[{ message }]]);
  expect(await screen.findByText('Could not share referral code')).toBeOnTheScreen();
});

test('a missing referral code is fetched again when the member shares it', async () => {
  const path = 'referral_code/';
  await bank.disturb({ path, answer: { status: 500 }, times: 2 });
  await openReferral();
  const notice = 'We cannot load your referral code. Please tap to try again.';
  await screen.findByText(notice);
  await share();
  expect(await screen.findByText('We could not get your referral code. Please try again.')).toBeOnTheScreen();
  await userEvent.press(await screen.findByText(notice));
  expect(await screen.findByText('ADA-RIVER')).toBeOnTheScreen();
});
