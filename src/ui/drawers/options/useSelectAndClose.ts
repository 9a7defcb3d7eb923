import { useRef } from 'react';
import { useDebounce } from '@/hooks/useDebounce';
import { useStableCallback } from '@/hooks/useStableCallback';

/** Lets the member see their choice, and change their mind without opening the drawer again. */
const CLOSE_DELAY_MS = 400;

interface SelectionOptions {
  /** The id of the current choice. */
  choice?: string;
  /** Is given the empty text when the choice is taken back. */
  choose(id: string): void;
  close(): void;
  /** A second press on the chosen row takes the choice back. */
  allowDeselect: boolean;
}

/** Gives what a press on a row does, on a page of a drawer that closes by itself once something is chosen. */
export function useSelectAndClose({ choice, choose, close, allowDeselect }: SelectionOptions): (id: string) => void {
  const closeSoon = useDebounce(close, CLOSE_DELAY_MS);
  // The second tap of a double tap takes nothing back.
  const isClosing = useRef(false);
  return useStableCallback((id) => {
    if (allowDeselect && id === choice && !isClosing.current) {
      choose('');
    } else {
      isClosing.current = true;
      choose(id);
      closeSoon();
    }
  });
}
