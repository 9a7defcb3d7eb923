import { useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';

interface Selection {
  start: number;
  end: number;
}

interface AmountSelection extends Pick<TextInputProps, 'selection' | 'onSelectionChange' | 'onKeyPress'> {
  onFocus(): void;
}

const selectAll = ({ length }: string): Selection => ({ start: 0, end: length });
const endOf = ({ length }: string): Selection => ({ start: length, end: length });

/** Time after focus in which the tap that focused the field can still move the cursor. */
const TOUCH_MS = 500;

/**
 * Controls the cursor of an amount field, which fills from the right. On focus, the whole amount is selected, so that
 * the first digit replaces it. Later, the cursor always returns to the end, because a digit in the middle could turn
 * tens into thousands. `selectTextOnFocus` isn't used, because it ignores taps on iOS and can be late on Android.
 */
export function useAmountCursor(text: string): AmountSelection {
  // Undefined until the first focus, because setting a selection can focus the field in a browser.
  const [held, setHeld] = useState<{ text: string; selection: Selection }>();
  const entry = useRef({ text, time: 0 });
  return {
    selection: held && (held.text === text ? held.selection : endOf(text)),
    onFocus: () => {
      entry.current = { text, time: Date.now() };
      setHeld({ text, selection: selectAll(text) });
    },
    // The first key press ends the initial selection. A changed text isn't enough, because typing 5 over $0.05 results
    // in the same text.
    onKeyPress: () => {
      entry.current.time = 0;
    },
    onSelectionChange: ({ nativeEvent: { selection } }) => {
      const isEntering = entry.current.text === text && Date.now() - entry.current.time < TOUCH_MS;
      const isBehindAll = !isEntering && selection.start >= text.length;
      if (isBehindAll || (selection.start === 0 && selection.end >= text.length)) {
        setHeld(undefined);
      } else {
        // A new object each time, because browsers only apply a changed `selection` object.
        setHeld({ text, selection: isEntering ? selectAll(text) : endOf(text) });
      }
    },
  };
}
