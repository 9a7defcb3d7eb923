/*
 * Gives pages of the aggregation partner their own screens, each being `MxWidget` with a fixed
 * page id. None passes `onEvent`, so events from these pages are blocked as navigations and
 * otherwise ignored.
 */
import { MxWidget } from './MxWidget';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    TrendsNetWorth: undefined;
    TrendsBudgets: undefined;
    TrendsSpending: undefined;
    TrendsHistory: undefined;
    TrendsDebts: undefined;
    TrendsAccounts: undefined;
  }
}

export const MxNetWorthScreen = () => <MxWidget widget="net_worth_widget" />;
export const MxBudgetsScreen = () => <MxWidget widget="budgets_widget" />;
export const MxSpendingScreen = () => <MxWidget widget="spending_widget" />;
export const MxTrendsScreen = () => <MxWidget widget="trends_widget" />;
export const MxDebtsScreen = () => <MxWidget widget="debts_widget" />;
export const MxConnectionsScreen = () => <MxWidget widget="connections_widget" />;
