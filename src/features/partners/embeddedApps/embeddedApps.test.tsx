/*
 * Tests the way from opening an embedded app to its web page against a practice bank that records
 * requests and can be told to refuse or hold them. Most cases render a screen, press its buttons
 * and then compare the recorded navigation, the error reports or the bank's requests. The request
 * format and the access token hook are tested without a screen.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useInstitutionHelpers } from '@/library';
import { crashReporting } from '@/platform/crashReporting';
import { actions as sessionActions } from '@/store/slices/session';
import { sendSigned } from '@/store/thunks/sendSigned';
import { Button } from '@/ui/buttons/Button';
import { AppAuthorizeComponent } from './AppAuthorizeComponent';
import { AppAuthorizeWrapper } from './AppAuthorizeWrapper';
import { createAppRequest } from './createAppRequest';
import { useAuthorizeVafApp } from './useAuthorizeVafApp';

const bank = setupPracticeBank();

// Some tests replace `reportError` and `Linking.openURL`, which must work normally again in the
// next test.
afterEach(() => jest.restoreAllMocks());

/**
 * One scope has an empty description, to check that it gets no line in the permission dialog.
 */
const APP = { uuid: '1', client_id: 'garden-ledger', name: 'Garden Ledger', scopes: { a: 'See accounts', b: '' } };

/**
 * The button only writes the app to the store. The wrapper next to it has to notice that and open
 * the app.
 */
function Home() {
  const { updateAuthenticatingInstitutionApp } = useInstitutionHelpers();
  return (
    <>
      <Button label="Open" onPress={() => updateAuthenticatingInstitutionApp(APP)} />
      <AppAuthorizeWrapper />
    </>
  );
}

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const openHome = () => openScreen('Feed', Home, undefined, { member: 'ada' });
/**
 * Returns the requests made so far, so callers that expect a later one have to poll it with
 * `waitFor`.
 */
const askedFor = async (path: RegExp) => (await bank.requests()).filter((request) => path.test(request.path));

test('an embedded app asks for permission once, and opens directly the next time', async () => {
  const { opened } = await openHome();
  await press('Open');
  expect(await screen.findByText('Grant "Garden Ledger" permission to access your banking data?')).toBeOnTheScreen();
  // "See accounts" gets a line, and the scope with the empty description gets none.
  expect(screen.getAllByText(/^- /)).toHaveLength(1);
  // Set up after the dialog has appeared, because the lookup of an existing grant uses the same
  // path and would receive this answer instead.
  await bank.disturb({ path: 'apps/authorize', answer: { status: 422, body: { message: 'Not today.' } } });
  await press('Proceed');
  expect(await screen.findByText('Not today.')).toBeOnTheScreen();
  await press('Proceed');
  const uriParams = { method: 'POST', body: expect.stringMatching(/^code=[\w-]+&signed_request=[\w-]+$/) };
  await waitFor(() => expect(opened).toMatchObject([{ name: 'Webview', params: { title: APP.name, uriParams } }]));
  // The app must have left the store before the next press. Setting the same app again would keep
  // the mounted component, which looks for a grant only when it mounts.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Close' })).toBeNull());
  await press('Open');
  await waitFor(() => expect(opened).toHaveLength(2));
  // The lookup has its challenge in the query, whereas the POST request has it in the body.
  const challenges = (await askedFor(/^apps\/authorize/)).map(
    ({ path, body }) => /code_challenge=([^&]+)/.exec(path)?.[1] ?? Object(body).code_challenge,
  );
  // Two lookups, one refused grant and one successful grant make four requests, and none may reuse
  // a challenge.
  expect(new Set(challenges).size).toBe(4);
});

test('an embedded app asks for the member’s permission even if it has no scopes', async () => {
  // `JSON.parse` returns `any`, which lets the null scopes past the type check.
  const app = JSON.parse(JSON.stringify({ ...APP, scopes: null }));
  await openScreen('Feed', () => <AppAuthorizeComponent app={app} onDismiss={() => {}} />, undefined, {
    member: 'ada',
  });
  expect(await screen.findByRole('button', { name: 'Proceed' })).toBeOnTheScreen();
});

// Both apps use the device browser. The first URL passes the web address check and fails in
// `openURL`; the second is stopped by the check itself.
test.each([
  ['a browser that can’t be opened', 'https://garden.example/', 'No browser'],
  ['a URL that would open another app', 'garden-ledger://open', 'The URL of the embedded app is not a web URL.'],
])('%s is reported as an error', async (_name, url, reason) => {
  await bank.disturb({ path: 'signed_urls/apps/urls/garden-ledger', answer: { status: 200, body: { url } } });
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No browser'));
  const onDismiss = jest.fn();
  const app = { ...APP, has_own_layout: true, use_device_browser: true };
  await openScreen('Feed', () => <AppAuthorizeComponent app={app} onDismiss={onDismiss} />, undefined, {
    member: 'ada',
  });
  await press('Proceed');
  // The dialog has to close after a failed launch too, and only once.
  await waitFor(() => expect(onDismiss).toHaveBeenCalledTimes(1));
  const extra = { logger: 'VAF', vaf_client_id: APP.client_id, vaf_authorize_error_context: `Error: ${reason}` };
  // The outer array has one entry, so a second report would fail the test.
  expect(report.mock.calls).toMatchObject([[{ message: 'VAF_authorize' }, { extra }]]);
});

test('an embedded app doesn’t open if its URL arrives after the sign-out', async () => {
  const { opened, store } = await openHome();
  await bank.disturb({ path: 'signed_urls/apps/urls/garden-ledger', isHeld: true });
  await press('Open');
  await press('Proceed');
  // Waits until the bank has received the request, so that the sign-out falls between the request
  // and its answer.
  await waitFor(async () => expect(await askedFor(/^signed_urls/)).toHaveLength(1));
  store.dispatch(sessionActions.clearAccessToken());
  await waitFor(() => expect(store.getState().institution.authenticatingApp).toBeNull());
  await bank.goOn();
  // Nothing signals that a navigation didn't happen, so the late answer gets some time to cause
  // one.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(opened).toEqual([]);
});

/**
 * The URL has an old code and the signed request has a space. This shows that a GET request
 * replaces the code and writes the space as `+`, while a POST request leaves the URL alone and
 * writes `%20` in the body.
 */
const SIGNED = { url: 'https://app.example/?code=old&x=1', signed_request: 'a b' };
const FORM = { method: 'POST', headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' } };

test.each<[string, layout: object, signed: { url: string; signed_request?: string }, request: object]>([
  [
    'in the URL',
    { has_own_layout: true },
    SIGNED,
    { method: 'GET', uri: 'https://app.example/?code=new&x=1&signed_request=a+b' },
  ],
  [
    'in the URL, without a signed request',
    { is_velto_function: true },
    { url: 'https://app.example/' },
    { method: 'GET', uri: 'https://app.example/?code=new' },
  ],
  ['in a POST body', {}, SIGNED, { ...FORM, uri: SIGNED.url, body: 'code=new&signed_request=a%20b' }],
])('an embedded app receives the authorization code %s', (_name, layout, signed, request) => {
  expect(createAppRequest({ ...APP, ...layout }, signed, 'new')).toEqual(request);
});

test('useAuthorizeVafApp returns an access token if the member has granted access, and rejects otherwise', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useAuthorizeVafApp, store);
  const send = () => result.current.send(APP.client_id);
  await expect(send()).rejects.toThrow();
  // A SHA-256 hash has 32 bytes, which are 43 characters in base64url without padding. Any text of
  // that length will do, as this code is never exchanged.
  const challenge = { client_id: APP.client_id, code_challenge: 'x'.repeat(43), code_challenge_method: 'S256' };
  await act(async () =>
    store.dispatch(sendSigned({ url: 'apps/authorize', options: { method: 'POST', payload: challenge } })),
  );
  // The hook looks up the grant again with a challenge of its own, and exchanges the code from
  // that lookup.
  expect(await send()).toEqual({ token: expect.any(String), code: expect.any(String) });
});
