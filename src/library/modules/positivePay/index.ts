export { type PositivePayReply, useFetchPositivePayHTML } from './hooks';
