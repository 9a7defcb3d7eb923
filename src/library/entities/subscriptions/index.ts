export {
  actions,
  type CardSubscriptions,
  type RecurringTransaction,
  type SubscriptionMonth,
  subscriptionsAdapter,
} from './slice';
