/*
 * Runs the two ways to enrol against a practice bank: the app's own form and the institution's web
 * page. The form tests type into the real screen, then compare what is displayed with the requests
 * that the bank has received. Some of them first call `bank.disturb`, which changes how the bank
 * treats a request to a path, so it has to come before the button press that sends the request.
 * The web page tests load no page, but call the web view's props as the platform would.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Linking, View } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { EnrollScreen } from './EnrollScreen';
import { EnrollWebview } from './EnrollWebview';

const bank = setupPracticeBank();

const type = (label: string, text: string) => userEvent.type(screen.getByLabelText(label), text);
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

/**
 * Fills in the fields that every form test needs. The confirmation address ends with a space, as
 * some keyboards append one, and must still match the address above it.
 */
async function fillIn(tin: string, dob: string) {
  await type('Social Security or Tax Id Number', tin);
  await type('Date of Birth', dob);
  await type('Username', 'Omar');
  await type('Email Address', 'omar@mapleriver.example');
  await type('Confirm Email Address', 'omar@mapleriver.example ');
  await type('Create a Password', 'river-birch-84');
}

test('a new member can correct a rejected enrolment, and then signs in with a code', async () => {
  const { store } = await openScreen('Enroll', EnrollScreen);
  // This number differs from the accepted one only in its last digit, and the bank rejects it.
  await fillIn('987654320', '12311984');
  await press('Enroll Now');
  expect(await screen.findByText(/We found nobody with this number/)).toBeOnTheScreen();

  // The other fields keep their values after a rejection, so only the number is typed again.
  await userEvent.clear(screen.getByLabelText('Social Security or Tax Id Number'));
  await type('Social Security or Tax Id Number', '987654321');
  await press('Enroll Now');
  expect(await screen.findByText('Finalize Your Account')).toBeOnTheScreen();
  // The bank has answered the automatic sign-in with a challenge. `LoginNewUser` uses the
  // description of that challenge as the label of the code field.
  expect(await screen.findByText('Enter the code from: Text message to (•••) •••-0119')).toBeOnTheScreen();
  expect(screen.getByText(/log in to get started/)).toBeVisible();
  await type('Two-factor authentication challenge', '662607');
  await press('Login');
  await waitFor(() => expect(store.getState().session.user).toMatchObject({ username: 'omar' }));
  // The toast from the enrolment has to disappear after the sign-in, because `LoginNewUser` closes
  // it by its id.
  await waitFor(() => expect(screen.queryByText(/log in to get started/)).toBeNull());

  // The first request is the rejected one, so it is skipped here.
  const [, enrollment] = await bank.requests('enroll');
  // `toEqual` also fails on additional fields. The date typed as 12311984 arrives as 1984-12-31,
  // and the confirmation address arrives without its space.
  expect(enrollment?.body).toEqual({
    user_category: 'personal',
    tin: '987654321',
    dob: '1984-12-31',
    username: 'Omar',
    email: 'omar@mapleriver.example',
    email_confirm: 'omar@mapleriver.example',
    password: 'river-birch-84',
    accepted_terms_of_service: true,
  });
});

test('the primary account number is sent as typed, including its dash', async () => {
  // The field for the account number only appears if the institution asks for it.
  await openScreen('Enroll', EnrollScreen, undefined, { institution: { prompt_account_number: true } });
  await fillIn('987654321', '12311984');
  await type('Primary Account Number', '12345-01');
  await press('Enroll Now');
  expect(await screen.findByText(/unable to verify the ownership/)).toBeOnTheScreen();
  expect(await bank.requests('enroll')).toMatchObject([{ body: { primary_account_number: '12345-01' } }]);
});

// In the first attempt, the enrolment's response is cut off, and the sign-in that should settle
// its outcome is refused too, so the error is shown. The second attempt has the same username.
// `useEnrollContainer` therefore signs in again after the failure, and the challenge proves that
// the account exists.
test('after a lost response to a successful enrolment, the next attempt continues with the sign-in', async () => {
  await openScreen('Enroll', EnrollScreen);
  await fillIn('987654321', '12311984');
  await bank.disturb({ path: 'enroll', connection: 'cut' });
  await bank.disturb({ path: 'tokens/', connection: 'refused' });
  await press('Enroll Now');
  expect(await screen.findByText('An error has occurred, try again later')).toBeOnTheScreen();
  await press('Enroll Now');
  expect(await screen.findByText('Enter the code from: Text message to (•••) •••-0119')).toBeOnTheScreen();
});

test('a new member who leaves the screen during the enrolment request is not signed in', async () => {
  await openScreen('Enroll', EnrollScreen, undefined, { below: ['Login'], screens: { Login } });
  await fillIn('987654321', '12311984');
  // The request is held until `goOn`, so the member has left the screen before the failure
  // arrives. `findOut` then sees that the screen isn't focused and rethrows the failure instead of
  // signing in.
  await bank.disturb({ path: 'enroll', isHeld: true, connection: 'cut' });
  await press('Enroll Now');
  await act(async () => navigation.goBack());
  await bank.goOn();
  // Gives an unwanted sign-in a second to reach the bank. Without this wait, the empty list would
  // prove nothing.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(await bank.requests('tokens/')).toEqual([]);
});

test('the code field appears even if the response doesn’t describe where the code was sent', async () => {
  await openScreen('Enroll', EnrollScreen);
  await fillIn('987654321', '12311984');
  // The body has an id but no message. The description must still not be empty, because
  // `LoginNewUser` hides the code field while its `challenge` is an empty string.
  await bank.disturb({ path: 'tokens/', answer: { status: 401, body: { id: 'two_factor_authentication_required' } } });
  await press('Enroll Now');
  expect(await screen.findByText('A verification code was just sent to your device.')).toBeOnTheScreen();
  expect(screen.getByLabelText('Two-factor authentication challenge')).toBeVisible();
});

/**
 * A bare screen to put below the tested one. An earlier test can use it too, because test bodies
 * run after the whole module has been evaluated.
 */
const Login = () => <View testID="login" />;
const PAGE = 'https://mapleriver.example/enroll';

test('a redirect to the dashboard closes the enrolment page and shows a success toast', async () => {
  await openScreen('EnrollWebview', EnrollWebview, { url: PAGE }, { below: ['Feed', 'Login'], screens: { Login } });
  const { onShouldStartLoadWithRequest: ask } = screen.getByTestId('enroll-webview').props;
  expect(ask({ url: `${PAGE}/step2` })).toBe(true);
  // In the top frame, this URL would close the screen, as it is on the same host but outside
  // `/enroll`. Requests from iframes aren't classified.
  expect(ask({ url: 'https://mapleriver.example/captcha', isTopFrame: false })).toBe(true);
  expect(ask({ url: 'https://mapleriver.example/dashboard' })).toBe(false);
  // The second request during the redirect is blocked as well, but must not close another screen.
  // Otherwise `Login` would be closed too, and `Feed` would appear.
  expect(ask({ url: 'https://mapleriver.example/dashboard/' })).toBe(false);
  expect(await screen.findByText(/You are enrolled!/)).toBeOnTheScreen();
  expect(screen.queryByTestId('enroll-webview')).toBeNull();
  expect(screen.getByTestId('login')).toBeOnTheScreen();
});

test('a link to a new window opens in the browser, and the enrolment page stays open', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openScreen('EnrollWebview', EnrollWebview, { url: PAGE }, { below: ['Login'], screens: { Login } });
  const page = screen.getByTestId('enroll-webview');
  const terms = 'https://mapleriver.example/terms';
  await fireEvent(page, 'openWindow', { nativeEvent: { targetUrl: terms } });
  expect(open.mock.calls).toEqual([[terms]]);
  // A request within the enrolment is still allowed, which shows that the new window hasn't put
  // the page into its closing state.
  expect(page.props.onShouldStartLoadWithRequest({ url: `${PAGE}/step2` })).toBe(true);
});

test('the header’s back button opens the previous web page, even if Android sent no `onLoadEnd` for the current page', async () => {
  await openScreen('EnrollWebview', EnrollWebview, { url: PAGE }, { below: ['Login'], screens: { Login } });
  const { handle, onLoadStart, onLoadProgress, onNavigationStateChange } = screen.getByTestId('enroll-webview').props;
  // `onLoadStart` marks the page as loading, and the back button does nothing during loading. As
  // `onLoadEnd` is never called here, a progress of 1 has to end the loading.
  await act(async () => {
    onLoadStart();
    onNavigationStateChange({ url: `${PAGE}/step2`, canGoBack: true });
    onLoadProgress({ nativeEvent: { progress: 1 } });
  });
  // The header is set only once, but its handler reads the page's state from a ref on each press,
  // so it knows the `canGoBack` reported above.
  const { headerLeft } = navigation.getCurrentOptions() as { headerLeft(): ReactElement<{ onPress(): void }> };
  await act(async () => headerLeft().props.onPress());
  expect(handle.goBack).toHaveBeenCalledTimes(1);
});
