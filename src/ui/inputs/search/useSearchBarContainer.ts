import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { TextInputSubmitEditingEvent } from 'react-native';
import { useFocusAfterNavigating } from '@/hooks/focus/useFocusAfterNavigating';
import { toPlainText } from '@/library';
import type { SearchBarHandle } from './useSearchBar';

export interface SearchBehaviour {
  onSearchTerm: (term: string) => void;
  /** Searches after every change of the text, not only on submit. */
  searchOnKey?: boolean;
  /** Keeps the curly apostrophes that iOS types, for searching texts that contain them. */
  shouldKeepApostrophes?: boolean;
  onClearSearch?: () => void;
  /** Focuses the search bar when the screen is opened. */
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
  // A ref, because `onSearchTerm` can call `getSearchTerm` before the next render.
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
