import { type HostInstance, Platform, type ScrollViewInstance } from 'react-native';
import { announce } from '@/platform/announce';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { useKeyboardAvoidanceContext } from '@/ui/keyboard/KeyboardAvoidance';
import { type Landmarks, listInFront, useLandmark } from '@/ui/layers/landmarks';

interface ErrorLine {
  /** What is wrong, and with which field. */
  description: string;
  /** Where the field can be scrolled to. */
  getScrollView(): ScrollViewInstance | null;
}

/** The red lines under all fields. */
const errorLines: Landmarks<ErrorLine> = new Set();

/** Makes the element of the reference known as the line that says what is wrong with a field. */
export function useErrorLine(text: string, field?: string) {
  const { scrollViewRef } = useKeyboardAvoidanceContext();
  const description = field ? `${field}: ${text}` : text;
  const line = useLandmark(errorLines, { description, getScrollView: () => scrollViewRef.current });
  return { line, description };
}

interface Place {
  top: number;
  height: number;
}

function measure(element: HostInstance): Promise<Place> {
  return new Promise((resolve) => {
    element.measureInWindow((_left, top, _width, height) => resolve({ top, height }));
  });
}

/** At most so high stands the field above its error line, with its label. */
const FIELD_HEIGHT = 100;

async function scrollTo(element: HostInstance, place: Place, scrollView: ScrollViewInstance): Promise<void> {
  const [frame, content] = [scrollView.getNativeScrollRef(), scrollView.getInnerViewRef()];
  if (!frame || !content) {
    return;
  }
  const visible = await measure(frame);
  const isInSight = place.top - FIELD_HEIGHT >= visible.top && place.top + place.height <= visible.top + visible.height;
  if (!isInSight) {
    element.measureLayout(content, (_left, top) =>
      scrollView.scrollTo({ y: Math.max(0, top - visible.height / 2), animated: true }),
    );
  }
}

async function presentFirstError(): Promise<void> {
  const lines = await Promise.all(
    listInFront(errorLines).flatMap(({ element: { current: element }, facts }) =>
      element ? measure(element).then((place) => ({ element, place, ...facts.current })) : [],
    ),
  );
  const [first] = lines.sort((one, other) => one.place.top - other.place.top);
  if (!first) {
    return;
  }
  if (Platform.OS === 'web') {
    // Whoever has sent the form with the return key goes on typing.
    announce(first.description);
  } else {
    focusScreenReader(first.element);
  }
  const scrollView = first.getScrollView();
  if (scrollView) {
    await scrollTo(first.element, first.place, scrollView);
  }
}

/** Tells where in the window each field lies that something is wrong with. */
export function measureRefusedFields(report: (top: number, height: number) => void): void {
  for (const { element } of listInFront(errorLines)) {
    element.current?.measureInWindow((_left, top, _width, height) => report(top - FIELD_HEIGHT, FIELD_HEIGHT + height));
  }
}

/** After a form was refused: brings the first field in question into sight, and has a screen reader read what is wrong. */
export function showFirstError(): void {
  // The errors have yet to be drawn.
  requestAnimationFrame(presentFirstError);
}
