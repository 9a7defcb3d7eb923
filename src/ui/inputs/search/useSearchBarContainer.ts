import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { TextInputSubmitEditingEvent } from 'react-native';
import { useFocusAfterNavigating } from '@/hooks/focus/useFocusAfterNavigating';
import { toPlainText } from '@/library';
import type { SearchBarHandle } from './useSearchBar';

export interface SearchBehaviour {
  onSearchTerm: (term: string) => void;
  /** Searches with every change of the text, not only when the member submits it. */
  searchOnKey?: boolean;
  /** Leaves the curly apostrophes of iPhones in the term, for a search through texts that are stored as typed. */
  shouldKeepApostrophes?: boolean;
  onClearSearch?: () => void;
  /** Takes the focus when the member first arrives at the screen. */
  autoFocus?: boolean;
}

export function useSearchBarContainer(
  {
    onSearchTerm,
    searchOnKey = false,
    shouldKeepApostrophes = false,
    onClearSearch,
    autoFocus = true,
  }: SearchBehaviour,
  ref?: Ref<SearchBarHandle>,
) {
  const inputRef = useFocusAfterNavigating(!autoFocus, true);
  const [focused, setFocused] = useState(false);
  const [hasSearchTerm, setHasSearchTerm] = useState(false);
  // The screen reads the term as soon as it hears of it, before this has been drawn again.
  const searchTerm = useRef('');
  useImperativeHandle(ref, () => ({ getSearchTerm: () => searchTerm.current }), []);

  const setSearchTerm = (term: string) => {
    searchTerm.current = term;
    setHasSearchTerm(term !== '');
  };
  const search = (text: string) => {
    const term = shouldKeepApostrophes ? text.trim() : toPlainText(text);
    setSearchTerm(term);
    onSearchTerm(term);
  };
  return {
    inputRef,
    focused,
    hasSearchTerm,
    setSearchTerm,
    onFocus: () => setFocused(true),
    onBlur: () => setFocused(false),
    onSubmitEditing: ({ nativeEvent }: TextInputSubmitEditingEvent) => search(nativeEvent.text),
    onChangeText: (text: string) => {
      if (searchOnKey) {
        search(text);
      }
    },
    onClear: () => {
      setSearchTerm('');
      inputRef.current?.clear();
      onClearSearch?.();
      inputRef.current?.focus();
    },
  };
}
