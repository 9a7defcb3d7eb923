/*
 * Renders the help center and an institution's contact screen, presses their rows and checks the
 * texts, navigations and opened addresses that follow. A simulated bank answers the requests, and
 * a test that needs another answer disturbs it before opening the screen. The contact screen gets
 * its data directly as an institution record. All tests share one spy on Linking.openURL.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { InstitutionRecord } from '@/library';
import { HelpCenter } from './HelpCenter';
import { InstitutionContact } from './InstitutionContact';

const bank = setupPracticeBank();

const openLink = jest.spyOn(Linking, 'openURL');
// mockReset drops the recorded calls and the behaviour, so neither addresses nor a rejection from
// one test reach the next.
beforeEach(() => openLink.mockReset().mockResolvedValue());

const openHelp = (features = {}) =>
  openScreen('HelpCenter', HelpCenter, undefined, { member: 'ada', institution: { features } });

test('the help center opens each contact, and shows the answers to frequently asked questions', async () => {
  const { opened } = await openHelp({ mobile_enable_agentiq: true });
  await userEvent.press(await screen.findByText('Send us a message'));
  // For arrays, toMatchObject also compares the length, so this proves that exactly one screen was
  // opened.
  expect(opened).toMatchObject([{ name: 'Support', params: { back: 'SupportCenter' } }]);
  expect(screen.getByText('Start a live chat')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Lost or stolen cards'));
  await userEvent.press(screen.getByText('Write to us'));
  // Each call is recorded as an array of arguments. Flattened, they give the addresses in the
  // order of the two presses.
  expect(openLink.mock.calls.flat()).toEqual(['tel:+18025550119', 'mailto:help@mapleriver.example']);
  await userEvent.press(screen.getByText('Cards'));
  expect(screen.getByRole('header', { name: 'My card is lost. What now?' })).toBeOnTheScreen();
});

test('if some fields of the help center are null, the complete contacts are still shown', async () => {
  // Each entry lacks something different. The entry without a type must still appear, because it
  // has a title and an email.
  const contacts = [
    { type: 'PHONE', numbers: null },
    { type: 'MESSAGE_CENTER', title: 'Send us a message' },
    { type: null, title: 'Write to us', email: 'help@mapleriver.example' },
  ];
  const body = { support_settings: { contacts, faqs: null } };
  await bank.disturb({ path: 'support/info', answer: { status: 200, body } });
  await openHelp();
  expect(await screen.findByText('Send us a message')).toBeOnTheScreen();
  expect(screen.getByText('Write to us')).toBeOnTheScreen();
});

test('an empty help center shows no error', async () => {
  await bank.disturb({ path: 'support/info', answer: { status: 200, body: {} } });
  await openHelp();
  // Without this wait, the next check could pass simply because the request is still running.
  await waitFor(() => expect(screen.queryByText(/^Please wait/)).toBeNull());
  expect(screen.queryByText(/^Failed|^We cannot/)).toBeNull();
});

test('a help center that fails to load shows an error, and a tap retries', async () => {
  await bank.disturb({ path: 'support/info', answer: { status: 500 } });
  await openHelp();
  expect(await screen.findByText('Failed to access external application.')).toBeOnTheScreen();
  // The failed answer held no contacts, so the text expected below can only come from a new
  // request.
  await userEvent.press(await screen.findByText('We cannot load the help center. Please tap to try again.'));
  expect(await screen.findByText('Send us a message')).toBeOnTheScreen();
});

const openContact = (institution: InstitutionRecord) =>
  openScreen('UnauthenticatedInstitution', InstitutionContact, undefined, { institution });

const BASIC = { help_phone: '802', routing_number: '211370545', main_domain: 'mapleriver.example' };

test.each([
  ['the three basic rows if there are no other details', BASIC, ['Call us', 'Routing number', 'Visit us online']],
  [
    'the address if only one of its lines is set',
    { ...BASIC, address_3: 'Vermont' },
    ['Call us', 'Routing number', 'Visit us online', 'Address'],
  ],
  [
    'all rows if all details are set',
    {
      ...BASIC,
      chat_url: 'c',
      help_email: 'e',
      address_1: 'a',
      facebook: 'f',
      linkedin: 'l',
      twitter: 't',
      instagram: 'i',
    },
    [
      ...['Chat with us', 'Email us', 'Call us', 'Routing number', 'Visit us online', 'Address'],
      ...['Facebook', 'LinkedIn', 'Twitter', 'Instagram'],
    ],
  ],
])('the contact screen shows %s', async (_name, institution, titles) => {
  await openContact(institution);
  // The matches come in the order of the tree, so the comparison covers the order of the rows too.
  // A row whose title starts differently goes unnoticed until its first word is added here.
  const shown = screen.getAllByText(
    /^(Chat with|Email|Call|Routing|Visit|Address|Facebook|LinkedIn|Twitter|Instagram)/,
  );
  expect(shown.map(({ props }) => props.children)).toEqual(titles);
});

test('the institution’s website opens inside the application, and a failed call shows an error', async () => {
  // This rejection affects only the phone call. The website is opened by navigation, which doesn't
  // use Linking.
  openLink.mockRejectedValue(new Error('There is no dialler.'));
  const { opened } = await openContact(BASIC);
  await userEvent.press(screen.getByText('Visit us online'));
  expect(opened).toMatchObject([
    { name: 'Webview', params: { title: 'Visit us online', uriParams: { uri: 'https://www.mapleriver.example' } } },
  ]);
  await userEvent.press(screen.getByText('Call us'));
  expect(await screen.findByText('Failed to access external application.')).toBeOnTheScreen();
});
