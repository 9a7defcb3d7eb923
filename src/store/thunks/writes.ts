/*
 * Defines the thunks that send a member's entries to the bank and its partners and put the replies
 * in the older slices. Each passes `createWriteThunk` a `send` that builds the request and a
 * `receive` that turns the reply into an action, in most cases with `start` and `cancel` for the
 * slice's progress flags. `receive` also gets the arguments of `send`, which some thunks use to
 * file a reply. Cards, bills, policies, deposits and payments go through `pay`; the other requests
 * to the bank go through `post` or `put`, which both end in `sendSigned`. Form values are
 * converted to the server's field names, days and cents just before sending.
 */
import { format } from 'date-fns/format';
import { RENTERS } from '@/api/constants';
import {
  type AccountRecord,
  type AccountsReply,
  accountsActions,
  type Cents,
  type Dollars,
  formatUtils,
  type RequestOptions,
  utils,
} from '@/library';
import * as older from '../older/actionCreators';
import {
  type CardToken,
  type DepositsReply,
  type InsurancePolicy,
  type InsuranceQuote,
  readNewPayment,
  readPolicy,
  type ThreadRecord,
} from '../older/records';
import type { AppThunk } from '../setupStore';
import { selectSessionId } from '../slices/session';
import { createWriteThunk } from './createWriteThunk';
import { pay } from './pay';
import { SessionEndedError, sendSigned } from './sendSigned';

/**
 * `options` is spread after the method and the payload, so a caller can replace either. `put`
 * relies on this order.
 */
function post<Reply>(url: string, payload: unknown, options?: RequestOptions): AppThunk<Promise<Reply>> {
  return sendSigned({ url, options: { method: 'POST', payload, ...options } });
}

function put<Reply>(url: string, payload: unknown): AppThunk<Promise<Reply>> {
  return post(url, payload, { method: 'PUT' });
}

/** Formats a date in local time, because forms store a birthday as local midnight. */
function toDay(date: Date): string {
  // Formatting in UTC could shift the day: two hours ahead of UTC, local midnight on 31 January is
  // still 22:00 on 30 January there.
  return format(date, 'yyyy-MM-dd');
}

/** Returns null instead of 0 for an empty amount. */
function toCents(amount: Dollars | string | null | undefined): Cents | null {
  // '19.99' becomes 1999. The number 0 is falsy and needs its own check to be converted like other
  // amounts, while '', null and undefined give null.
  return amount || amount === 0 ? utils.zeroDecimalAmount(amount) : null;
}

export const CARD_TEXTS = {
  success: 'Your card is registered with Billshark.',
  error: 'Your card could not be registered with Billshark.',
  // The bill is only sent after the card has been registered.
  unknown: 'Your bill was not sent to Billshark. Please try again.',
};

/**
 * Unlike the other sets of texts, this one has `known`, for a bill that arrived in an earlier try
 * with other form entries.
 */
export const BILL_TEXTS = {
  success: 'Billshark has your bill.',
  error: 'Your bill could not be sent to Billshark.',
  unknown:
    'Your bill may already have reached Billshark. Please check your negotiation history before sending it again.',
  known:
    'Billshark has this bill from an earlier try. Fill in the form as you did then to hear what became of it. If your negotiation history doesn’t show the bill in an hour, take a new photo of it.',
};

interface BillsharkUserForm {
  /**
   * A string, because leading zeros count: '0131' must not become 131.
   */
  tinLastFour: string;
  dateOfBirth: Date;
}

/** @deprecated Use `useStoredRequest`. */
export const createBillsharkUserIfNeeded = createWriteThunk({
  isRunning: ({ billsharkUser }) => billsharkUser.isCreating,
  busyText: 'The account is already being made.',
  start: older.createBillsharkUser,
  send: ({ tinLastFour, dateOfBirth }: BillsharkUserForm) =>
    post('billshark/user/', { tin_last_four: tinLastFour, date_of_birth: toDay(dateOfBirth) }),
  receive: older.receiveBillsharkUser,
  cancel: older.invalidateBillsharkUser,
});

/** @deprecated Use `usePaymentRequest`, which prevents duplicates. */
export const createBillsharkPaymentIfNeeded = createWriteThunk({
  isRunning: ({ billsharkPayment }) => billsharkPayment.isCreating,
  busyText: 'A card is already being registered.',
  start: older.createBillsharkPayment,
  send: (cardToken: string) => pay('billshark/payment/', { card_token: cardToken }, { texts: CARD_TEXTS }),
  // Takes no argument, so nothing from the partner's reply is passed on to the store here.
  receive: () => older.receiveBillsharkPayment(),
  cancel: older.invalidateBillsharkPayment,
});

interface BillsharkBillForm {
  amount?: Dollars | string | null;
  accountPin?: string;
  specialInstructions?: string;
}

/** @deprecated Use `usePaymentRequest`, which prevents duplicates. */
export const createBillsharkBillIfNeeded = createWriteThunk({
  isRunning: ({ billsharkBill }) => billsharkBill.isCreating,
  busyText: 'A bill is already being sent.',
  start: older.createBillsharkBill,
  send: (providerId: string | number, form: BillsharkBillForm, images: { uri: string }[]) => {
    // The provider and the photos identify a bill for `pay`. Amount, passcode and instructions
    // stay out of `unique`, so the same photos with a corrected amount still count as the same
    // bill.
    const bill = { provider_id: providerId, bill_images: images.map(({ uri }) => uri) };
    return pay(
      'billshark/bills/',
      {
        ...bill,
        amount: toCents(form.amount),
        provider_passcode: form.accountPin ?? '',
        special_instructions: form.specialInstructions ?? '',
      },
      { texts: BILL_TEXTS, unique: bill },
    );
  },
  receive: older.receiveBillsharkBill,
  cancel: older.invalidateBillsharkBill,
});

interface BillsharkAnswer {
  missingInformationQuestion: string | null;
  missingInformationResponse: string;
}

/** @deprecated Use `useStoredRequest`. */
export const updateBillsharkBillIfNeeded = createWriteThunk({
  // Reads `isUpdating` and not `isCreating`, so sending a bill and answering a question about one
  // are tracked separately. Both store their reply through `receiveBillsharkBill`.
  isRunning: ({ billsharkBill }) => billsharkBill.isUpdating,
  busyText: 'Another answer is already being sent.',
  start: older.updateBillsharkBill,
  send: (billId: string, answer: BillsharkAnswer) =>
    put(`billshark/bills/${billId}/`, {
      missing_information_question: answer.missingInformationQuestion,
      missing_information_response: answer.missingInformationResponse,
    }),
  receive: older.receiveBillsharkBill,
  cancel: older.invalidateBillsharkBill,
});

export interface InsuranceApplicant {
  user: { email: string; firstName: string; lastName: string; dateOfBirth: Date };
  address: { streetAddress: string; streetAddress2?: string; city: string; regionCode: string; postalCode: string };
}

/**
 * `type` decides which answers are sent. For a renter, `createQuotePayload` leaves out the
 * optional ones even if they are filled in.
 */
export interface InsuranceAnswers {
  type: string;
  burglarAlarm: boolean;
  fireAlarm: boolean;
  dogBitingHistory: boolean;
  // Questions for homeowners only.
  squareFeet?: string;
  singleFamily?: boolean;
  primaryHome?: boolean;
  mortgage?: boolean;
}

/**
 * Converts the form to the partner's nested structure. Types other than `RENTERS` count as owners,
 * so a new type needs the homeowner answers too.
 */
function createQuotePayload({ user, address }: InsuranceApplicant, answers: InsuranceAnswers) {
  const { type, burglarAlarm, fireAlarm, squareFeet, singleFamily, primaryHome, mortgage } = answers;
  // Spreading `false` adds nothing, so a renter's request lacks the owner keys altogether instead
  // of containing empty ones. `property` then has two keys, against five for an owner, and
  // `mortgage` is missing from the top level.
  const isOwner = type !== RENTERS;
  return {
    type,
    user: {
      email: user.email,
      first_name: user.firstName,
      last_name: user.lastName,
      date_of_birth: toDay(user.dateOfBirth),
    },
    address: {
      street_address: address.streetAddress,
      street_address_2: address.streetAddress2 ?? '',
      city: address.city,
      region_code: address.regionCode,
      postal_code: address.postalCode,
    },
    property: {
      burglar_alarm: burglarAlarm,
      fire_alarm: fireAlarm,
      ...(isOwner && { square_ft: squareFeet, single_family: singleFamily, primary_home: primaryHome }),
    },
    dog_biting_history: answers.dogBitingHistory,
    ...(isOwner && { mortgage }),
  };
}

type QuoteReply = { quote: InsuranceQuote };

/** @deprecated Use `useStoredRequest`. */
export const createInsuranceQuoteIfNeeded = createWriteThunk({
  isRunning: ({ insuranceQuote }) => insuranceQuote.isCreating,
  busyText: 'A quote is already being made.',
  start: older.createInsuranceQuote,
  send: (applicant: InsuranceApplicant, answers: InsuranceAnswers) =>
    post<QuoteReply>('insurance/quote/', createQuotePayload(applicant, answers)),
  receive: older.receiveInsuranceQuote,
  cancel: older.invalidateInsuranceQuote,
});

/**
 * The partner only accepts one changed field per request.
 * @deprecated Use `useStoredRequest`.
 */
export const updateInsuranceQuoteIfNeeded = createWriteThunk({
  start: older.updateInsuranceQuote,
  send: (quoteId: string, change: Record<string, unknown>) => {
    // An empty change leaves `field` undefined, and two fields leave one in `others`. Both cases
    // throw before a request exists.
    const [field, ...others] = Object.entries(change);
    if (!field || others.length > 0) {
      throw new Error('A request can only change one field of a quote.');
    }
    const [name, value] = field;
    // `{ lossOfUse: 600000 }` is sent as `{ loss_of_use: 600000 }`. The value isn't converted.
    return put<QuoteReply>(`insurance/quote/${quoteId}/`, { [formatUtils.camelToSnake(name)]: value });
  },
  // Ignores the response if the member has requested another quote in the meantime.
  receive:
    (reply, quoteId): AppThunk =>
    (dispatch, getState) => {
      // `quoteId` is the id that the change was sent for. If no quote is stored any more, the
      // comparison with undefined fails and the reply is ignored as well.
      if (getState().insuranceQuote.data?.id === quoteId) {
        dispatch(older.receiveInsuranceQuote(reply));
      }
    },
  cancel: older.invalidateInsuranceQuote,
});

export const POLICY_TEXTS = {
  success: 'Lemonade has received your order.',
  error: 'Your Lemonade policy could not be activated.',
  unknown:
    'Your Lemonade policy may already be active, and your card charged. Please check with Lemonade before buying another.',
};

/** @deprecated Use `usePaymentRequest`, which prevents duplicates. */
export const createInsurancePolicyIfNeeded = createWriteThunk({
  isRunning: ({ insurancePolicy }) => insurancePolicy.isCreating,
  busyText: 'A policy is already being bought.',
  start: older.createInsurancePolicy,
  // Both arguments are strings, so the compiler can't notice if they are swapped: the card token
  // comes first. `tos_approved` is a constant, so the member's agreement has to be obtained before
  // the dispatch.
  send: (cardTokenId: string, quoteId: string) =>
    pay<{ policy: InsurancePolicy }>(
      'insurance/policy/',
      { quote_id: quoteId, card_token_id: cardTokenId, tos_approved: true },
      { read: readPolicy, texts: POLICY_TEXTS },
    ),
  receive: older.receiveInsurancePolicy,
  cancel: older.invalidateInsurancePolicy,
});

interface DepositForm {
  accountId: string;
  amount: Dollars | string;
  /**
   * Passed on unchanged if it is defined. Even false or null is sent; undefined omits the key.
   */
  ignoreWarnings?: unknown;
}

/** @deprecated Use `usePaymentRequest`, which prevents duplicates. */
export const createDepositIfNeeded = createWriteThunk({
  isRunning: ({ deposits }) => deposits.isCreating,
  start: older.createDeposit,
  // The request contains both `front` and `back` and may take up to 60 seconds. These two alone
  // form `unique`, so sending them again with another amount or with `ignoreWarnings` still counts
  // as the same deposit.
  send: ({ accountId, amount, ignoreWarnings }: DepositForm, front: string, back: string) =>
    pay<DepositsReply>(
      'deposits/',
      {
        account_id: accountId,
        amount: toCents(amount),
        front,
        back,
        ...(ignoreWarnings !== undefined && { ignore_warnings: ignoreWarnings }),
      },
      { timeoutMilliseconds: 60_000, unique: { front, back } },
    ),
  receive: older.receiveDeposits,
  cancel: older.invalidateDeposit,
});

/** @deprecated Use `usePaymentRequest`, which prevents duplicates. */
export const createPaymentIfNeeded = createWriteThunk({
  isRunning: ({ payments }) => payments.isCreating,
  busyText: 'Already attempting to create payment',
  start: older.createPayment,
  // Renames the top-level keys, for example `payeeId` to `payee_id`. Keys inside nested values
  // keep their form, and the amount is sent as given, without `toCents`.
  send: (payment: Record<string, unknown>) =>
    pay<Parameters<typeof older.createdPayment>[0]>(
      'payments/',
      Object.fromEntries(Object.entries(payment).map(([name, value]) => [formatUtils.camelToSnake(name), value])),
      { read: readNewPayment },
    ),
  receive: older.createdPayment,
  cancel: older.invalidatePayment,
});

interface PaymentCard {
  number: string;
  expirationMonth: string | number;
  expirationYear: string | number;
  cvc: string;
  /** The partner's client, which was created with `stripeKey`. */
  stripeClient: { createToken(card: object): Promise<CardToken> };
  stripeKey: string;
}

/** Sends the card directly to the tokenisation service. Neither the bank nor the store receives its number. */
export const createStripeTokenIfNeeded = createWriteThunk({
  isRunning: ({ stripeToken }) => stripeToken.isCreating,
  busyText: 'Another card is already being linked.',
  start: older.createStripeToken,
  send:
    ({ stripeClient, number, expirationMonth, expirationYear, cvc }: PaymentCard): AppThunk<Promise<CardToken>> =>
    async (_dispatch, getState) => {
      // This request doesn't go through `sendSigned`, so the thunk compares the session id before
      // and after the wait itself. A sign-out changes the id.
      const session = selectSessionId(getState());
      const card = { number, exp_month: expirationMonth, exp_year: expirationYear, cvc };
      const response = await stripeClient.createToken(card);
      // Comes before the check for an error, so that a late refusal is dropped like a late token.
      if (selectSessionId(getState()) !== session) {
        throw new SessionEndedError('The session ended before the card token was received.');
      }
      // The client reports a refused card in a resolved response. The response is attached to the
      // thrown error, so that a caller can read `response.error.message`.
      if (response.error) {
        throw Object.assign(new Error('bad stripe response code'), { response });
      }
      return response;
    },
  // The second parameter is the card that was given to `send`. Its `stripeKey` becomes the key
  // under which the token is stored.
  receive: (token, { stripeKey }) => older.receiveStripeToken(token, stripeKey),
  cancel: older.failStripeToken,
});

/**
 * Leaves out empty and missing parts: 'Hi' with an empty url gives `{ body: 'Hi' }`, and no
 * arguments give an empty object.
 */
function createMessagePayload(body?: string, url?: string) {
  return { ...(body && { body }), ...(url && { url }) };
}

/** @deprecated Use `useStoredRequest`. */
export const createThread = createWriteThunk({
  send: (subject: string, body?: string, url?: string) =>
    post<Parameters<typeof older.createdThread>[0]>('threads/', { subject, ...createMessagePayload(body, url) }),
  receive: older.createdThread,
});

/** @deprecated Use `useStoredRequest`. */
export const createMessage = createWriteThunk({
  send: ({ id }: Pick<ThreadRecord, 'id'>, body?: string, url?: string) =>
    post<Parameters<typeof older.createdMessage>[1]>(`threads/${id}/messages/`, createMessagePayload(body, url)),
  // The thread is the object that was given to `send`, and it tells the store where the new
  // message belongs. `createdMessage` expects it before the reply, the reverse of the order here.
  receive: (reply, thread) => older.createdMessage(thread, reply),
});

/** @deprecated Use `useStoredRequest`. */
export const postAccount = createWriteThunk({
  send: (body: object) => post<AccountsReply>('accounts/', body),
  // The wrapper passes on the reply alone, without the arguments of `send` that follow it.
  receive: (reply) => accountsActions.receive(reply),
});

/**
 * Verifies an external account, usually by the two small deposits that the bank sent to it.
 * @deprecated Use `useStoredRequest`.
 */
export const verifyAccount = createWriteThunk({
  // The amounts are already in cents and are sent unchanged, unlike the dollar amounts of the bill
  // and deposit forms.
  send: (accountId: AccountRecord['id'], body: { amounts: Cents[] }) =>
    post<AccountsReply>(`accounts/${accountId}/verify`, body),
  // If an account list is being fetched when this reply arrives, the list is requested again,
  // because it may still show the account as unverified.
  receive: (reply) => accountsActions.receive(reply),
});
