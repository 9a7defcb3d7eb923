import { useState } from 'react';
import type { TextInputProps } from 'react-native';

interface Selection {
  start: number;
  end: number;
}

const endOf = ({ length }: string): Selection => ({ start: length, end: length });

/**
 * For amounts, whose digits enter from the right: a finger that lands before the last zeros would make thousands of tens. The
 * caret goes back behind the last digit from wherever it is put. Only a selection of everything stays, to be replaced.
 */
export function useCaretAtEnd(text: string): Pick<TextInputProps, 'selection' | 'onSelectionChange'> {
  // A field that nobody has touched is left alone: a browser may take the focus to where a caret is put.
  const [held, setHeld] = useState<{ text: string; selection: Selection }>();
  return {
    selection: held && (held.text === text ? held.selection : endOf(text)),
    onSelectionChange: ({ nativeEvent: { selection } }) => {
      if (selection.start === 0 && selection.end >= text.length) {
        setHeld(undefined);
      } else if (selection.start < text.length) {
        // Another record each time, since a browser is told of no other.
        setHeld({ text, selection: endOf(text) });
      }
    },
  };
}
