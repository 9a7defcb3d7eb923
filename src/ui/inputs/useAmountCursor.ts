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

/** So long after a field has the focus, the touch that gave it may still put the caret somewhere. */
const TOUCH_MS = 500;

/**
 * For amounts, whose digits enter from the right. Who enters the field finds all of it selected, and begins a new amount with the
 * first digit. Later the caret goes back behind the last digit from wherever it is put: a finger that lands before the last
 * zeros would make thousands of tens. `selectTextOnFocus` overlooks touches on iPhones, and on Android may come while somebody
 * types.
 */
export function useAmountCursor(text: string): AmountSelection {
  // A field that nobody has touched is left alone: a browser may take the focus to where a caret is put.
  const [held, setHeld] = useState<{ text: string; selection: Selection }>();
  const entry = useRef({ text, time: 0 });
  return {
    selection: held && (held.text === text ? held.selection : endOf(text)),
    onFocus: () => {
      entry.current = { text, time: Date.now() };
      setHeld({ text, selection: selectAll(text) });
    },
    // The first digit may leave the text as it was.
    onKeyPress: () => {
      entry.current.time = 0;
    },
    onSelectionChange: ({ nativeEvent: { selection } }) => {
      const isEntering = entry.current.text === text && Date.now() - entry.current.time < TOUCH_MS;
      const isBehindAll = !isEntering && selection.start >= text.length;
      if (isBehindAll || (selection.start === 0 && selection.end >= text.length)) {
        setHeld(undefined);
      } else {
        // Another record each time, since a browser is told of no other.
        setHeld({ text, selection: isEntering ? selectAll(text) : endOf(text) });
      }
    },
  };
}
