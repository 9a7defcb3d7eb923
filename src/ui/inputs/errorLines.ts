import { Platform, type ScrollViewInstance } from 'react-native';
import { announce } from '@/platform/announce';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { useKeyboardAvoidanceContext } from '@/ui/keyboard/KeyboardAvoidance';
import { getVisibleViews, type RegisteredViews, useRegisterLandmark } from '@/ui/layers/landmarks';

interface ErrorLine {
  /** The error message, after the label of its field: "Amount: Required". */
  description: string;
  /** Returns the scroll view that contains the field, or null. */
  getScrollView(): ScrollViewInstance | null;
}

/** The error messages of all mounted fields. */
const errorLines: RegisteredViews<ErrorLine> = new Set();

/** Registers a field's error message for `showFirstError`. `line` is the ref for its element. */
export function useRegisterErrorLine(text: string, field?: string) {
  const { scrollViewRef } = useKeyboardAvoidanceContext();
  const description = field ? `${field}: ${text}` : text;
  const line = useRegisterLandmark(errorLines, { description, getScrollView: () => scrollViewRef.current });
  return { line, description };
}

/** Maximum height of a field and its label, which are above the error message. */
const FIELD_HEIGHT = 100;

/** Returns the positions of all invalid fields on the current screen, from the label to the error message. */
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
    // Only announced, because moving the focus would interrupt a member who is still typing.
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

/** Scrolls to the first invalid field after a rejected submission, and has the screen reader read its error. */
export function showFirstError(): void {
  // The error messages aren't rendered yet.
  requestAnimationFrame(revealFirstError);
}
