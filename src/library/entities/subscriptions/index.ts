export {
  useAllCardSubscriptions,
  useSubscriptionByUuid,
  useSubscriptionRequests,
  useSubscriptionsForCard,
} from './hooks';
export { actions, type CardSubscriptions, type RecurringTransaction, type SubscriptionMonth } from './slice';
