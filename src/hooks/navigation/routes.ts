import type { TransactionRecord } from '@/store/slices/transactionRecords';

/** Some screens are drawn with a header only when whoever opens them asks for it. */
type HeaderChoice = { headerShown?: boolean } | undefined;

/** A record that only the screen's own feature knows. The screen declares it instead: `StaticScreenProps<…>`. */
type OwnRecord = object;

/** What the web page screen loads and how. */
interface WebPage {
  /** A page to load or a document to show. */
  uriParams?:
    | { uri: string; method?: 'GET' | 'POST'; body?: string; headers?: Record<string, string> }
    | { html: string };
  title?: string;
  config?: object;
  onMessage?: (event: { nativeEvent: { data: string } }) => void;
  injectedJavaScript?: string;
  /** While the page is away from where it began, the back button steps back inside it. */
  overrideBackFromExternalLink?: boolean;
}

/** Every screen that can be opened, with the parameters that it takes. */
export interface RouteParameters {
  // Home
  BottomTabNavigator: { screen?: string } | undefined;
  Feed: undefined;
  MoreModal: undefined;
  Webview: WebPage;
  KitchenSink: undefined;

  // Accounts
  Account: { id: string };
  AccountList: undefined;
  AccountManagement: undefined;
  AccountServices: { screen: string; params?: object };
  AccountAddExternal: undefined;
  AccountAddExternalInstant: undefined;
  AccountExternal: { id: string; title?: string };
  MemberNumberAdd: undefined;
  Transactions: { accountId?: string } | undefined;
  TransactionDetail: { transaction: TransactionRecord } | { id: string };

  // Moving money
  AnyTransfer: undefined;
  Transfer: { fromAccount?: { id: string }; toAccount?: { id: string } } | undefined;
  TransferReview: OwnRecord;
  BillPay: undefined;
  M2M: undefined;
  TransferFundsHome: { fromAccount?: { id: string }; toAccount?: { id: string } } | undefined;
  TransferFundsDetails: undefined;
  TransferFundsReview: undefined;
  TransferFundsReceipt: undefined;
  ScheduledTransferDetail: OwnRecord;
  LoanPayByCard: { toAccount?: { id: string } } | undefined;
  LoanOptionality: { toAccount?: { id: string } } | undefined;

  // Wires and ACH payments
  WireSource: undefined;
  EnhancedWireSource: undefined;
  WireRecipient: OwnRecord;
  FedwireTemplateSelector: undefined;
  FedwireTemplateDetailsSelector: undefined;
  FedwireTemplateReview: undefined;
  WireTemplates: undefined;
  AddOrEditTemplate: { templateId?: string } | undefined;
  ManageRecipients: HeaderChoice;
  ACHPaymentsHome: undefined;
  ACHPaymentDetails: undefined;
  ACHPaymentAdditionalDetails: undefined;
  ACHPaymentReview: undefined;

  // Business
  AccessManagerUserList: HeaderChoice;
  AccessManagerUserSearch: HeaderChoice;
  AccessManagerNewUser: HeaderChoice;
  AccessManagerEditUser: { id: string; headerShown?: boolean };
  DualApprovalsScreen: HeaderChoice;

  // Cards
  Cards: undefined;
  CardDetails: { id: string };
  CardReplace: { id: string };
  CardReplaceConfirm: { id: string; reason: string };
  CardReplaceAddToWallet: { id: string };
  CardTravelNote: { id: string };
  CardLimitIncrease: { id: string };
  SubscriptionManagement: OwnRecord | undefined;
  SubscriptionDetails: { cardId: string; merchantName: string };

  // Messages and help
  Support: { back?: string } | undefined;
  Thread: OwnRecord;
  ThreadNew: { subject?: string; message?: string; additionalInformation?: string[] } | undefined;
  SearchThreads: undefined;
  HelpCenter: undefined;

  // Deposits and statements
  AnyDeposit: undefined;
  RDCReceipt: OwnRecord;
  Deposits: undefined;
  DepositDetail: OwnRecord;
  Statement: OwnRecord;
  Statements: undefined;
  StatementsSSOPerAccount: undefined;
  PaperlessStatementsSetting: HeaderChoice;
  PDF: {
    source: { uri: string };
    screenTitle?: string;
    shareFileProps?: { filename?: string; message?: string };
    showPageNavigationBar?: boolean;
  };

  // Alerts and settings
  AlertsMenu: undefined;
  AlertRule: { key: string };
  CustomAlerts: { key?: string } | undefined;
  CreateCustomAlert: undefined;
  SecurityAlerts: { key?: string } | undefined;
  ProfileEdit: undefined;
  Legal: undefined;
  ManageMFADevices: HeaderChoice;
  SudoPrompt: OwnRecord;

  // Partners
  Billshark: undefined;
  BillsharkStatus: undefined;
  BillsharkStatusDetail: OwnRecord;
  Insurance: undefined;
  Locator: undefined;
  ReferAMember: undefined;
  DirectDeposit: undefined;
  DirectDepositSSO: { token: string };
  DirectDepositManual: undefined;
  DirectDepositManualSuccess: { pdfDataString: string };
  Trends: undefined;
  TrendsAccounts: undefined;
  TrendsBudgets: undefined;
  TrendsDebts: undefined;
  TrendsHistory: undefined;
  TrendsNetWorth: undefined;
  TrendsSpending: undefined;
  DacopWebview: { url: string };

  // Before the sign-in
  Login: undefined;
  Login2FAScreen: OwnRecord;
  UnauthenticatedLegal: undefined;
  UnauthenticatedInstitution: undefined;
  UnauthenticatedLocator: undefined;
  ForceUpgrade: undefined;
  Enroll: undefined;
  EnrollWebview: { url: string };
}

export type RouteName = keyof RouteParameters;

/** What a screen is given: `function AccountScreen({ route }: ScreenProps<'Account'>)`. */
export interface ScreenProps<Name extends RouteName> {
  route: { params: RouteParameters[Name] };
}
