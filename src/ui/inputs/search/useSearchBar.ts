import { useCallback, useRef } from 'react';

export interface SearchBarHandle {
  /** Returns the latest search term, or an empty string. */
  getSearchTerm: () => string;
}

/** Returns a ref for a SearchBar and a stable function that reads its search term. */
export function useSearchBar() {
  const searchBarRef = useRef<SearchBarHandle>(null);
  const getSearchTerm = useCallback(() => searchBarRef.current?.getSearchTerm() ?? '', []);
  return { searchBarRef, getSearchTerm };
}
