/*
 * Supplies the route parameters with which the screen walker opens screens directly, without the
 * steps that normally lead there. `AskingScreen` computes the screens whose parameters can't be
 * undefined, minus those in `OPENED_BY_OTHERS`, and the type of `SHOWN` demands an entry for each.
 * A new screen with required parameters therefore fails type checking until it is added to one of
 * the two. The walker also searches the entries as JSON for "ada": for Carl it skips `CardDetails`
 * with "card-ada-debit", but still opens `AlertRule`.
 */
import { createSamplePdf, listStatements } from '../practice-bank/areas/documents/records.ts';
import { createBank } from '../practice-bank/bank.ts';
import type { ScreenParameters } from '../src/hooks/navigation/routes.ts';

/** Screens that need callbacks from the previous screen, so tests can't open them directly. */
export const OPENED_BY_OTHERS = ['RDCReceipt'] as const;

/** Screens with required route parameters. */
type AskingScreen = Exclude<
  { [Name in keyof ScreenParameters]: undefined extends ScreenParameters[Name] ? never : Name }[keyof ScreenParameters],
  (typeof OPENED_BY_OTHERS)[number]
>;

/**
 * Shared by the sign-in screen and `SudoPrompt`, which both take a list of devices.
 */
const devices = [{ id: 'SMSDevice/1', name: 'Text message' }];

/**
 * With 51 characters, this shows how three of the screens cope with a long account name.
 */
const LONG_NAME = 'Wasatch Front Community Development Checking - 0001';

/**
 * The spread comes last, so the fields of the document replace the two defaults. If the list has
 * no entry, spreading undefined adds nothing and the defaults remain, which keeps both fields
 * present. The bank created here exists just for this lookup when the module loads, separate from
 * a bank that a test runs.
 */
const LAST_STATEMENT = { id: '', created_at: '', ...listStatements(createBank(), 'member-ada')[0]?.document };

/**
 * Embeds the whole file in the URL, so the screens that show it need no server to load it from.
 */
const SAMPLE_PDF = `data:application/pdf;base64,${createSamplePdf().toString('base64')}`;

/** Route parameters of the screens. The ids refer to Ada's data at the practice bank. */
export const SHOWN: Partial<ScreenParameters> & Pick<ScreenParameters, AskingScreen> = {
  AccessManagerEditUser: { id: 'colleague-vera' },
  Account: { id: 'ada-checking' },
  AccountExternal: { id: 'ada-granite' },
  AccountServices: { screen: 'EditAccountName', params: { id: 'ada-checking' } },
  AlertRule: { key: 'low_available_balance' },
  BillsharkStatusDetail: {
    billsharkBill: {
      bill_id: '1',
      provider_name: 'Champlain Valley Gas and Electric',
      original_bill_amount: 1234567,
      modified_date_time: '2026-12-28T12:00:00.000Z',
      stage: 'New Savings - Aging',
      total_savings: 123456,
      total_monthly_savings: 12345,
    },
  },
  CardDetails: { id: 'card-ada-debit' },
  CardLimitIncrease: { id: 'card-ada-debit' },
  CardReplace: { id: 'card-ada-debit' },
  CardReplaceAddToWallet: { id: 'card-ada-debit' },
  CardReplaceConfirm: { id: 'card-ada-debit', reason: 'lost' },
  CardTravelNote: { id: 'card-ada-debit' },
  DacopWebview: { url: 'about:blank' },
  DepositDetail: { deposit: { id: 'deposit-ada-1', amount: 123456789, updated_at: '2026-12-28T12:00:00.000Z' } },
  DirectDepositManualSuccess: { pdfDataString: SAMPLE_PDF },
  DirectDepositSSO: { token: '' },
  EnrollWebview: { url: 'about:blank' },
  Login2FAScreen: { username: 'ada', password: '', devices },
  LoanOptionality: { toAccount: { id: 'ada-mortgage' } },
  LoanPayByCard: { toAccount: { id: 'ada-mortgage' } },
  PDF: {
    source: { uri: SAMPLE_PDF },
    screenTitle: 'Sample PDF',
    shareFileProps: { filename: 'sample' },
    showPageNavigationBar: true,
  },
  ScheduledTransferDetail: {
    transfer: { id: '1', institution_account: 'ada-checking', amount: 123456789 },
    from: LONG_NAME,
    to: 'Champlain Valley Printing and Binding',
    amount: 1234567.89,
    frequency: 'Every two weeks',
    isPending: false,
  },
  Statement: { statement: LAST_STATEMENT },
  SubscriptionDetails: { cardId: 'card-ada-debit', merchantName: 'Lantern Films' },
  SudoPrompt: { devices },
  Thread: { id: 'thread-ada-card' },
  TransactionDetail: {
    transaction: {
      id: '1',
      account_id: 'ada-checking',
      amount: -123456789,
      description: 'Champlain Valley Printing and Binding',
      settled_at: '2026-12-28T12:00:00.000Z',
    },
  },
  TransferReview: {
    review: {
      title: 'Review your transfer',
      amount: 123456789,
      sections: [
        {
          title: 'Details',
          rows: [
            ['From', LONG_NAME],
            ['Date', '12/30/2026', 'The next business day'],
          ],
        },
      ],
      buttonLabel: 'Send money',
    },
    runProps: { action: { url: '' } },
    logging: { eventName: '' },
  },
  Webview: {
    uriParams: { html: '<html lang="en"><title>Terms</title><body>Terms</body></html>' },
    title: 'Terms of Service',
  },
  WireRecipient: {
    amount: 123456789,
    accountId: 'ada-checking',
    wireRecipientId: '',
    memo: 'Invoice 2217',
    wireReason: '',
    displayAccount: LONG_NAME,
  },
};
