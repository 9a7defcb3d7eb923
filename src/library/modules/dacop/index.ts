export { useFetchDacopLink } from './hooks';
