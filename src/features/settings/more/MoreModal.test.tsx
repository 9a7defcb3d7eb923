/*
 * Exercises the More menu through its rendered screen, with a practice bank answering the
 * requests. The tests vary the institution's configuration, the member's record and the bank's
 * answers, then check which entries appear and what a press leads to. Results are observed in
 * three places: the text on the screen, the list of opened screens, and spies on `Linking` and the
 * analytics. Several tests press an entry twice to prove that a failed request leaves it usable.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { type InstitutionRecord, type MoreItem, readUser, userActions } from '@/library';
import { analytics } from '@/platform/analytics';
import { MoreModal } from './MoreModal';

const bank = setupPracticeBank();

// The spies replace methods on shared objects, so without this a mocked `openURL` would leak into
// the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Opens the menu with a single section. `institution` is spread last, so a test can add features
 * or replace the navigation altogether. The empty `Legal` screen gives tests a place to navigate
 * to.
 */
const openMenu = (items: MoreItem[], institution: InstitutionRecord = {}, section_name = 'Money') =>
  openScreen('MoreModal', MoreModal, undefined, {
    member: 'ada',
    screens: { Legal: () => null },
    institution: {
      mobile_navigation: { more_modal: [{ section_name, icon_name: 'bank', section_contents: items }] },
      ...institution,
    },
  });

/**
 * `findByRole` waits for the entry to appear, so callers needn't wait for the menu to render.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test.each([true, false])(
  'the More menu shows the profile switcher instead of a greeting if its feature is enabled: %s',
  async (isEnabled) => {
    await openMenu([], { features: { mobile_login_switcher: isEnabled } });
    // Each case checks both variants, which proves that switcher and greeting exclude each other.
    expect(screen.queryAllByLabelText('Logged in as')).toHaveLength(isEnabled ? 1 : 0);
    expect(screen.queryAllByText('Hi, Ada')).toHaveLength(isEnabled ? 0 : 1);
  },
);

test.each<[string, Omit<MoreItem, 'display_name'>, isShown: boolean]>([
  ['without a type is hidden', { is_dacop: false }, false],
  ['with one enabled feature is shown', { stack_screen_name: 'Cards', feature_flags: ['wires', 'cards'] }, true],
  ['without an enabled feature is hidden', { stack_screen_name: 'Cards', feature_flags: ['wires'] }, false],
  ['for an embedded app that the institution lacks is hidden', { vaf_app_client_id: 'nobody' }, false],
])('a menu entry %s', async (_name, item, isShown) => {
  // Only `cards` is enabled. The flags `['wires', 'cards']` pass because one match is enough,
  // whereas `['wires']` alone fails. The entry for `nobody` has a valid type but is dropped by the
  // comparison with the institution's apps.
  await openMenu([{ display_name: 'Entry', ...item }], { features: { cards: true } });
  expect(screen.queryAllByText('Entry')).toHaveLength(isShown ? 1 : 0);
});

test('a menu section is hidden if the member can use none of its entries', async () => {
  await openMenu([
    { display_name: 'Wires', stack_screen_name: 'WireSource', feature_flags: ['wires'] },
    { display_name: 'Budget', vaf_app_client_id: 'nobody' },
  ]);
  // One entry fails on its feature flag and the other on its missing app. With no entries left,
  // the heading must disappear too.
  expect(screen.queryByText('Money')).toBeNull();
});

const SIGNED = 'signed_urls/apps/urls/garden-ledger';

test('a menu entry with a signed URL can be pressed again after an error response', async () => {
  const { opened } = await openMenu([{ display_name: 'Budget', browser_url: SIGNED }]);
  await bank.disturb({ path: SIGNED, answer: { status: 500 } });
  await press('Budget');
  // Waiting for the request first matters: the button is also enabled before loading starts, so
  // the next check could otherwise pass too early.
  await waitFor(async () => expect(await bank.requests(SIGNED)).toHaveLength(1));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Budget' })).toBeEnabled());
  expect(opened).toEqual([]);
  await press('Budget');
  // The second press gets a regular answer, as the disturbance covers only one request.
  await waitFor(() => expect(opened).toMatchObject([{ name: 'Webview', params: { title: 'Budget' } }]));
});

test('a signed URL doesn’t open if the member has left the menu in the meantime', async () => {
  const item = { display_name: 'Budget', browser_url: SIGNED, use_device_browser: true };
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openMenu([item]);
  // Holds the answer back, so that the member can leave the menu between the request and its
  // reply.
  await bank.disturb({ path: SIGNED, isHeld: true });
  await press('Budget');
  await act(async () => navigation.navigate('Legal'));
  await bank.goOn();
  // An event that must not happen can't be awaited, so the test gives a late `openURL` 800 ms to
  // show up.
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  // Proves that the URL really was requested; otherwise the next check would also pass if the
  // press had done nothing.
  expect(await bank.requests(SIGNED)).toHaveLength(1);
  expect(open).not.toHaveBeenCalled();
});

test('if account opening fails, an error appears and the menu entry can be pressed again', async () => {
  const { opened } = await openMenu([{ display_name: 'Open an account', is_dacop: true }]);
  await bank.disturb({ path: 'signed_urls/account_opening/', answer: { status: 500 } });
  await press('Open an account');
  // The toast has to be visible before the second press, which shows that the first attempt has
  // ended.
  expect(await screen.findByText('An error occurred opening your application')).toBeOnTheScreen();
  await press('Open an account');
  await waitFor(() => expect(opened).toMatchObject([{ name: 'DacopWebview' }]));
});

test('a menu entry can open the device’s browser, and an entry under "Services" is logged by name', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const log = jest.spyOn(analytics, 'logEvent');
  const item = { display_name: 'Our shop', browser_url: 'https://shop.example/', use_device_browser: true };
  await openMenu([item], {}, 'Services');
  await press('Our shop');
  // Compares the complete list of calls, so opening the page twice would fail as well.
  expect(open.mock.calls).toEqual([['https://shop.example/']]);
  // Looks for one matching call among possibly several, since other events may be logged while the
  // menu is open.
  expect(log.mock.calls).toContainEqual(['tap_service', { description: 'Our shop' }]);
});

test('a menu entry with a phone number starts a call', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  // The entry doesn't set `use_device_browser`: a `tel:` address isn't a web URL, which alone is
  // enough to send it to `Linking`.
  await openMenu([{ display_name: 'Call us', browser_url: 'tel:+18025550114' }]);
  await press('Call us');
  expect(open).toHaveBeenLastCalledWith('tel:+18025550114');
});

/**
 * Has no `business_permissions`, so on its own it describes an administrator who can manage users
 * but not approve payments.
 */
const BUSINESS = { id: 'member-vera', org_uuid: 'org', org_role: 'Admin' };
const MAY_APPROVE = { model_str: '*', operation: '*', uuid: '*' } as const;

test.each<[string, user: object, entries: string[]]>([
  ['no entries for a personal member, whose `role` has another meaning', { id: 'member-ada', role: 'Admin' }, []],
  [
    'approvals and users for an administrator who may approve payments',
    { ...BUSINESS, business_permissions: [MAY_APPROVE] },
    ['approve', 'manage'],
  ],
  [
    'approvals and users for an administrator whose record has `organization_uuid` and `role`',
    {
      id: 'member-vera',
      org_uuid: null,
      organization_uuid: 'org',
      org_role: null,
      role: 'Admin',
      business_permissions: [MAY_APPROVE],
    },
    ['approve', 'manage'],
  ],
  ['only users for an administrator who may not approve payments', BUSINESS, ['manage']],
  ['no entries for a viewer', { ...BUSINESS, org_role: 'Viewer' }, []],
])('business entries in the More menu: %s', async (_name, user, entries) => {
  // The section is configured with `include_login_and_security: false` and still appears, because
  // the presence of the key decides and not its value.
  await openScreen('MoreModal', MoreModal, undefined, {
    member: 'ada',
    institution: {
      features: { ach_dual_approvals: true, business_banking: true },
      mobile_navigation: {
        more_modal: [{ section_name: 'Security', icon_name: 'lock', include_login_and_security: false }],
      },
    },
    given: [userActions.upsert(readUser(user))],
  });
  // This entry is shown to all members, so finding it proves that the section has rendered and
  // that the missing entries are really hidden.
  expect(screen.getByText('Forget this device')).toBeOnTheScreen();
  expect(screen.queryAllByText('Dual approvals')).toHaveLength(entries.includes('approve') ? 1 : 0);
  expect(screen.queryAllByText('Manage users')).toHaveLength(entries.includes('manage') ? 1 : 0);
});

test.each<[string, answer: { status: number; body: object }, message: string]>([
  [
    'the business isn’t enrolled',
    { status: 403, body: { id: 'positive_pay_user_not_enrolled', message: 'No.' } },
    'It looks like Positive Pay is not enabled. Please contact support if you would like to turn this service on for yourself or your organization.',
  ],
  [
    'the request fails',
    { status: 500, body: { id: 'down', message: 'Bob (bob@x.example) exists.' } },
    'Unable to connect to Positive Pay.',
  ],
  [
    'the response contains no page',
    { status: 200, body: { positive_pay_form: null } },
    "We're having trouble completing your request. Please try again later.",
  ],
])('Positive Pay shows an error if %s, and opens on the next attempt', async (_name, answer, message) => {
  // Both flags are set because the entry requires the general and the mobile one.
  const { opened } = await openScreen('MoreModal', MoreModal, undefined, {
    member: 'carl',
    institution: {
      features: { positive_pay: true, mobile_positive_pay: true },
      mobile_navigation: {
        more_modal: [{ section_name: 'Security', icon_name: 'lock', include_login_and_security: true }],
      },
    },
  });
  // Each case fails differently: a known error id, an unknown error, and a successful status
  // without a page. The expected texts are fixed ones and don't contain the `message` of the
  // answer.
  await bank.disturb({ path: 'positive_pay', answer });
  await press('Positive Pay');
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await press('Positive Pay');
  // The dash in this text takes three bytes in UTF-8 (E2 80 93). Decoded byte by byte it would
  // become three characters and the pattern wouldn't match. The entity `&#38;` must arrive
  // unchanged, as the HTML is passed on as it is.
  const uriParams = { html: expect.stringMatching(/No check of Birch &#38; Sons waits for you – well done/) };
  await waitFor(() =>
    expect(opened).toMatchObject([{ name: 'Webview', params: { title: 'Positive Pay', uriParams } }]),
  );
});
