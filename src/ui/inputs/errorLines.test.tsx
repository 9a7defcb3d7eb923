/*
 * Tests that `showFirstError` focuses the topmost error and scrolls only when needed. Tests have
 * no real layout, so mocked native methods supply the positions, with a scroll view that spans 60
 * to 460 on the screen.
 */
import { render, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo, ScrollView, View, type ViewProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { KAScrollView } from '@/ui/keyboard';
import { showFirstError } from './errorLines';
import { FormError } from './FormError';

/** Native methods, which are mocked in tests. */
type Methods = Record<string, jest.Mock>;
/**
 * The mocks sit on the prototype, so one set before rendering applies to every instance of the
 * component.
 */
const methodsOf = (component: unknown) => (component as { prototype: Methods }).prototype;
const { getBoundingClientRect, measureLayout } = methodsOf(View);
const { getInnerViewRef, getNativeScrollRef, scrollTo } = methodsOf(ScrollView);

/**
 * With initial metrics, `SafeAreaProvider` renders its children at once instead of waiting for a
 * native measurement.
 */
const METRICS = { frame: { x: 0, y: 0, width: 320, height: 568 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const SCROLL_VIEW = { getBoundingClientRect: () => ({ top: 60, bottom: 460, height: 400 }) };

// The prototypes are shared between cases, so positions would otherwise carry over to the next
// one.
afterEach(() => {
  for (const method of [getBoundingClientRect, measureLayout, getInnerViewRef, getNativeScrollRef, scrollTo]) {
    method?.mockReset();
  }
});

test.each([
  ['scrolls up to a field above the visible area', -200, [{ y: 100, animated: true }]],
  ['scrolls to a partly visible field', 100, [{ y: 100, animated: true }]],
  ['does not scroll to a visible field', 200, undefined],
  ['scrolls down to a field below the visible area', 500, [{ y: 100, animated: true }]],
])('showFirstError moves the screen reader to the first error, and %s', async (_name, top, scrolled) => {
  // `Amount` is rendered first but lies 50 below `From`, so choosing the first error in render
  // order would fail the test.
  const tops: Record<string, number> = { 'Amount: Required': top + 50, 'From: Required': top };
  const focus = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear();
  getInnerViewRef?.mockReturnValue({});
  getNativeScrollRef?.mockReturnValue(SCROLL_VIEW);
  measureLayout?.mockImplementation((_content, report) => report(0, 300));
  // A regular function, because `this` must be the view being measured. Its label selects the
  // position, and views without an entry are at 0.
  getBoundingClientRect?.mockImplementation(function (this: { props: ViewProps }) {
    const lineTop = tops[String(this.props.accessibilityLabel)] ?? 0;
    return { top: lineTop, bottom: lineTop + 30 };
  });
  await render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <KAScrollView>
        <FormError field="Amount" error="Required" />
        <FormError field="From" error="Required" />
      </KAScrollView>
    </SafeAreaProvider>,
  );
  showFirstError();
  await waitFor(() => expect(focus).toHaveBeenCalled());
  expect(focus.mock.calls).toEqual([
    [expect.objectContaining({ props: expect.objectContaining({ accessibilityLabel: 'From: Required' }) }), 'focus'],
  ]);
  // `lastCall` is undefined if nothing scrolled, which matches the row for the visible field.
  expect(scrollTo?.mock.lastCall).toEqual(scrolled);
});
