import { type Cents, createRecordReader } from '@/library';

// Records of the older screens. Fields that only a partner's screens use aren't validated.

/** Opening hours of the institution's support. */
export interface ScheduleRecord {
  /** Weekdays in lower-case English, such as "monday". */
  work_days?: string[];
  /** UTC offset of the institution's time zone, negative west of Greenwich. */
  utc_offset_hours?: number;
  /** Opening and closing time in minutes after midnight, in the institution's time zone. */
  open_minutes?: number;
  close_minutes?: number;
}

export interface SupportOverviewRecord {
  median_response_seconds?: number;
}

export interface OfferRecord {
  /** Place in the application where the offer is shown, such as "welcome". */
  location: string;
  title?: string;
  description?: string;
  action_text?: string | null;
  icon?: string;
  url?: string | null;
}

export interface AppVersionRecord {
  status?: string;
}

export interface BillsharkProvider {
  provider_id: string | number;
  provider_name: string;
}

/** A bill that a partner negotiates with the service provider. */
export interface BillsharkBill {
  bill_id: string;
  provider_name: string;
  original_bill_amount?: Cents;
  negotiation_start_time?: string;
  modified_date_time: string;
  /** Status of the negotiation, as named by the partner. */
  stage: string;
  total_savings?: Cents;
  total_monthly_savings?: Cents;
  missing_data?: { missing_information?: string };
}

export interface LegacyCard {
  id: string;
  last_four_digits?: string;
  state?: 'active' | 'inactive' | (string & {});
  /** First digits of the card number, which identify the card's brand. */
  bin?: string;
  /** Card image as SVG source. */
  svg?: string;
  /** Colour of the text on the card image. */
  card_text_color?: string;
}

/** A check deposited by photo. */
export interface DepositRecord {
  id: string;
  amount?: Cents;
  state?: string;
  created_at?: string;
  updated_at: string;
}

export interface ThreadRecord {
  id: string;
  state?: 'open' | 'closed' | (string & {});
  updated_at: string;
}

export interface MessageRecord {
  id: string;
  thread_id?: string;
  created_at: string;
}

export interface PaymentRecord {
  id: string;
  state?: string;
  send_date?: string;
  payee_id?: string;
}

/** The selected amount, and the amounts that can be selected instead. */
export interface CoverChoice {
  value: Cents;
  options: Cents[];
}

interface InsuranceCoverages {
  personal_property: CoverChoice;
  personal_liability: CoverChoice;
  loss_of_use: CoverChoice;
  medical_payments_to_others: CoverChoice;
  dwelling_limit?: CoverChoice;
}

export interface InsuranceQuote {
  id: string;
  type: string;
  monthly_premium_in_cents: Cents;
  base_deductible: CoverChoice;
  /** Start date of the insurance, with the earliest and latest dates that can be selected. */
  effective_date: { current_value: string; min_value: string; max_value: string };
  coverages: InsuranceCoverages;
  sample_policy_url?: string;
}

export interface InsurancePolicy {
  /** Policy number at the partner. */
  policy?: string;
  state?: 'active' | 'future' | (string & {});
}

/** Token with which a partner can charge a payment card. */
export interface CardToken {
  id?: string;
  [detail: string]: unknown;
}

const readSchedule = createRecordReader<ScheduleRecord>({
  'work_days?': ['text'],
  'utc_offset_hours?': 'number',
  'open_minutes?': 'number',
  'close_minutes?': 'number',
});

export const readSchedules = createRecordReader<{ schedules: ScheduleRecord[] }>({ schedules: [readSchedule] });

export const readSupportOverview = createRecordReader<{ support_overview: SupportOverviewRecord }>({
  support_overview: createRecordReader<SupportOverviewRecord>({ 'median_response_seconds?': 'number' }),
});

export const readOffers = createRecordReader<{ offers: OfferRecord[] }>({
  offers: [
    createRecordReader<OfferRecord>({
      location: 'text',
      'title?': 'text',
      'description?': 'text',
      'action_text?': 'text',
      'icon?': 'text',
      'url?': 'text',
    }),
  ],
});

export const readAppVersion = createRecordReader<{ app_version: AppVersionRecord }>({
  app_version: createRecordReader<AppVersionRecord>({ 'status?': 'text' }),
});

export const readProviders = createRecordReader<{ providers: BillsharkProvider[] }>({
  providers: [createRecordReader<BillsharkProvider>({ provider_id: 'text or number', provider_name: 'text' })],
});

/** Timestamps below this limit are in seconds. In seconds, the limit is the year 5138. */
const FIRST_MILLISECOND = 1e11;

/** Accepts a date string, or a Unix timestamp in seconds or milliseconds, which some partners send. */
function readTime(time: unknown): string {
  if (typeof time === 'number') {
    return new Date(time < FIRST_MILLISECOND ? time * 1000 : time).toISOString();
  }
  if (typeof time !== 'string' || Number.isNaN(Date.parse(time))) {
    throw new TypeError('The value is not a date or timestamp.');
  }
  return time;
}

const readBill = createRecordReader<BillsharkBill>({
  bill_id: 'id',
  provider_name: 'label',
  'original_bill_amount?': 'amount',
  'negotiation_start_time?': readTime,
  modified_date_time: 'label',
  stage: 'label',
  'total_savings?': 'amount',
  'total_monthly_savings?': 'amount',
  'missing_data?': createRecordReader<{ missing_information?: string }>({ 'missing_information?': 'text' }),
});

export const readBills = createRecordReader<{ bills: BillsharkBill[] }>({ bills: [readBill] });

interface Meta {
  total?: number;
  /** Cursor of the next page. */
  after?: string | null;
}

const readMeta = createRecordReader<Meta>({ 'total?': 'number', 'after?': 'text' });

const readCard = createRecordReader<LegacyCard>({
  id: 'id',
  'last_four_digits?': 'text',
  'state?': 'text',
  'bin?': 'text',
  'svg?': 'text',
  'card_text_color?': 'text',
});
const readDeposit = createRecordReader<DepositRecord>({
  id: 'id',
  'amount?': 'amount',
  'state?': 'text',
  'created_at?': 'text',
  updated_at: 'label',
});
const readThread = createRecordReader<ThreadRecord>({ id: 'id', 'state?': 'text', updated_at: 'label' });
const readMessage = createRecordReader<MessageRecord>({ id: 'id', 'thread_id?': 'id', created_at: 'label' });
const readPayment = createRecordReader<PaymentRecord>({
  id: 'id',
  'state?': 'text',
  'send_date?': 'text',
  'payee_id?': 'id',
});

// These responses contain a list or, after a write, only the changed record.

export interface CardsReply {
  cards?: LegacyCard[] | null;
  card?: LegacyCard | null;
}

export interface DepositsReply {
  deposits?: DepositRecord[] | null;
  deposit?: DepositRecord | null;
  meta?: Meta;
}

export interface ThreadsReply {
  threads?: ThreadRecord[] | null;
  thread?: ThreadRecord | null;
  meta?: Meta;
}

export const readCards = createRecordReader<CardsReply>({ 'cards?': [readCard], 'card?': readCard });
export const readDeposits = createRecordReader<DepositsReply>({
  'deposits?': [readDeposit],
  'deposit?': readDeposit,
  'meta?': readMeta,
});
export const readThreads = createRecordReader<ThreadsReply>({
  'threads?': [readThread],
  'thread?': readThread,
  'meta?': readMeta,
});
export const readNewThread = createRecordReader<{ thread: ThreadRecord }>({ thread: readThread });
export const readMessages = createRecordReader<{ messages: MessageRecord[]; meta?: Meta }>({
  messages: [readMessage],
  'meta?': readMeta,
});
export const readNewMessage = createRecordReader<{ message: MessageRecord }>({ message: readMessage });
export const readPayments = createRecordReader<{ payments: PaymentRecord[]; meta?: Meta }>({
  payments: [readPayment],
  'meta?': readMeta,
});
export const readNewPayment = createRecordReader<{ payment: PaymentRecord }>({ payment: readPayment });

const readCover = createRecordReader<CoverChoice>({ value: 'amount', options: ['amount'] });

export const readQuote = createRecordReader<{ quote: InsuranceQuote }>({
  quote: createRecordReader<InsuranceQuote>({
    id: 'id',
    type: 'text',
    monthly_premium_in_cents: 'amount',
    base_deductible: readCover,
    effective_date: createRecordReader<InsuranceQuote['effective_date']>({
      current_value: readTime,
      min_value: readTime,
      max_value: readTime,
    }),
    coverages: createRecordReader<InsuranceCoverages>({
      personal_property: readCover,
      personal_liability: readCover,
      loss_of_use: readCover,
      medical_payments_to_others: readCover,
      'dwelling_limit?': readCover,
    }),
    'sample_policy_url?': 'text',
  }),
});
export const readPolicy = createRecordReader<{ policy: InsurancePolicy }>({
  policy: createRecordReader<InsurancePolicy>({ 'policy?': 'id', 'state?': 'text' }),
});
