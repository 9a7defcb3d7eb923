import { screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { renderInApp } from 'testing/renderApp';
import { VelMark } from '.';

const TROUBLE = "We're having trouble opening this link. Please try again later.";

test.each([
  ['a page', 'https://example.com/terms', true],
  ['a page whose address has words like entities', 'https://example.com/terms?state=VT&region=2&copy=1', true],
  ['a letter', 'mailto:help@example.com', true],
  ['a telephone number', 'tel:+15550100', true],
  ['a script', 'javascript:alert(1)', false],
  ['a file', 'file:///etc/hosts', false],
  ['another application', 'otherbank://pay', false],
])('a link to %s', async (_name, url, isOpened) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  await renderInApp(<VelMark markdown={`Read [this](${url}).`} />);
  await userEvent.press(screen.getByText('this'));
  expect(open.mock.calls).toEqual(isOpened ? [[url]] : []);
  expect(screen.queryAllByText(TROUBLE)).toHaveLength(isOpened ? 0 : 1);
});

test('a link that no application opens is told', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No application for it'));
  await renderInApp(<VelMark markdown="Call <tel:911>" />);
  await userEvent.press(screen.getByText('tel:911'));
  expect(await screen.findByText(TROUBLE)).toBeOnTheScreen();
});

test('the looks of a text add up, and entities become characters', async () => {
  await renderInApp(
    <VelMark markdown="Fees &amp; limits: **[here](https://example.com)**" styles={{ link: { color: '#102030' } }} />,
  );
  expect(screen.getByText(/Fees & limits/)).toBeOnTheScreen();
  expect(screen.getByText('here')).toHaveStyle({
    color: '#102030',
    textDecorationLine: 'underline',
    fontFamily: 'Mulish-Bold',
  });
});
