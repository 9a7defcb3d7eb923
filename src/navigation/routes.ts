/*
 * Declares the app's screens as typed tables and turns them into the flat lists that describe the
 * navigation stack, the tabs and the deep links. Each table maps a route name to a function
 * returning its component, plus header options and, where needed, a deep link path and a way to
 * identify the displayed record. `toRoutes` flattens a table while the module loads, adding the
 * name and whether a signed-in member is required. The option constants and the tables therefore
 * have to be initialised before `Routes`, and `names` after both lists. `isRouteAvailable` then
 * answers from the resulting set, so it reflects the build's configuration and not just the types.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { createElement, type ReactNode } from 'react';
import { AccountScreen } from '@/features/accounts/account/AccountScreen';
import { AccountAddExternalInstant } from '@/features/accounts/linking/instant/AccountAddExternalInstant';
import { AccountAddExternal } from '@/features/accounts/linking/manual/AccountAddExternal';
import { AccountListScreen } from '@/features/accounts/list/AccountListScreen';
import { AccountDetailScreen } from '@/features/accounts/management/AccountDetailScreen';
import { AccountManagement } from '@/features/accounts/management/AccountManagement';
import { AddLinkedMemberNumberScreen } from '@/features/accounts/management/AddLinkedMemberNumberScreen';
import { TransactionsSearch } from '@/features/accounts/search/TransactionsSearch';
import { ServicesNavigator } from '@/features/accounts/services/ServicesNavigator';
import { TransactionDetailScreen } from '@/features/accounts/transactions/detail/TransactionDetailScreen';
import { ACHPaymentAdditionalDetails } from '@/features/achPayments/additionalDetails/ACHPaymentAdditionalDetails';
import { PaymentDetails } from '@/features/achPayments/details/PaymentDetails';
import { ACHPaymentsHomeScreen } from '@/features/achPayments/recipient/ACHPaymentsHomeScreen';
import { Review as ACHPaymentReview } from '@/features/achPayments/review/Review';
import { DualApprovalsScreen } from '@/features/approvals/DualApprovalsScreen';
import { ManageMFADevices } from '@/features/auth/devices/ManageMFADevices';
import { EnrollScreen } from '@/features/auth/enrollment/EnrollScreen';
import { EnrollWebview } from '@/features/auth/enrollment/EnrollWebview';
import { Login } from '@/features/auth/login/Login';
import { SudoScreen } from '@/features/auth/sudo/SudoScreen';
import { Login2FAScreen } from '@/features/auth/twoFactor/Login2FAScreen';
import { CardDetailsNavigator } from '@/features/cards/details/CardDetailsNavigator';
import { CardLimitIncreaseScreen } from '@/features/cards/limits/CardLimitIncreaseScreen';
import { CardsScreen } from '@/features/cards/list/CardsScreen';
import { CardReplaceAddToWalletScreen } from '@/features/cards/replace/CardReplaceAddToWalletScreen';
import { CardReplaceConfirmScreen } from '@/features/cards/replace/CardReplaceConfirmScreen';
import { CardReplaceReasonScreen } from '@/features/cards/replace/CardReplaceReasonScreen';
import { SubscriptionDetails } from '@/features/cards/subscriptions/SubscriptionDetails';
import { SubscriptionManagement } from '@/features/cards/subscriptions/SubscriptionManagement';
import { CardTravelNoteScreen } from '@/features/cards/travel/TravelNoteScreen';
import { KitchenSink } from '@/features/catalogue';
import { DepositDetailScreen } from '@/features/deposits/history/DepositDetailScreen';
import { DepositsScreen } from '@/features/deposits/history/DepositsScreen';
import { RDCScreen } from '@/features/deposits/RDCScreen';
import { ReceiptScreen as RDCReceiptScreen } from '@/features/deposits/receipt/ReceiptScreen';
import { FeedScreen } from '@/features/feed/FeedScreen';
import { LoanPaymentOptionalityScreen } from '@/features/loans/optionality/LoanPaymentOptionalityScreen';
import { LoanPaymentScreen } from '@/features/loans/payment/LoanPaymentScreen';
import { MessageCenterScreen } from '@/features/messaging/center/MessageCenterScreen';
import { SearchThreads } from '@/features/messaging/search/SearchThreads';
import { HelpCenter } from '@/features/messaging/support/HelpCenter';
import { InstitutionContact } from '@/features/messaging/support/InstitutionContact';
import { SupportThreadScreen } from '@/features/messaging/thread/SupportThreadScreen';
import { AccessManagerEditUser } from '@/features/organization/editing/AccessManagerEditUser';
import { AccessManagerNewUser } from '@/features/organization/inviting/AccessManagerNewUser';
import { AccessManagerUserList } from '@/features/organization/people/AccessManagerUserList';
import { AccessManagerUserSearch } from '@/features/organization/people/AccessManagerUserSearch';
import { DacopWebview } from '@/features/partners/accountOpening/DacopWebview';
import { TrendsScreen } from '@/features/partners/aggregation/TrendsScreen';
import {
  MxBudgetsScreen,
  MxConnectionsScreen,
  MxDebtsScreen,
  MxNetWorthScreen,
  MxSpendingScreen,
  MxTrendsScreen,
} from '@/features/partners/aggregation/widgetScreens';
import { BillsharkScreen } from '@/features/partners/billNegotiation/BillsharkScreen';
import { BillsharkStatusDetailScreen } from '@/features/partners/billNegotiation/BillsharkStatusDetailScreen';
import { BillsharkStatusScreen } from '@/features/partners/billNegotiation/BillsharkStatusScreen';
import { CloseToDirectDepositLanding } from '@/features/partners/directDeposit/CloseToDirectDepositLanding';
import { DirectDeposit } from '@/features/partners/directDeposit/DirectDeposit';
import { DirectDepositManual } from '@/features/partners/directDeposit/DirectDepositManual';
import { DirectDepositManualSuccess } from '@/features/partners/directDeposit/DirectDepositManualSuccess';
import { DirectDepositSSO } from '@/features/partners/directDeposit/DirectDepositSSO';
import { InsuranceScreen } from '@/features/partners/insurance/InsuranceScreen';
import { LocatorScreen } from '@/features/partners/locator/LocatorScreen';
import { ReferAMemberScreen } from '@/features/partners/referral/ReferAMemberScreen';
import { WebViewScreen } from '@/features/partners/webview/WebViewScreen';
import { BillPayScreen } from '@/features/payments/bills/BillPayScreen';
import { M2MScreen } from '@/features/payments/members/M2MScreen';
import { ManageRecipients } from '@/features/recipients/management/ManageRecipients';
import { ScheduledTransferDetailsScreen } from '@/features/scheduled/details/ScheduledTransferDetailsScreen';
import { AlertsNavigator } from '@/features/settings/alerts/AlertsNavigator';
import { CreateCustomAlertScreen } from '@/features/settings/alerts/custom/CreateCustomAlertScreen';
import { CustomAlertsScreen } from '@/features/settings/alerts/custom/CustomAlertsScreen';
import { AlertRuleScreen } from '@/features/settings/alerts/rule/AlertRuleScreen';
import { SecurityAlertsScreen } from '@/features/settings/alerts/security/SecurityAlertsScreen';
import { LegalScreen } from '@/features/settings/legal/LegalScreen';
import { MoreModal } from '@/features/settings/more/MoreModal';
import { ProfileScreen } from '@/features/settings/profile/ProfileScreen';
import { ForceUpgradeScreen } from '@/features/start/upgrade/ForceUpgradeScreen';
import { StatementSSOPerAccount } from '@/features/statements/documentsSite/StatementSSOPerAccount';
import { StatementScreen } from '@/features/statements/list/StatementScreen';
import { StatementsScreen } from '@/features/statements/list/StatementsScreen';
import { PaperlessStatementsScreen } from '@/features/statements/paperless/PaperlessStatementsScreen';
import { PDFScreen } from '@/features/statements/pdf/PDFScreen';
import { TransferMenuScreen } from '@/features/transfers/menu/TransferMenuScreen';
import { AccountSelect } from '@/features/transfers/newTransfer/accounts/AccountSelect';
import { TransferFundsDetails } from '@/features/transfers/newTransfer/details/TransferFundsDetails';
import { TransferReview } from '@/features/transfers/newTransfer/review/TransferReview';
import { TransferScreen } from '@/features/transfers/olderTransfer/TransferScreen';
import { TransferReview as OlderTransferReview } from '@/features/transfers/review/TransferReview';
import { WireRecipientScreen } from '@/features/wires/source/WireRecipientScreen';
import { WireSourceEnhancedScreen } from '@/features/wires/source/WireSourceEnhancedScreen';
import { AddOrEditTemplate } from '@/features/wires/templates/managing/AddOrEditTemplate';
import { TemplatesHome } from '@/features/wires/templates/managing/TemplatesHome';
import * as WireTemplateScreens from '@/features/wires/templates/WireTemplateScreens';
import { WireSourceScreen } from '@/features/wires/WireSourceScreen';
import type { RouteName, ScreenParameters } from '@/hooks/navigation/routes';
import type { TabRouteName } from '@/hooks/navigation/useNavigate';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/**
 * Picking the properties makes other native stack options a type error in the tables. `l10n` is an
 * addition that React Navigation doesn't know, so the code that reads these options has to turn it
 * into a title.
 */
interface RouteOptions
  extends Pick<
    NativeStackNavigationOptions,
    | 'gestureEnabled'
    | 'headerRight'
    | 'headerShown'
    | 'headerStyle'
    | 'headerTitle'
    | 'headerTitleStyle'
    | 'presentation'
    | 'title'
  > {
  /** The translated title. Ignored if `headerTitle` is set, even to an empty string. */
  l10n?: { id: string; fallback: string };
}

/** A method, because TypeScript then accepts screens with more specific parameters than those in `Route`. */
interface ScreenOf<Parameters> {
  /**
   * `route.params` is optional, but the loose comparison of method parameters also accepts a
   * component that declares it as required. The compiler therefore doesn't prove here that such a
   * screen receives its parameters each time it is opened.
   */
  screen(props: { route: { name?: string; params?: Parameters } }): ReactNode;
}

/**
 * `Parameters` links the component and `getId` of one entry to the same parameter type. `getId` is
 * written as a method for the same reason as `screen`: with a function property, strict checking
 * would refuse to pass the specific tables to `toRoutes`, which expects `RouteDefinition<object |
 * undefined>`. The `getId` functions in the tables read from `params` directly, so a caller has to
 * pass an object, if only an empty one, and not undefined.
 */
interface RouteDefinition<Parameters> {
  /** Returns the component of the screen. The module is only loaded when this function is called. */
  component: () => ScreenOf<Parameters>['screen'];
  /** Path of deep links to the screen. Segments that start with a colon are parameters. */
  route?: string;
  /**
   * Many entries share one constant, such as `NO_TITLE`, and `toRoutes` copies only the reference.
   * Code that adjusts the options must build a new object, because changing one in place would
   * alter the header of every route that shares it.
   */
  options?: RouteOptions;
  /** True if the screen can be a bottom tab. Deep links then open the tab. */
  showNavigation?: boolean;
  /**
   * Returns the ID of the displayed record. A link or quick second tap for another record then opens a new screen,
   * instead of changing the open one. Undefined if a menu or a partner's page opens the screen without a record.
   */
  getId?(params: Partial<Parameters>): string | undefined;
  /** True if start-up screens, such as new terms of service, can open this screen. */
  isNeededAtStart?: boolean;
}

/** Routes by name. A screen that doesn't declare its parameters in `ScreenParameters` causes a type error. */
type Definitions<Name extends RouteName> = {
  /**
   * A name without declared parameters gets the type `never`, to which no entry can be assigned,
   * and this produces the error. Since the mapped properties are required, leaving out a name from
   * `Name` is an error too.
   */
  [Each in Name]: Each extends keyof ScreenParameters ? RouteDefinition<ScreenParameters[Each]> : never;
};

/**
 * Serves as `getId` for screens that receive the record's ID as `id`. Opening `CardDetails` with
 * `{ id: '12' }` gives '12' and then `{ id: '13' }` gives '13', so the second card counts as
 * another record. Without an `id` the result is undefined, and the screen isn't tied to a record.
 */
function readId({ id }: { id?: string }): string | undefined {
  return id;
}

/**
 * Removes the whole bar including its back button, so a screen with these options has to draw its
 * own header and way back where it needs them.
 */
const NO_HEADER: RouteOptions = { headerShown: false };
/**
 * Keeps the bar and its back button but leaves the text blank. The empty string matters: if
 * neither `headerTitle` nor `title` is set, the native stack displays the name of the route.
 */
const NO_TITLE: RouteOptions = { headerTitle: '' };
/**
 * Like `NO_TITLE`, but with a coloured bar. The empty `headerTitle` is part of it, so an `l10n`
 * title has no effect on a screen with these options.
 */
const GREY: RouteOptions = { headerTitle: '', headerStyle: { backgroundColor: Colors.NEUTRAL_GREY } };

/**
 * Sets only `l10n` and leaves `headerTitle` out, because a `headerTitle` would override the
 * translation. For example, the arguments 'screen-title-help-center' and 'Help center' give `{
 * l10n: { id: 'screen-title-help-center', fallback: 'Help center' } }`.
 */
function createTitleOptions(id: string, fallback: string): RouteOptions {
  return { l10n: { id, fallback } };
}

/**
 * One object for all screens that move money, so that their titles look the same.
 * `FedwireTemplateReview` refers to it directly, the others get it through
 * `createPaymentHeaderOptions`.
 */
const MONEY_TITLE = { fontFamily: Fonts.BOLD, color: Colors.BLACK, fontSize: 16, lineHeight: 20 };

/**
 * Adds the payment style to a translated title. For `WIRE` the result holds `l10n` with the
 * fallback 'Wire' and `headerTitleStyle`, but no `headerTitle`, so the translation stays in
 * effect.
 */
function createPaymentHeaderOptions(id: string, fallback: string): RouteOptions {
  return { ...createTitleOptions(id, fallback), headerTitleStyle: MONEY_TITLE };
}

/**
 * Shared by the steps `TransferFundsHome`, `TransferFundsDetails` and `TransferFundsReview`, so
 * the title stays the same from one to the next. Mind the names of the last step:
 * `TransferFundsReview` displays the component imported as `TransferReview`, whereas the route
 * called `TransferReview` displays `OlderTransferReview`.
 */
const TRANSFER_FUNDS = createPaymentHeaderOptions('screen-title-make-a-transfer', 'Make a transfer');
/**
 * Shared by the recipient, source and template selection screens. A change of this title affects
 * all of them, but not `FedwireTemplateReview`, which has a blank one.
 */
const WIRE = createPaymentHeaderOptions('screen-title-wires', 'Wire');
/**
 * Covers the steps up to the additional details. `ACHPaymentReview` uses `NO_TITLE` instead.
 */
const ACH_PAYMENT = createPaymentHeaderOptions('screen-title-ach-payments', 'Make an ACH payment');
/**
 * Used by both `Locator` and `UnauthenticatedLocator`, so that the screen has the same title
 * before and after the sign-in.
 */
const LOCATOR = createTitleOptions('screen-title-branch-locator', 'Locator');
const DIRECT_DEPOSIT_FORM: RouteOptions = {
  headerTitle: '',
  // Uses `createElement` because JSX isn't allowed in a file with the extension `.ts`. The element
  // is created whenever the header calls this function, not while the module loads.
  headerRight: () => createElement(CloseToDirectDepositLanding),
};

/**
 * A name belongs to one table, and the table decides whether a signed-in member is required. A
 * screen that is needed on both sides therefore has two names for one component:
 * `UnauthenticatedLegal` and `Legal` both display `LegalScreen`. Only the former has the deep link
 * path `legal`.
 */
type SignedOutName =
  | 'Login'
  | 'Login2FAScreen'
  | 'UnauthenticatedLegal'
  | 'UnauthenticatedInstitution'
  | 'UnauthenticatedLocator'
  | 'ForceUpgrade'
  | 'Enroll'
  | 'EnrollWebview';

/**
 * Derived by exclusion, so a name added to `RouteName` lands here by default. `signedIn` then
 * fails to compile until it has an entry for that name, or until the name is added to
 * `SignedOutName` or to the exclusions. `BottomTabNavigator` is excluded because it has no entry
 * in any of the tables.
 */
type SignedInName = Exclude<RouteName, SignedOutName | 'Webview' | 'KitchenSink' | 'BottomTabNavigator'>;

/** The screens before the sign-in. The first one is displayed after signing out. */
const signedOut: Definitions<SignedOutName> = {
  Login: { component: () => Login, route: 'login', options: NO_HEADER },
  Login2FAScreen: { component: () => Login2FAScreen, options: { headerShown: false, presentation: 'modal' } },
  UnauthenticatedLegal: { component: () => LegalScreen, route: 'legal', options: NO_TITLE },
  UnauthenticatedInstitution: {
    // Without a `route`, the screen has no deep link path and is opened by its name. The same
    // applies to the other entries that leave it out.
    component: () => InstitutionContact,
    options: createTitleOptions('screen-title-institution-info', 'Contact information'),
  },
  UnauthenticatedLocator: { component: () => LocatorScreen, options: LOCATOR },
  ForceUpgrade: { component: () => ForceUpgradeScreen, options: NO_HEADER },
  Enroll: { component: () => EnrollScreen },
  EnrollWebview: { component: () => EnrollWebview, options: NO_TITLE },
};

/**
 * The intersection with `Record` forces each tab name to have an entry with `showNavigation:
 * true`; omitting the flag on a tab is a type error. It doesn't check the reverse, so the compiler
 * accepts the flag on a screen that isn't a `TabRouteName`. Because `component` is a function, the
 * imported binding is read when it is called and not while this table is built. With `component:
 * Login`-style values, a screen module that is part of an import cycle with this one could still
 * be uninitialised at that moment.
 */
const signedIn: Definitions<SignedInName> & Record<TabRouteName, { showNavigation: true }> = {
  Feed: { component: () => FeedScreen, route: 'dashboard', options: NO_HEADER, showNavigation: true },
  AnyTransfer: { component: () => TransferMenuScreen, options: NO_HEADER, showNavigation: true },
  Transfer: {
    component: () => TransferScreen,
    options: createPaymentHeaderOptions('screen-title-transfers', 'Transfer'),
    showNavigation: true,
  },
  AnyDeposit: { component: () => RDCScreen, showNavigation: true },
  AlertsMenu: { component: () => AlertsNavigator, route: 'settings/alerts', options: GREY, showNavigation: true },
  MoreModal: { component: () => MoreModal, showNavigation: true },

  Account: { component: () => AccountScreen, options: NO_TITLE },
  AccountList: { component: () => AccountListScreen, options: NO_TITLE },
  AccountManagement: { component: () => AccountManagement, options: NO_TITLE },
  AccountServices: { component: () => ServicesNavigator, options: NO_TITLE },
  AccountAddExternal: { component: () => AccountAddExternal, options: NO_TITLE },
  AccountAddExternalInstant: { component: () => AccountAddExternalInstant },
  AccountExternal: { component: () => AccountDetailScreen, options: NO_TITLE, getId: readId },
  MemberNumberAdd: { component: () => AddLinkedMemberNumberScreen, options: NO_TITLE },
  Transactions: { component: () => TransactionsSearch, options: NO_HEADER },
  TransactionDetail: {
    component: () => TransactionDetailScreen,
    options: NO_TITLE,
    // The passed record wins over the bare ID. `{ transaction: { id: 't9' }, id: 't1' }` gives
    // 't9', `{ id: 't1' }` gives 't1', and an empty object gives undefined.
    getId: ({ id, transaction }) => transaction?.id ?? id,
  },

  ScheduledTransferDetail: {
    component: () => ScheduledTransferDetailsScreen,
    options: NO_TITLE,
    // The parameters are a union of shapes, and the `in` checks tell them apart for the compiler
    // as well. `{ transferId: 'a1' }` gives 'a1', `{ paymentId: 'p4' }` gives 'p4', and `{
    // transfer: { id: 'b2' } }` passes both checks and gives 'b2'.
    getId: (params) => {
      // Tests whether the key exists, not whether it has a value. `{ transferId: undefined }`
      // therefore returns undefined here and never reaches the cases below, so callers should
      // leave out a key that they have no value for.
      if ('transferId' in params) {
        return params.transferId;
      }
      if ('paymentId' in params) {
        return params.paymentId;
      }
      // The last case has to cover parameters without any of the three keys, as well as a
      // `transfer` that is undefined. Both give undefined, so the screen has no record ID.
      return 'transfer' in params ? params.transfer?.id : undefined;
    },
  },
  LoanPayByCard: {
    component: () => LoanPaymentScreen,
    options: createPaymentHeaderOptions('screen-title-loan-by-card-form', 'Make a payment'),
  },
  LoanOptionality: {
    // Has the same English fallback as `LoanPayByCard`, but its own translation ID, so the two
    // titles can differ in other languages.
    component: () => LoanPaymentOptionalityScreen,
    options: createPaymentHeaderOptions('screen-title-loan-optionality-form', 'Make a payment'),
  },
  TransferReview: { component: () => OlderTransferReview, options: { headerTitle: '', presentation: 'modal' } },
  BillPay: { component: () => BillPayScreen, options: createPaymentHeaderOptions('screen-title-billpay', 'Bill pay') },
  M2M: { component: () => M2MScreen, options: createPaymentHeaderOptions('screen-title-m2m', 'Member to member') },
  TransferFundsHome: { component: () => AccountSelect, options: TRANSFER_FUNDS },
  TransferFundsDetails: { component: () => TransferFundsDetails, options: TRANSFER_FUNDS },
  TransferFundsReview: { component: () => TransferReview, options: TRANSFER_FUNDS },

  WireRecipient: { component: () => WireRecipientScreen, options: WIRE },
  WireSource: { component: () => WireSourceScreen, options: WIRE },
  EnhancedWireSource: { component: () => WireSourceEnhancedScreen, options: WIRE },
  FedwireTemplateSelector: { component: () => WireTemplateScreens.TemplateSelector, options: WIRE },
  FedwireTemplateDetailsSelector: { component: () => WireTemplateScreens.DetailsSelector, options: WIRE },
  FedwireTemplateReview: {
    // The title is blank, but the payment style is still set, so a title that the screen sets
    // later would match those of the other wire screens.
    component: () => WireTemplateScreens.Review,
    options: { headerTitle: '', headerTitleStyle: MONEY_TITLE },
  },
  WireTemplates: { component: () => TemplatesHome, options: NO_TITLE },
  AddOrEditTemplate: { component: () => AddOrEditTemplate },
  ManageRecipients: { component: () => ManageRecipients, options: NO_TITLE },
  ACHPaymentsHome: { component: () => ACHPaymentsHomeScreen, options: ACH_PAYMENT },
  ACHPaymentDetails: { component: () => PaymentDetails, options: ACH_PAYMENT },
  ACHPaymentAdditionalDetails: { component: () => ACHPaymentAdditionalDetails, options: ACH_PAYMENT },
  ACHPaymentReview: { component: () => ACHPaymentReview, options: NO_TITLE },

  AccessManagerUserList: { component: () => AccessManagerUserList, options: NO_TITLE },
  AccessManagerUserSearch: { component: () => AccessManagerUserSearch, options: NO_HEADER },
  AccessManagerNewUser: { component: () => AccessManagerNewUser, options: NO_TITLE },
  AccessManagerEditUser: { component: () => AccessManagerEditUser, options: NO_TITLE, getId: readId },
  DualApprovalsScreen: { component: () => DualApprovalsScreen, options: NO_TITLE },

  Cards: { component: () => CardsScreen, route: 'card', options: NO_TITLE },
  CardDetails: { component: () => CardDetailsNavigator, route: 'card/:id', options: GREY, getId: readId },
  CardReplace: {
    // The path extends that of `CardDetails` by one segment: `card/12` leads to the details and
    // `card/12/replace` to this screen. In both cases `:id` becomes the parameter `id`, which
    // `readId` returns as '12'.
    component: () => CardReplaceReasonScreen,
    route: 'card/:id/replace',
    options: NO_TITLE,
    getId: readId,
  },
  CardReplaceConfirm: { component: () => CardReplaceConfirmScreen, options: NO_TITLE, getId: readId },
  CardReplaceAddToWallet: { component: () => CardReplaceAddToWalletScreen, options: NO_HEADER },
  CardTravelNote: { component: () => CardTravelNoteScreen, options: GREY, getId: readId },
  CardLimitIncrease: { component: () => CardLimitIncreaseScreen, options: GREY, getId: readId },

  Support: { component: () => MessageCenterScreen, options: NO_HEADER },
  Thread: {
    // `ThreadNew` displays the same component, but as a modal and without `getId`, because there
    // is no existing thread to identify. A change to `SupportThreadScreen` has to work for both
    // routes.
    component: () => SupportThreadScreen,
    route: 'messages/:id',
    options: NO_HEADER,
    // Accepts either the thread itself or only its ID. A deep link such as `messages/7` can only
    // supply the ID, so this gives '7', while a passed `thread` takes precedence.
    getId: ({ id, thread }) => thread?.id ?? id,
  },
  ThreadNew: { component: () => SupportThreadScreen, options: { headerShown: false, presentation: 'modal' } },
  SearchThreads: { component: () => SearchThreads, options: NO_HEADER },
  HelpCenter: {
    component: () => HelpCenter,
    options: createTitleOptions('screen-title-help-center', 'Help center'),
  },

  RDCReceipt: {
    // With neither a header nor the swipe gesture on iOS, the screen's own controls have to offer
    // the way out.
    component: () => RDCReceiptScreen,
    options: { headerShown: false, presentation: 'modal', gestureEnabled: false },
  },
  Deposits: {
    component: () => DepositsScreen,
    options: createTitleOptions('screen-title-deposits', 'Deposit history'),
  },
  DepositDetail: {
    component: () => DepositDetailScreen,
    options: createTitleOptions('screen-title-deposit-details', 'Deposit details'),
    // Only the passed record identifies the screen, since there is no bare ID to fall back to as
    // in `TransactionDetail`. Without a `deposit` the result is undefined.
    getId: ({ deposit }) => deposit?.id,
  },
  Statement: {
    component: () => StatementScreen,
    options: createTitleOptions('screen-title-statement', 'Monthly statement'),
    getId: ({ statement }) => statement?.id,
  },
  Statements: {
    component: () => StatementsScreen,
    options: createTitleOptions('screen-title-statements', 'Statements'),
  },
  StatementsSSOPerAccount: {
    // Uses the same translation ID as `Statements`, so members see one title whichever of the two
    // screens opens. Changing the translation affects both.
    component: () => StatementSSOPerAccount,
    options: createTitleOptions('screen-title-statements', 'Statements'),
  },
  PaperlessStatementsSetting: {
    component: () => PaperlessStatementsScreen,
    route: 'settings/paperless',
    options: NO_TITLE,
  },
  PDF: { component: () => PDFScreen },

  AlertRule: { component: () => AlertRuleScreen, options: GREY },
  CustomAlerts: { component: () => CustomAlertsScreen, options: GREY },
  CreateCustomAlert: { component: () => CreateCustomAlertScreen, options: GREY },
  SecurityAlerts: {
    component: () => SecurityAlertsScreen,
    options: { ...GREY, ...createTitleOptions('screen-title-security-alerts', 'Security alerts') },
  },
  ProfileEdit: { component: () => ProfileScreen, route: 'profile', options: NO_TITLE },
  Legal: { component: () => LegalScreen },
  ManageMFADevices: { component: () => ManageMFADevices, options: NO_TITLE },
  SudoPrompt: {
    // The only entry that sets `isNeededAtStart`. The others leave it undefined, so readers of the
    // flag must treat undefined as false.
    component: () => SudoScreen,
    options: { headerShown: false, presentation: 'modal' },
    isNeededAtStart: true,
  },

  Billshark: {
    component: () => BillsharkScreen,
    options: createTitleOptions('screen-title-billshark', 'Lower bills'),
  },
  BillsharkStatus: {
    component: () => BillsharkStatusScreen,
    options: createTitleOptions('screen-title-billshark-status', 'Bill negotiation history'),
  },
  BillsharkStatusDetail: {
    component: () => BillsharkStatusDetailScreen,
    options: createTitleOptions('screen-title-billshark-status-detail', 'Bill Negotiation Status'),
  },
  Insurance: {
    component: () => InsuranceScreen,
    options: createTitleOptions('screen-title-insurance', 'Insurance'),
  },
  Locator: { component: () => LocatorScreen, options: LOCATOR },
  ReferAMember: {
    component: () => ReferAMemberScreen,
    options: createTitleOptions('screen-title-refer-a-member', 'Refer a Member'),
  },
  DirectDeposit: { component: () => DirectDeposit, route: 'direct_deposit', options: NO_TITLE },
  DirectDepositSSO: { component: () => DirectDepositSSO, options: NO_HEADER },
  DirectDepositManual: { component: () => DirectDepositManual, options: DIRECT_DEPOSIT_FORM },
  DirectDepositManualSuccess: { component: () => DirectDepositManualSuccess, options: DIRECT_DEPOSIT_FORM },
  Trends: { component: () => TrendsScreen },
  TrendsAccounts: {
    component: () => MxConnectionsScreen,
    options: createTitleOptions('screen-title-trends-accounts', 'Accounts'),
  },
  TrendsBudgets: {
    component: () => MxBudgetsScreen,
    options: createTitleOptions('screen-title-trends-budgets', 'Budgets'),
  },
  TrendsDebts: {
    component: () => MxDebtsScreen,
    options: createTitleOptions('screen-title-trends-debts', 'Debts'),
  },
  TrendsHistory: {
    // Route and component names don't match in this group: `TrendsHistory` displays
    // `MxTrendsScreen`, `TrendsAccounts` displays `MxConnectionsScreen`, and the route `Trends`
    // displays the separate `TrendsScreen`.
    component: () => MxTrendsScreen,
    options: createTitleOptions('screen-title-trends-history', 'History'),
  },
  TrendsNetWorth: {
    component: () => MxNetWorthScreen,
    options: createTitleOptions('screen-title-trends-net-worth', 'Net Worth'),
  },
  TrendsSpending: {
    component: () => MxSpendingScreen,
    options: createTitleOptions('screen-title-trends-spending', 'Spending'),
  },
  DacopWebview: {
    component: () => DacopWebview,
    options: createTitleOptions('screen-title-open-account', 'Open an account'),
  },
  SubscriptionManagement: {
    // The first segment is `cards`, not `card`, so the pattern `card/:id` of `CardDetails` doesn't
    // match this path and can't take 'subscriptions' for an ID.
    component: () => SubscriptionManagement,
    route: 'cards/subscriptions',
    options: GREY,
  },
  SubscriptionDetails: { component: () => SubscriptionDetails, options: GREY },
};

/** Screens that only exist in builds for developers. */
const forDevelopers: Definitions<'KitchenSink'> = {
  KitchenSink: { component: () => KitchenSink, route: 'kitchen_sink', options: { headerTitle: 'Kitchen Sink' } },
};

/**
 * Sets `title` instead of `headerTitle`, which leaves the text blank at first. As `headerTitle`
 * would take precedence, a title that the screen sets later can still appear this way.
 */
const always: Definitions<'Webview'> = {
  Webview: { component: () => WebViewScreen, options: { title: '' } },
};

/**
 * Uses the widest parameter type, because one list holds screens with different parameters. The
 * link between a name and its parameters is therefore checked in the tables, but no longer known
 * to code that reads the list.
 */
export interface Route extends RouteDefinition<object | undefined> {
  /**
   * The key of the entry in its table. Navigation refers to a screen by this name, so it must be
   * unique across the tables.
   */
  name: string;
  /** True if the screen requires a signed-in member, false if it is only available before the sign-in. */
  requireAuthentication: boolean;
}

/**
 * Flattens one table into a list. All entries of a call get the same `requireAuthentication`,
 * which is why the screens are split into tables by access.
 */
function toRoutes(
  definitions: Record<string, RouteDefinition<object | undefined>>,
  requireAuthentication: boolean,
): Route[] {
  // `Object.entries` keeps the order in which these keys are written, so `Login` stays first among
  // the signed-out routes as long as it is first in `signedOut`. `name` and the flag come after
  // the spread and thus can't be overridden by a definition. The entry `Cards` becomes its own
  // properties plus `name: 'Cards'` and `requireAuthentication: true`.
  return Object.entries(definitions).map(([name, definition]) => ({ ...definition, name, requireAuthentication }));
}

/** All screens of the navigation stack, the tabs and the deep links. */
export const Routes = [
  ...toRoutes(signedIn, true),
  ...(buildConfiguration.SHOW_KITCHEN_SINK ? toRoutes(forDevelopers, true) : []),
  ...toRoutes(signedOut, false),
];

/** Screens that are available before and after the sign-in. They still close when a member signs in or out. */
export const AlwaysAccessibleRoutes = toRoutes(always, false);

/**
 * Built once, when the module loads. It contains `KitchenSink` only if `SHOW_KITCHEN_SINK` was set
 * at that time; changing the configuration later has no effect on the set or on `Routes`.
 */
const names: ReadonlySet<string> = new Set([...Routes, ...AlwaysAccessibleRoutes].map(({ name }) => name));

/**
 * Checks a name that is only known at run time and narrows its type for the code that follows. The
 * comparison is exact: 'Cards' is available, 'cards' isn't. A false result doesn't prove that the
 * name is missing from `RouteName`, since `KitchenSink` is a valid name that some builds leave
 * out. The result also says nothing about the sign-in, because the set mixes routes from both
 * sides; callers have to check `requireAuthentication` for that.
 */
export function isRouteAvailable(name: string): name is RouteName {
  return names.has(name);
}
