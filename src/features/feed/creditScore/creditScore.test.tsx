/*
 * Runs the credit score widget against a practice bank, and the theme script against a fake page.
 * The widget tests cover links, retrying after errors and the feature flag. Navigation events are
 * fired by hand on the web view, and `opened` collects the screens that the widget navigates to.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { createThemeScript } from './themeScript';
import { Widget } from './Widget';

const bank = setupPracticeBank();
const PATH = 'signed_urls/savvymoney_mobile_widget/savvymoney';

/**
 * `isOn` is `unknown` so that a test can pass a flag value that isn't a boolean.
 */
const openWidget = (isOn: unknown = true) =>
  openScreen('Feed', () => <Widget />, undefined, {
    member: 'ada',
    institution: { features: { mobile_credit_monitor: isOn } },
  });

test('a link in the credit score widget opens one new screen, and links to other apps are ignored', async () => {
  const { opened } = await openWidget();
  const page = await screen.findByTestId('feed-credit-score');
  // A new window would open in the browser, where the member isn't signed in to the partner's site.
  expect(page.props.onOpenWindow).toBeUndefined();
  const go = (url: string, canGoBack: boolean) => fireEvent(page, 'navigationStateChange', { url, canGoBack });
  const link = 'https://credit.example/report';
  for (const url of [link, link, 'other-app://open']) {
    await go(url, true);
  }
  // Without a page to go back to, the widget is on its first page and the hook forgets the last
  // URL. The link then opens again, which makes two reports in total.
  await go('https://credit.example/', false);
  await go(link, true);
  const report = { name: 'Webview', params: { uriParams: { uri: link }, title: 'Credit score' } };
  expect(opened).toMatchObject([report, report]);
});

test('a credit score that failed to load can be retried', async () => {
  // The first failure brings up the error card and the second one the toast after a retry. The
  // third request succeeds.
  await bank.disturb({ path: PATH, answer: { status: 500 }, times: 2 });
  await openWidget();
  await userEvent.press(await screen.findByText('Try again'));
  expect(await screen.findByText('We could not load your credit report. Please try again later.')).toBeOnTheScreen();
  await userEvent.press(screen.getByText('Try again'));
  expect(await screen.findByTestId('feed-credit-score')).toBeOnTheScreen();
  expect(screen.queryByText('Try again')).toBeNull();
});

test('the credit score isn’t requested if its feature flag is "soon" instead of true', async () => {
  await openWidget('soon');
  await waitFor(async () => expect(await bank.requests(PATH)).toEqual([]));
});

test('special characters in the custom CSS can’t end the string in the theme script', () => {
  const style = { textContent: '' };
  const page = { createElement: () => style, head: { append: () => {} }, querySelector: () => null };
  // Contains characters that could end or break a string in a script: both kinds of quotes, a
  // backslash, a line break, a backtick, `${1}` and the line separator U+2028.
  const css = `.a::after { content: "\\201C"; } \n'); alert("${'`'}$\{1}\u2028`;
  // `createElement` returns the `style` object above, so the CSS can be read back exactly as the
  // script assigned it.
  new Function('document', createThemeScript(css))(page);
  expect(style.textContent).toMatch(/^:root \{ --theme-primary: .+; \} /);
  expect(style.textContent.endsWith(css)).toBe(true);
});
