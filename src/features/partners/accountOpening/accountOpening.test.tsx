import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { Button } from '@/ui/buttons/Button';
import { DacopWebview } from './DacopWebview';
import { useDacopService } from './useDacopService';

const bank = setupPracticeBank();

afterEach(() => jest.clearAllMocks());

const URL = 'https://open.example/start?direct=true&token=T';

async function openPage() {
  const { opened } = await openScreen('DacopWebview', DacopWebview, { url: URL });
  return { opened, page: screen.getByTestId('account-opening').props };
}

const GO = { task: 'MOBILE_NAVIGATE', route: 'Statements' };
const HERE = 'https://open.example/done';

test.each<[string, data: unknown, url: string, opened: object[]]>([
  ['names a screen', GO, HERE, [{ name: 'Statements' }]],
  ['leads home', { ...GO, route: 'Feed' }, HERE, [{ name: 'BottomTabNavigator', params: { screen: 'FeedTab' } }]],
  ['wants another page in its place', { ...GO, route: 'DacopWebview' }, HERE, []],
  ['comes from another site', GO, 'https://other.example/', []],
  ['comes from nowhere', GO, 'about:blank', []],
  ['names no screen', { task: 'MOBILE_NAVIGATE' }, HERE, []],
  ['names a record', { ...GO, route: { name: 'Statements' } }, HERE, []],
  ['has another task', { ...GO, task: 'PAY' }, HERE, []],
  ['is null', null, HERE, []],
])('a message that %s', async (_name, data, url, expected) => {
  const { opened, page } = await openPage();
  await act(async () => {
    page.onMessage({ nativeEvent: { data: 'no JSON', url } });
    page.onMessage({ nativeEvent: { data: JSON.stringify(data), url } });
  });
  expect(opened).toMatchObject(expected);
  expect(opened).toHaveLength(expected.length);
});

test.each<[string, load: { url: string; isTopFrame?: boolean }, isLoaded: boolean, outside: string[]]>([
  ['on the same site', { url: HERE }, true, []],
  ['on another site', { url: 'https://rates.example/' }, false, ['https://rates.example/']],
  ['on another port', { url: 'https://open.example:8443/' }, false, ['https://open.example:8443/']],
  ['of a frame inside the page', { url: 'https://video.example/', isTopFrame: false }, true, []],
  ['that calls somebody', { url: 'tel:+18025550114' }, false, ['tel:+18025550114']],
  ['of another application', { url: 'wallet://pay?to=me' }, false, []],
  ['of a file', { url: 'file:///etc/passwd' }, false, []],
])('a load %s', async (_name, load, isLoaded, outside) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { page } = await openPage();
  expect(page.onShouldStartLoadWithRequest(load)).toBe(isLoaded);
  expect(open.mock.calls.flat()).toEqual(outside);
});

function Service() {
  const { title, disabled, onNavigate } = useDacopService();
  return <Button label={title} disabled={disabled} onPress={onNavigate} />;
}

test('the way there asks for a session, and says when there is none', async () => {
  const { opened } = await openScreen('Feed', Service, undefined, {
    member: 'ada',
    institution: { digital_account_opening_url: 'https://open.example/start' },
  });
  const press = async () => userEvent.press(await screen.findByRole('button', { name: 'Open a new account' }));
  await bank.disturb({ path: 'account_opening/session/internal_user/', answer: { status: 500, body: {} } });
  await press();
  expect(await screen.findByText('An error occurred opening your application')).toBeOnTheScreen();
  expect(opened).toEqual([]);
  await press();
  const url = expect.stringMatching(/^https:\/\/open\.example\/start\?direct=true&token=[\w-]+$/);
  await waitFor(() => expect(opened).toMatchObject([{ name: 'DacopWebview', params: { url } }]));
});

test('whoever has gone on before the session came is not called away', async () => {
  const { opened } = await openScreen('Feed', Service, undefined, {
    member: 'ada',
    institution: { digital_account_opening_url: 'https://open.example/start' },
    below: ['Statements'],
  });
  await bank.disturb({ path: 'account_opening/session/internal_user/', isHeld: true });
  await userEvent.press(await screen.findByRole('button', { name: 'Open a new account' }));
  await act(async () => navigation.navigate('Statements'));
  await bank.goOn();
  await act(() => new Promise((resolve) => setTimeout(resolve, 800)));
  expect(await bank.requests('account_opening/session/internal_user/')).toHaveLength(1);
  expect(opened).toEqual([]);
});
