/*
 * Lets a child throw while it renders, then removes the cause and retries from the fallback.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import { ErrorBoundary } from './ErrorBoundary';

/**
 * Kept outside the component, because a component that throws on its first render keeps no state.
 */
let isFaulty = true;

function Screen() {
  if (isFaulty) {
    throw new Error('can not be drawn');
  }
  return <TextComponent>Your accounts</TextComponent>;
}

test('after a rendering error, the fallback is shown, and its retry button renders the screen again', async () => {
  // React also logs caught rendering errors to the console, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation();
  await render(
    <ErrorBoundary fallback={(retry) => <Button label="Try again" onPress={retry} />}>
      <Screen />
    </ErrorBoundary>,
  );
  // Has to change before the press, because retrying renders `Screen` again and it would throw
  // once more.
  isFaulty = false;
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Your accounts')).toBeVisible();
});
