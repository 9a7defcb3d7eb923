/*
 * Renders the navigator as a test build and takes the feature form from a rejected text to the
 * sign-in screen.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderNavigator } from 'testing/renderNavigator';
import { selectFeatures } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';

setupPracticeBank();

test('a test build starts once its feature flags are valid JSON, and ignores text after them', async () => {
  // Must be set before rendering, because useEndToEndTest reads it during the render.
  Object.assign(buildConfiguration, { IS_E2E_TEST: 'true' });
  const { store } = await renderNavigator();
  const input = screen.getByTestId('e2e-features-input');
  // Without a closing brace, parseFeatures finds no candidate to parse and throws.
  await fireEvent.changeText(input, '{"zelle": ');
  await fireEvent.press(screen.getByTestId('Submit'));
  expect(screen.getByText('Error parsing JSON')).toBeVisible();

  // Two braces too many: the cuts at the last and the third brace fail, and the cut at the second
  // one parses.
  await fireEvent.changeText(input, '{"zelle": {"limit": 5}}}\n}');
  await fireEvent.press(screen.getByTestId('Submit'));
  await waitFor(() => expect(screen.queryByTestId('e2e-features-input')).toBeNull());
  expect(selectFeatures(store.getState())).toMatchObject({ zelle: { limit: 5 } });
  expect(await screen.findByTestId('login-screen')).toBeVisible();
});
