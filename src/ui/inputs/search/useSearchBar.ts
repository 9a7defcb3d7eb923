import { useCallback, useRef } from 'react';

export interface SearchBarHandle {
  /** The latest search, or the empty text. */
  getSearchTerm: () => string;
}

/** For a screen that reads the term of its search bar, also while it is drawn. `getSearchTerm` keeps its identity. */
export function useSearchBar() {
  const searchBarRef = useRef<SearchBarHandle>(null);
  const getSearchTerm = useCallback(() => searchBarRef.current?.getSearchTerm() ?? '', []);
  return { searchBarRef, getSearchTerm };
}
