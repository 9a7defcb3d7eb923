import { type Cents, createRecordReader } from '@/library';

// What the older screens show. Members that only a partner's screen knows stay unchecked.

/** When the support of the institution is there. */
export interface ScheduleRecord {
  /** Week-days in English and lower case. */
  work_days?: string[];
  /** How far the institution's clock is from UTC; negative west of Greenwich. */
  utc_offset_hours?: number;
  /** Both count from the institution's midnight. */
  open_minutes?: number;
  close_minutes?: number;
}

export interface SupportOverviewRecord {
  median_response_seconds?: number;
}

export interface OfferRecord {
  /** Where the offer is shown. */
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

/** What a partner negotiates with the provider of a service. */
export interface BillsharkBill {
  bill_id: string;
  provider_name: string;
  original_bill_amount?: Cents;
  negotiation_start_time?: string;
  modified_date_time: string;
  /** In the partner's own words. */
  stage: string;
  total_savings?: Cents;
  total_monthly_savings?: Cents;
  missing_data?: { missing_information?: string };
}

export interface LegacyCard {
  id: string;
  last_four_digits?: string;
  state?: 'active' | 'inactive' | (string & {});
  /** The first digits of its number, which tell the brand. */
  bin?: string;
  /** The picture of the card, as the text of an SVG. */
  svg?: string;
  /** Of what is written on that picture. */
  card_text_color?: string;
}

/** A check that was deposited by its pictures. */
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

/** An amount, and those that can be had in its place. */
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
  /** The first day of the insurance, and between which days it lies. */
  effective_date: { current_value: string; min_value: string; max_value: string };
  coverages: InsuranceCoverages;
  sample_policy_url?: string;
}

export interface InsurancePolicy {
  /** Under which the partner knows it. */
  policy?: string;
  state?: 'active' | 'future' | (string & {});
}

/** The token of a card that a partner charges. */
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

/** In seconds the same number would be in the year 5138. */
const FIRST_MILLISECOND = 1e11;

/** Partners also write a time as a number since 1970. */
function readTime(time: unknown): string {
  if (typeof time === 'number') {
    return new Date(time < FIRST_MILLISECOND ? time * 1000 : time).toISOString();
  }
  if (typeof time !== 'string' || Number.isNaN(Date.parse(time))) {
    throw new TypeError('What arrived is no time.');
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
  /** Where the next page begins. */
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

// These replies hold a list or, after a write, the single record that it concerned.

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
