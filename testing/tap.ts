import { fireEvent, userEvent } from '@testing-library/react-native';

type Button = Parameters<typeof userEvent.press>[0];

/** Presses a button like a finger, so that parent views can capture the touch. */
export async function tap(button: Button | undefined): Promise<void> {
  if (!button) {
    throw new Error('There is nothing to tap.');
  }
  for (let view: Button | null = button; view; view = view.parent) {
    const isAsked = view.props.onStartShouldSetResponderCapture !== undefined;
    if (isAsked && (await fireEvent(view, 'startShouldSetResponderCapture', { target: null }))) {
      return;
    }
  }
  await userEvent.press(button);
}
