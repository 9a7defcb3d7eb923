export { AccountTransfers } from './section/AccountTransfers';
export { useFetchScheduledItems } from './section/useFetchScheduledItems';
