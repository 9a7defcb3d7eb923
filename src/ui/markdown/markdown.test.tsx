/*
 * Renders Markdown inside the app and presses its links, to check which URLs reach
 * `Linking.openURL` and when the error message appears. The link tests mock `openURL`, so no other
 * app has to exist.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { renderInApp } from 'testing/renderApp';
import { VelMark } from '.';

const TROUBLE = "We're having trouble opening this link. Please try again later.";

test.each([
  ['a web page opens', 'https://example.com/terms', true],
  [
    'a web page opens if its parameters look like HTML entities',
    'https://example.com/terms?state=VT&region=2&copy=1',
    true,
  ],
  ['an email address opens', 'mailto:help@example.com', true],
  ['a phone number opens', 'tel:+15550100', true],
  ['a script shows an error', 'javascript:alert(1)', false],
  ['a local file shows an error', 'file:///etc/hosts', false],
  ['another app shows an error', 'otherbank://pay', false],
])('a link to %s', async (_name, url, isOpened) => {
  // The reset removes calls recorded for an earlier row, which would otherwise count in the exact
  // comparison below.
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  await renderInApp(<VelMark markdown={`Read [this](${url}).`} />);
  await userEvent.press(screen.getByText('this'));
  // Compares the whole list of calls: one with the unchanged URL, or none. Decoding must therefore
  // leave `&region` and `&copy` alone, although they begin like the entities for ® and ©.
  expect(open.mock.calls).toEqual(isOpened ? [[url]] : []);
  expect(screen.queryAllByText(TROUBLE)).toHaveLength(isOpened ? 0 : 1);
});

test('a link that no app on the phone supports shows an error', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No application for it'));
  await renderInApp(<VelMark markdown="Call <tel:911>" />);
  await userEvent.press(screen.getByText('tel:911'));
  // The message appears only after the rejected promise has been handled, so the test waits for
  // it.
  expect(await screen.findByText(TROUBLE)).toBeOnTheScreen();
});

test('nested Markdown styles are combined, and HTML entities are decoded', async () => {
  await renderInApp(
    <VelMark markdown="Fees &amp; limits: **[here](https://example.com)**" styles={{ link: { color: '#102030' } }} />,
  );
  expect(screen.getByText(/Fees & limits/)).toBeOnTheScreen();
  // The link is inside bold text: it keeps the bold font and the default underline, while the
  // caller's color replaces the default one.
  expect(screen.getByText('here')).toHaveStyle({
    color: '#102030',
    textDecorationLine: 'underline',
    fontFamily: 'Mulish-Bold',
  });
});
