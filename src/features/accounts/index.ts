// The requests for accounts and transactions, the `Transaction` model and the labels of accounts stand in
// `@/hooks/accounts` and `@/hooks/transactions`, where every feature and the design system reach them.
export { RowList } from './account/RowList';
export { BaseRow } from './transactions/BaseRow';
