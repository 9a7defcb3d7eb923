export { institutionBootstrap as bootstrap } from '../../bootstraps/entityBootstraps';
export { getMonthName, type SubscriptionsChartData } from './chart';
export { mobileConfigs, webConfigs } from './chartSizes';
export { use13MonthsAgo, useCurrentMonth, useMerchantPaymentHistory, useSubscriptionsChartData } from './hooks';
export {
  CATEGORY_CODE_MAP,
  DESCRIPTIONS_FOR_MERCHANTS,
  getMockRecurringTransactions,
  getRandomTransaction,
  LAST_12_MONTHS,
  MERCHANTS,
  useMockRecurringTransactionData,
} from './sampleData';
