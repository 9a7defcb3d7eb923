/** Every screen that can be opened. */
export type RouteName =
  // Home
  | 'BottomTabNavigator'
  | 'Feed'
  | 'MoreModal'
  | 'Webview'
  | 'KitchenSink'
  // Accounts
  | 'Account'
  | 'AccountList'
  | 'AccountManagement'
  | 'AccountServices'
  | 'AccountAddExternal'
  | 'AccountAddExternalInstant'
  | 'AccountExternal'
  | 'MemberNumberAdd'
  | 'Transactions'
  | 'TransactionDetail'
  // Moving money
  | 'AnyTransfer'
  | 'Transfer'
  | 'TransferReview'
  | 'BillPay'
  | 'M2M'
  | 'TransferFundsHome'
  | 'TransferFundsDetails'
  | 'TransferFundsReview'
  | 'ScheduledTransferDetail'
  | 'LoanPayByCard'
  | 'LoanOptionality'
  // Wires and ACH payments
  | 'WireSource'
  | 'EnhancedWireSource'
  | 'WireRecipient'
  | 'FedwireTemplateSelector'
  | 'FedwireTemplateDetailsSelector'
  | 'FedwireTemplateReview'
  | 'WireTemplates'
  | 'AddOrEditTemplate'
  | 'ManageRecipients'
  | 'ACHPaymentsHome'
  | 'ACHPaymentDetails'
  | 'ACHPaymentAdditionalDetails'
  | 'ACHPaymentReview'
  // Business
  | 'AccessManagerUserList'
  | 'AccessManagerUserSearch'
  | 'AccessManagerNewUser'
  | 'AccessManagerEditUser'
  | 'DualApprovalsScreen'
  // Cards
  | 'Cards'
  | 'CardDetails'
  | 'CardReplace'
  | 'CardReplaceConfirm'
  | 'CardReplaceAddToWallet'
  | 'CardTravelNote'
  | 'CardLimitIncrease'
  | 'SubscriptionManagement'
  | 'SubscriptionDetails'
  // Messages and help
  | 'Support'
  | 'Thread'
  | 'ThreadNew'
  | 'SearchThreads'
  | 'HelpCenter'
  // Deposits and statements
  | 'AnyDeposit'
  | 'RDCReceipt'
  | 'Deposits'
  | 'DepositDetail'
  | 'Statement'
  | 'Statements'
  | 'StatementsSSOPerAccount'
  | 'PaperlessStatementsSetting'
  | 'PDF'
  // Alerts and settings
  | 'AlertsMenu'
  | 'AlertRule'
  | 'CustomAlerts'
  | 'CreateCustomAlert'
  | 'SecurityAlerts'
  | 'ProfileEdit'
  | 'Legal'
  | 'ManageMFADevices'
  | 'SudoPrompt'
  // Partners
  | 'Billshark'
  | 'BillsharkStatus'
  | 'BillsharkStatusDetail'
  | 'Insurance'
  | 'Locator'
  | 'ReferAMember'
  | 'DirectDeposit'
  | 'DirectDepositSSO'
  | 'DirectDepositManual'
  | 'DirectDepositManualSuccess'
  | 'Trends'
  | 'TrendsAccounts'
  | 'TrendsBudgets'
  | 'TrendsDebts'
  | 'TrendsHistory'
  | 'TrendsNetWorth'
  | 'TrendsSpending'
  | 'DacopWebview'
  // Before the sign-in
  | 'Login'
  | 'Login2FAScreen'
  | 'UnauthenticatedLegal'
  | 'UnauthenticatedInstitution'
  | 'UnauthenticatedLocator'
  | 'ForceUpgrade'
  | 'Enroll'
  | 'EnrollWebview';

/**
 * What the screens take. Each adds itself, in its own file, and `undefined` says that it takes nothing:
 *
 *     declare module '@/hooks/navigation/routes' {
 *       interface ScreenParameters {
 *         Account: { id: string };
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the screens fill it
export interface ScreenParameters {}

/** The tabs alone declare nothing: their navigator takes what it likes. */
export type RouteParameters = {
  [Name in RouteName]: Name extends keyof ScreenParameters ? ScreenParameters[Name] : object | undefined;
};

/** What a screen is given: `function AccountScreen({ route }: ScreenProps<'Account'>)`. */
export interface ScreenProps<Name extends RouteName> {
  route: { params: RouteParameters[Name] };
}
