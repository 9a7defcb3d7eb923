import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Platform, ScrollView, TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Dropdown } from '@/ui/inputs/choices/Dropdown';
import { KAScrollView, KATextInput } from '.';

/** The phone's own methods, which nothing stands behind here. */
type Methods = Record<string, jest.Mock>;
const { focus, measureLayout } = (TextInput as unknown as { prototype: Methods }).prototype as Methods;
const { getInnerViewRef, scrollTo } = (ScrollView as unknown as { prototype: Methods }).prototype as Methods;

const METRICS = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

beforeEach(() => {
  jest.useFakeTimers();
  getInnerViewRef?.mockReturnValue({});
  measureLayout?.mockImplementation((_content, onSuccess) => onSuccess(20, 500));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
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
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height: 600 } } });
  await fireEvent(form, 'contentSizeChange', 390, 2000);
  return { form, input: screen.getByLabelText('Name') };
}

const LAYOUT = { nativeEvent: { layout: { height: 46 } } };

test('a focused input is scrolled into sight', async () => {
  const { form, input } = await renderForm();
  await fireEvent(form, 'scroll', { nativeEvent: { contentOffset: { y: 10 } } });
  await fireEvent(input, 'focus');
  expect(scrollTo?.mock.calls).toEqual([[{ y: 350, animated: true }]]);
});

test('a view that ends at the keyboard shows the input again once the keyboard has taken its room', async () => {
  const { form, input } = await renderForm(false, true);
  await fireEvent(input, 'focus');
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height: 300 } } });
  await fireEvent(input, 'blur');
  await fireEvent(form, 'layout', { nativeEvent: { layout: { height: 600 } } });
  expect(scrollTo?.mock.calls.map(([{ y }]) => y)).toEqual([350, 425]);
});

test.each(['android', 'web'] as const)('on %s a focused input is left where it is', async (system) => {
  const { input } = await renderForm();
  jest.replaceProperty(Platform, 'OS', system);
  await fireEvent(input, 'focus');
  expect(scrollTo).not.toHaveBeenCalled();
});

test.each([
  ['behind the foot of the form', 500, 160, [60]],
  ['higher than the form', 500, 900, [500]],
  ['in sight', 400, 160, []],
])('a list that opens %s is scrolled into sight as far as needed', async (_place, top, height, expected) => {
  const props = { label: 'State', items: [{ label: 'Vermont', value: 'VT' }], onChangeValue: () => {} };
  await renderForm(false, false, <Dropdown {...props} />);
  measureLayout?.mockImplementation((_content, onSuccess) => onSuccess(20, top, 350, height));
  await fireEvent.press(screen.getByTestId('dropdown'));
  await fireEvent(screen.getByLabelText('State'), 'layout', LAYOUT);
  expect(scrollTo?.mock.calls.map(([{ y }]) => y)).toEqual(expected);
});

test('an input takes the focus once, however often it is laid out', async () => {
  const { input } = await renderForm(true);
  await fireEvent(input, 'layout', LAYOUT);
  await fireEvent(input, 'layout', LAYOUT);
  expect(focus).toHaveBeenCalledTimes(1);
});

test('an input that can’t be measured is tried three times, and moves nothing', async () => {
  measureLayout?.mockImplementation((_content, _onSuccess, onFailure) => onFailure());
  const { input } = await renderForm();
  await fireEvent(input, 'layout', LAYOUT);
  jest.advanceTimersByTime(1000);
  expect(measureLayout).toHaveBeenCalledTimes(3);
  await fireEvent(input, 'focus');
  expect(scrollTo).not.toHaveBeenCalled();
  expect(console.warn).toHaveBeenCalledWith(expect.stringContaining('yInput is undefined for TextInput: Name-'));
});
