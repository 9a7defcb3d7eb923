export { getMonthName, type SubscriptionsChartData } from './chart';
export { useMerchantPaymentHistory, useSubscriptionsChartData } from './hooks';
