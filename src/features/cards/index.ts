export { SubscriptionCard } from './subscriptions/SubscriptionCard';
