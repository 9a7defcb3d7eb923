export { type ACHPaymentRecord, isAwaitingApproval, readACHPayments } from './achPayment';
export { selectACHPaymentById, selectScheduledACHPaymentById } from './selectors';
export type { ScheduledACHPayment } from './slice';
