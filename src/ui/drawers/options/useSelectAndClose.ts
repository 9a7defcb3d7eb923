import { useRef } from 'react';
import { useDebounce } from '@/hooks/useDebounce';
import { useStableCallback } from '@/hooks/useStableCallback';

/** Time to see or change the selection before the drawer closes. */
const CLOSE_DELAY_MS = 400;

interface SelectionOptions {
  /** Id of the selected option. */
  choice?: string;
  /** The id is empty after deselection. */
  choose(id: string): void;
  close(): void;
  /** If true, pressing the selected option deselects it. */
  allowDeselect: boolean;
}

/** Returns the press handler for the rows of a drawer that closes shortly after a selection. */
export function useSelectAndClose({ choice, choose, close, allowDeselect }: SelectionOptions): (id: string) => void {
  const closeSoon = useDebounce(close, CLOSE_DELAY_MS);
  // A double tap must not deselect the option.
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
