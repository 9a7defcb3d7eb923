/*
 * Renders a form and drives it with layout, scroll and focus events, then checks which native
 * calls result. No real layout takes place: the events supply the sizes and a mocked
 * `measureLayout` supplies the positions, so the expected offsets follow from these numbers alone.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Platform, ScrollView, TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Dropdown } from '@/ui/inputs/choices/Dropdown';
import { KAScrollView, KATextInput } from '.';

/** Native methods, which are mocked in tests. */
type Methods = Record<string, jest.Mock>;
/**
 * The mocks sit on the prototypes, so the tests see calls on instances to which they have no ref.
 */
const { focus, measureLayout } = (TextInput as unknown as { prototype: Methods }).prototype as Methods;
const { getInnerViewRef, scrollTo } = (ScrollView as unknown as { prototype: Methods }).prototype as Methods;

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

beforeEach(() => {
  jest.useFakeTimers();
  // An empty object is enough, because it is only passed on to the mocked `measureLayout`. Without
  // a content view, measuring would stop early.
  getInnerViewRef?.mockReturnValue({});
  // Reports a top of 500 synchronously, so the position is recorded before the focus handler looks
  // it up.
  measureLayout?.mockImplementation((_content, onSuccess) => onSuccess(20, 500));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  // The prototypes are shared by all tests, so calls and implementations would otherwise carry
  // over to the next one.
  for (const method of [focus, measureLayout, getInnerViewRef, scrollTo]) {
    method?.mockReset();
  }
});

async function renderForm(autoFocus = false, endsAtKeyboard = false, further?: ReactNode) {
  await render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <KAScrollView testID="form" config={{ endsAtKeyboard }}>
        <KATextInput label="Name" autoFocus={autoFocus} />
        {further}
      </KAScrollView>
    </SafeAreaProvider>,
  );
  const form = screen.getByTestId('form');
  // The container starts with heights of -1, so both events have to come before any focus.
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height: 600 } } });
  await fireEvent(form, 'contentSizeChange', 390, 2000);
  return { form, input: screen.getByLabelText('Name') };
}

const LAYOUT = { nativeEvent: { layout: { height: 46 } } };

test('focusing an input on iOS scrolls the input into view', async () => {
  const { form, input } = await renderForm();
  await fireEvent(form, 'scroll', { nativeEvent: { contentOffset: { y: 10 } } });
  await fireEvent(input, 'focus');
  // The target position is a quarter of 600, so 150, and 500 - 150 = 350. The starting offset of
  // 10 doesn't change the result, because `scrollTo` takes an absolute position.
  expect(scrollTo?.mock.calls).toEqual([[{ y: 350, animated: true }]]);
});

test('a view with `endsAtKeyboard` scrolls to the focused input again after the keyboard has opened', async () => {
  const { form, input } = await renderForm(false, true);
  await fireEvent(input, 'focus');
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height: 300 } } });
  await fireEvent(input, 'blur');
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height: 600 } } });
  // With a height of 300 the target position becomes 75, which gives 500 - 75 = 425. The last
  // layout adds no call, because the blur has cleared the focused position.
  expect(scrollTo?.mock.calls.map(([{ y }]) => y)).toEqual([350, 425]);
});

test.each(['android', 'web'] as const)('on %s, focusing an input does not scroll the view', async (system) => {
  const { input } = await renderForm();
  // Replaced after rendering, which is early enough because the platform is checked on each focus.
  jest.replaceProperty(Platform, 'OS', system);
  await fireEvent(input, 'focus');
  expect(scrollTo).not.toHaveBeenCalled();
});

test.each([
  ['that opens below the visible area is scrolled into view', 500, 160, [60]],
  ['that is higher than the visible area is scrolled to its top', 500, 900, [500]],
  ['that opens inside the visible area causes no scrolling', 400, 160, []],
])('a dropdown list %s', async (_place, top, height, expected) => {
  const props = { label: 'State', items: [{ label: 'Vermont', value: 'VT' }], onChangeValue: () => {} };
  await renderForm(false, false, <Dropdown {...props} />);
  measureLayout?.mockImplementation((_content, onSuccess) => onSuccess(20, top, 350, height));
  await fireEvent.press(screen.getByTestId('dropdown'));
  await fireEvent(screen.getByLabelText('State'), 'layout', LAYOUT);
  // With an offset of 0, the first list needs 500 + 160 - 600 = 60. The second would need 800, but
  // is limited to its own top at 500. The third gives -40, which is raised to the current offset,
  // so nothing scrolls.
  expect(scrollTo?.mock.calls.map(([{ y }]) => y)).toEqual(expected);
});

test('an input with `autoFocus` takes the focus only once, even if its layout changes', async () => {
  const { input } = await renderForm(true);
  await fireEvent(input, 'layout', LAYOUT);
  await fireEvent(input, 'layout', LAYOUT);
  // Both layouts are measured successfully, so only the flag in `useKeyboardAwareInput` prevents a
  // second call.
  expect(focus).toHaveBeenCalledTimes(1);
});

test('measuring an input is attempted three times, and if all fail, focusing the input does not scroll', async () => {
  measureLayout?.mockImplementation((_content, _onSuccess, onFailure) => onFailure());
  const { input } = await renderForm();
  await fireEvent(input, 'layout', LAYOUT);
  jest.advanceTimersByTime(1000);
  // The retries follow after 10 ms and a further 100 ms, well within the second. Counted before
  // the focus, which starts another measurement.
  expect(measureLayout).toHaveBeenCalledTimes(3);
  await fireEvent(input, 'focus');
  expect(scrollTo).not.toHaveBeenCalled();
  expect(console.warn).toHaveBeenCalledWith(expect.stringContaining('yInput is undefined for TextInput: Name-'));
});
