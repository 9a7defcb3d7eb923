export { useFetchPositivePayHTML } from './hooks';
