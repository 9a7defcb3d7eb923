export { SearchBar } from './SearchBar';
export { useSearchBar } from './useSearchBar';
