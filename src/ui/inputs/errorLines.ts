import { Platform, type ScrollViewInstance } from 'react-native';
import { announce } from '@/platform/announce';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { useKeyboardAvoidanceContext } from '@/ui/keyboard/KeyboardAvoidance';
import { getVisibleViews, type RegisteredViews, useRegisterLandmark } from '@/ui/layers/landmarks';

interface ErrorLine {
  /** What is wrong, and with which field. */
  description: string;
  /** Where the field can be scrolled to. */
  getScrollView(): ScrollViewInstance | null;
}

/** The red lines under all fields. */
const errorLines: RegisteredViews<ErrorLine> = new Set();

/** Makes the element of the reference known as the line that says what is wrong with a field. */
export function useRegisterErrorLine(text: string, field?: string) {
  const { scrollViewRef } = useKeyboardAvoidanceContext();
  const description = field ? `${field}: ${text}` : text;
  const line = useRegisterLandmark(errorLines, { description, getScrollView: () => scrollViewRef.current });
  return { line, description };
}

/** At most so high stands the field above its error line, with its label. */
const FIELD_HEIGHT = 100;

/** Each field that something is wrong with, from its upper edge to the end of its error line. */
export function getInvalidFields() {
  return getVisibleViews(errorLines).map((line) => ({ ...line, top: line.top - FIELD_HEIGHT }));
}

function revealFirstError(): void {
  const [first] = getInvalidFields().sort((one, other) => one.top - other.top);
  if (!first) {
    return;
  }
  const { element, facts, top, bottom } = first;
  if (Platform.OS === 'web') {
    // Whoever has sent the form with the return key goes on typing.
    announce(facts.description);
  } else {
    focusScreenReader(element);
  }
  const scrollView = facts.getScrollView();
  const visible = scrollView?.getNativeScrollRef()?.getBoundingClientRect();
  const content = scrollView?.getInnerViewRef();
  if (visible && content && (top < visible.top || bottom > visible.bottom)) {
    element.measureLayout(content, (_left, y) =>
      scrollView?.scrollTo({ y: Math.max(0, y - visible.height / 2), animated: true }),
    );
  }
}

/** After a form was refused: brings the first field in question into sight, and has a screen reader read what is wrong. */
export function showFirstError(): void {
  // The errors have yet to be drawn.
  requestAnimationFrame(revealFirstError);
}
