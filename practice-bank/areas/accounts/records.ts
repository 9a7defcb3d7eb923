/*
 * Builds the ledger of a practice bank and fills it with accounts for sample members. Each seed
 * describes an account and its habits, which are transactions dated relative to now; `open` turns
 * the seed into a ledger account, expands the habits into single bookings and books them from
 * oldest to newest. Transfers between two sample accounts are mostly defined once and mirrored
 * with `receive`, so that both sides agree in amount and date. Two large data sets are only
 * registered as callbacks, and external accounts are linked after the ordinary seeds. Booking
 * amounts are in cents, negative for money that leaves an account or is owed.
 */
import type { AccountRecord, AccountSort, Cents } from '@/library';
import { type Clock, DAY_MS } from '../../server/clock.ts';
import { NEWCOMERS } from '../enrollment/records.ts';
import { WIRE_FEE } from '../institution/records.ts';
import { link, MICRO_DEPOSITS } from './externalAccounts.ts';
import { createLedger, type Hold, type Ledger, type NewBooking } from './ledger.ts';

/**
 * Given to every account that `open` creates, both as `routing` and as the first part of
 * `check_micr`. Linked accounts at other banks bring their own number.
 */
const ROUTING_NUMBER = '211370545';

/** Features that most deposit accounts have in common. */
const DEPOSIT_FEATURES = [
  'transfer_source',
  'transfer_destination',
  'ach_source',
  'ach_destination',
  'deposit_destination',
];
/**
 * The keys are the only products that a seed can name, and `type` tells whether an account holds
 * money or debt. Several products share the `DEPOSIT_FEATURES` array itself, which is why `open`
 * copies the features for each account. Without that copy, changing the features of one account
 * would change them for others too.
 */
const PRODUCTS = {
  checking: { type: 'deposit', features: [...DEPOSIT_FEATURES, 'stop_payment', 'check_order', 'check_withdrawal'] },
  savings: { type: 'deposit', features: DEPOSIT_FEATURES },
  money_market: { type: 'deposit', features: DEPOSIT_FEATURES },
  certificate_of_deposit: { type: 'deposit', features: [] },
  credit_card: { type: 'credit', features: ['transfer_destination'] },
  line_of_credit: { type: 'credit', features: ['transfer_source', 'transfer_destination'] },
  loan: { type: 'credit', features: ['transfer_destination'] },
  mortgage: { type: 'credit', features: ['transfer_destination'] },
} as const satisfies Record<string, { type: AccountRecord['type']; features: readonly string[] }>;

/** A transaction that occurs `times` times, every `everyDays` days, most recently `daysAgo` days ago. */
interface Habit extends Omit<NewBooking, 'at'> {
  /**
   * Counts back from now and may be a fraction: 1 + 1 / 24 means 25 hours ago.
   */
  daysAgo: number;
  /**
   * Needed as soon as `times` is above 1, because the default of 0 gives every occurrence the same
   * date.
   */
  everyDays?: number;
  /**
   * Includes the most recent occurrence and defaults to 1. With `daysAgo` 4, `everyDays` 14 and
   * `times` 27, the oldest one lies 4 + 26 * 14 = 368 days back.
   */
  times?: number;
}

/**
 * An account before it is opened. The picked fields go into the ledger record unchanged, while
 * `open` translates the fields below.
 */
interface Seed extends Pick<AccountRecord, 'name' | 'number' | 'loan_details' | 'metadata'> {
  id: string;
  product: keyof typeof PRODUCTS;
  /**
   * Ids of the members who can access the account. With an empty list, nobody holds it at first.
   */
  holders: string[];
  preferences?: Pick<AccountRecord, 'favorited' | 'hidden' | 'nickname'>;
  habits: Habit[];
  /**
   * The end is relative, like the dates of habits. `open` replaces `endsInDays` with the timestamp
   * `expires_at`.
   */
  holds?: (Omit<Hold, 'expires_at'> & { endsInDays: number })[];
  /**
   * A positive amount, although the debt on the same account is booked as a negative one.
   */
  creditLimit?: Cents;
}

/**
 * Accepts negative numbers for the past, and fractions, which `seedRita` needs to place several
 * bookings within one day.
 */
function daysFromNow(days: number): Date {
  return new Date(Date.now() + days * DAY_MS);
}

/**
 * Cuts the ISO timestamp after its first 10 characters, so the result is the calendar day in UTC,
 * not in the local time zone.
 */
function dayFromNow(days: number): string {
  return daysFromNow(days).toISOString().slice(0, 'yyyy-MM-dd'.length);
}

/** Returns the credit that matches a debit on another account. */
function receive(paid: Habit, description: string): Habit {
  // Keeps `daysAgo`, `everyDays` and `times`, so each debit has a credit on the same date. The
  // category and any explicit source carry over as well.
  return { ...paid, amount: -paid.amount, description };
}

/**
 * A month is a fixed 30 days here, so the day of the month drifts. The 13 occurrences span 360
 * days: with `daysAgo` 9, they run from 369 days ago to 9 days ago.
 */
function monthly(amount: Cents, description: string, category: string, daysAgo: number): Habit {
  return { amount, description, category, daysAgo, everyDays: 30, times: 13 };
}

/** Returns the debits for a wire that `wires/records.ts` lists as sent. */
function wire(amount: Cents, receiver: string, daysAgo: number): Habit[] {
  // Both bookings share the date, so the fee appears next to its wire. `SOURCES` has no entry for
  // this category, so their source becomes `transfer`.
  const booking = { category: 'Transfer', daysAgo };
  return [
    { ...booking, amount: -amount, description: `Wire to ${receiver}` },
    { ...booking, amount: -WIRE_FEE, description: 'Wire fee' },
  ];
}

/**
 * Has to stay older than every other booking, so that each history starts with it. The closest are
 * the oldest sales from `seedRita`, about 1000.8 days back, so a longer `TRADE_DAYS` needs an
 * earlier opening too. Pass a negative amount for an account that starts with debt.
 */
function opening(amount: Cents): Habit {
  return { amount, description: 'Opening balance', category: 'Opening', daysAgo: 1001 };
}

/** In dollars, not cents. */
const MORTGAGE_SPREAD = { principal_amount: 585.83, interest_amount: 826.67, escrow: 0 };

/**
 * `MORTGAGE_SPREAD` must add up to this payment: 585.83 + 826.67 = 1412.50 dollars, or 141250
 * cents. The mortgage seed repeats the amount in `minimum_payment` and `regular_loan_payment`, and
 * the 9 days in `previous_payment_date`, so change them together.
 */
const MORTGAGE_PAYMENT = monthly(-141250, 'Mortgage payment', 'Housing', 9);
/**
 * This payment and the next are debits on `ada-checking`. The seeds of the card and the savings
 * account pass the same constants to `receive`.
 */
const CARD_PAYMENT = monthly(-31000, 'Card payment', 'Transfer', 12);
const SAVING = monthly(-25000, 'To Emergency Savings', 'Transfer', 3);

/** Checks that Ada deposited with her phone, enough for more than two pages of the deposit history. */
export const CHECKS = Array.from({ length: 24 }, (_, index) => ({
  amount: 4500 + index * 1275,
  daysAgo: 20 + index * 21,
  isReturned: index === 3,
}));

function depositChecks(): Habit[] {
  return CHECKS.flatMap(({ amount, daysAgo, isReturned }) => {
    // The explicit source is needed because the category `Income` would otherwise default to
    // `ach`.
    const deposit = { amount, description: 'Mobile check deposit', category: 'Income', source: 'deposit', daysAgo };
    // A smaller `daysAgo` is later, so the check comes back one day after its deposit. For index
    // 3, 4500 + 3 * 1275 = 8325 cents are deposited 83 days ago and taken back 82 days ago.
    const returned = { ...deposit, amount: -amount, description: 'Returned check', daysAgo: daysAgo - 1 };
    return isReturned ? [deposit, returned] : [deposit];
  });
}

/**
 * Covers one account for each special case, such as a hidden one, a favorite, a hold, pending
 * purchases, and one without holders. Dates in `loan_details` and `metadata` are computed when
 * this function runs, like those of the habits.
 */
function seedAda(): Seed[] {
  const holders = ['member-ada'];
  return [
    {
      id: 'ada-checking',
      product: 'checking',
      name: 'Everyday Checking',
      number: '4410023817',
      holders,
      habits: [
        opening(250956),
        {
          amount: 168436,
          description: 'Sugarhouse School Payroll',
          category: 'Income',
          daysAgo: 4,
          everyDays: 14,
          times: 27,
        },
        {
          amount: -8437,
          description: 'River Street Market',
          category: 'Groceries',
          source: 'debit_card',
          location: { city: 'Maple River', region_code: 'VT' },
          daysAgo: 2,
          everyDays: 7,
          times: 53,
        },
        { amount: -3840, description: 'Green Mountain Fuel', category: 'Auto', daysAgo: 6, everyDays: 14, times: 27 },
        monthly(-9618, 'Maple River Electric', 'Utilities', 8),
        monthly(-4500, 'Northline Mobile', 'Utilities', 15),
        { amount: -6000, description: '', category: 'Home', source: 'check', check: { number: '1042' }, daysAgo: 21 },
        MORTGAGE_PAYMENT,
        CARD_PAYMENT,
        SAVING,
        ...wire(123456, 'Otter Creek Boats', 5),
        { amount: -1999, description: 'Paper Lantern Books', category: 'Shopping', daysAgo: 0, isPending: true },
        { amount: -435, description: 'Corner Coffee', category: 'Dining', daysAgo: 0, isPending: true },
      ],
      holds: [{ id: 'hold-ada-1', description: 'Champlain Inn', amount: 15000, endsInDays: 3 }],
    },
    {
      id: 'ada-household',
      product: 'checking',
      name: 'Household Checking',
      number: '4410023825',
      holders,
      preferences: { favorited: true },
      habits: [opening(84210), monthly(-6240, 'Maple River Water', 'Utilities', 18)],
    },
    {
      id: 'ada-savings',
      product: 'savings',
      name: 'Emergency Savings',
      number: '4420017702',
      holders,
      habits: [
        opening(168425),
        receive(SAVING, 'From Everyday Checking'),
        monthly(812, 'Dividend', 'Interest', 1),
        ...depositChecks(),
      ],
      // Rates are stored as fractions: 0.0145 is 1.45%.
      metadata: { dividend_rate: { value: 0.0145, format: 'percentage', public: true } },
    },
    {
      id: 'ada-holiday',
      product: 'savings',
      name: 'Holiday Club',
      number: '4420017710',
      holders,
      preferences: { hidden: true },
      habits: [opening(4215)],
    },
    {
      id: 'ada-card',
      product: 'credit_card',
      name: 'Visa Platinum',
      number: '4460005021',
      holders,
      creditLimit: 500000,
      habits: [
        opening(-42000),
        { amount: -7260, description: 'Summit Outfitters', category: 'Shopping', daysAgo: 5, everyDays: 9, times: 41 },
        { amount: -5215, description: 'The Covered Bridge', category: 'Dining', daysAgo: 3, everyDays: 15, times: 25 },
        receive(CARD_PAYMENT, 'Payment, thank you'),
      ],
      loan_details: { minimum_payment: 2500, next_payment_at: dayFromNow(12), interest_rate: 0.1799 },
    },
    {
      id: 'ada-mortgage',
      product: 'mortgage',
      name: 'Home Mortgage',
      number: '7700310046',
      holders,
      habits: [
        opening(-24800000),
        monthly(-82667, 'Interest', 'Interest', 10),
        {
          ...receive(MORTGAGE_PAYMENT, 'Payment received'),
          metadata: { spread_details: { value: MORTGAGE_SPREAD } },
        },
      ],
      loan_details: { minimum_payment: 141250, next_payment_at: dayFromNow(21), interest_rate: 0.04 },
      metadata: {
        interest_type: { value: 365, public: false },
        interest_days: { value: 365, public: false },
        previous_payment_date: { value: dayFromNow(-9), format: 'date', public: true },
        regular_loan_payment: { value: '1412.50', format: 'currency', public: true },
        loan_amortized: { value: 'yes', public: true },
      },
    },
    {
      id: 'ada-certificate',
      product: 'certificate_of_deposit',
      name: 'Growth Certificate',
      number: '5500090013',
      holders,
      habits: [opening(1000000), monthly(3375, 'Dividend', 'Interest', 1)],
      metadata: {
        maturity_date: { value: dayFromNow(340), format: 'date', public: true },
        dividend_rate: { value: 0.0405, format: 'percentage', public: true },
      },
    },
    {
      id: 'ada-cottage',
      product: 'savings',
      name: 'Cottage Savings',
      number: '4420061204',
      // Ada gets access when she links the membership of this account.
      holders: [],
      habits: [opening(310000)],
    },
  ];
}

function seedTom(): Seed[] {
  const holders = ['member-tom'];
  // Shared by both accounts below, so the loan receives exactly what the checking account pays.
  // The loan's interest is booked a day earlier, 15 days ago, so each round reduces the debt by
  // 38840 - 8325 = 30515 cents.
  const carPayment = monthly(-38840, 'Auto loan payment', 'Transfer', 14);
  return [
    {
      id: 'tom-checking',
      product: 'checking',
      name: 'Free Checking',
      number: '4410051120',
      holders,
      habits: [
        opening(90000),
        {
          amount: 121500,
          description: 'Mill Street Bakery Payroll',
          category: 'Income',
          daysAgo: 6,
          everyDays: 14,
          times: 27,
        },
        monthly(-95000, 'Rent', 'Housing', 2),
        carPayment,
      ],
    },
    {
      id: 'tom-car',
      product: 'loan',
      name: 'Auto Loan',
      number: '7600120087',
      holders,
      habits: [opening(-1850000), monthly(-8325, 'Interest', 'Interest', 15), receive(carPayment, 'Payment received')],
      loan_details: { minimum_payment: 38840, next_payment_at: dayFromNow(16), interest_rate: 0.0525 },
      metadata: {
        interest_type: { value: '365', public: false },
        interest_days: { value: '365', public: false },
        previous_payment_at: { value: dayFromNow(-14), format: 'date', public: true },
      },
    },
  ];
}

function seedBea(): Seed[] {
  const habits = [opening(312055), monthly(-5900, 'Otter Creek Gym', 'Health', 5)];
  return [
    {
      id: '8a3c61de-4f52-4c8b-9a60-2d7e81f4c905',
      product: 'checking',
      name: 'Free Checking',
      number: '4410060311',
      holders: ['member-bea'],
      habits,
    },
  ];
}

/** Creates the accounts of people who can enroll in online banking. */
function seedNewcomers(): Seed[] {
  // The account number comes from the enrollment records, so the number stored there and the one
  // in the ledger cannot diverge.
  return NEWCOMERS.map(({ id, accountNumber }) => ({
    id: `${id}-savings`,
    product: 'savings',
    name: 'First Savings',
    number: accountNumber,
    holders: [id],
    habits: [opening(125000), monthly(104, 'Dividend', 'Interest', 1)],
  }));
}

/** Creates the accounts that all members of the sample business share. */
function seedOrganisation(): Seed[] {
  const holders = ['member-carl', 'member-bruno', 'member-vera'];
  const creditPayment = monthly(-30000, 'Line of credit payment', 'Transfer', 22);
  // Moves money from the operating account to the payroll account. Salaries reuse this object with
  // a smaller amount and `daysAgo` 3, so they leave one day after the money arrives, and 1240000 -
  // 1198000 = 42000 cents remain each time.
  const payroll = {
    amount: -1240000,
    description: 'To Payroll',
    category: 'Transfer',
    daysAgo: 4,
    everyDays: 14,
    times: 12,
  };
  return [
    {
      id: 'birch-operating',
      product: 'checking',
      name: 'Business Operating',
      number: '4490007001',
      holders,
      habits: [
        opening(5340500),
        { amount: 982500, description: 'Customer payments', category: 'Income', daysAgo: 1, everyDays: 7, times: 28 },
        payroll,
        creditPayment,
        ...wire(98000, 'Lake Champlain Freight', 9),
      ],
    },
    {
      id: 'birch-payroll',
      product: 'checking',
      name: 'Business Payroll',
      number: '4490007019',
      holders,
      habits: [
        opening(500000),
        receive(payroll, 'From Operating'),
        { ...payroll, amount: -1198000, description: 'Salaries', category: 'Payroll', daysAgo: 3 },
      ],
    },
    {
      id: 'birch-credit',
      product: 'line_of_credit',
      name: 'Business Credit Line',
      number: '7800004402',
      holders,
      creditLimit: 10000000,
      habits: [
        opening(-1747000),
        monthly(-11000, 'Interest', 'Interest', 23),
        receive(creditPayment, 'Payment received'),
      ],
      loan_details: { minimum_payment: 30000, next_payment_at: dayFromNow(8), interest_rate: 0.0875 },
    },
  ];
}

/**
 * The position decides which account gets which product, in `seedMax` and `seedRita` alike.
 * Checking has to stay first, because `seedRita` names its first account `Bakery Checking`.
 */
const MAX_PRODUCTS = ['checking', 'savings', 'money_market', 'certificate_of_deposit', 'credit_card', 'loan'] as const;

/** Creates 40 accounts for performance measurements. The first has a thousand transactions. */
function seedMax(): Seed[] {
  return Array.from({ length: 40 }, (_, index): Seed => {
    // Cycles through the products, so index 4 is a credit card and index 6 is checking again. The
    // remainder is always a valid index; the fallback only satisfies the type checker.
    const product = MAX_PRODUCTS[index % MAX_PRODUCTS.length] ?? 'checking';
    // Turns the opening balance into debt for cards and loans. At index 4 it is -(2000000 + 4 *
    // 12345) = -2049380 cents, which leaves room below the card's limit of 3000000.
    const isOwed = PRODUCTS[product].type === 'credit';
    // Two digits keep the account numbers at ten digits and let the ids sort in order, from
    // `max-01` to `max-40`.
    const place = String(index + 1).padStart(2, '0');
    return {
      id: `max-${place}`,
      product,
      name: `Account ${place}`,
      number: `44300000${place}`,
      holders: ['member-max'],
      creditLimit: product === 'credit_card' ? 3000000 : undefined,
      habits: [
        opening((isOwed ? -1 : 1) * (2000000 + index * 12345)),
        {
          amount: -1250 - index,
          description: 'Card purchase',
          category: 'Shopping',
          daysAgo: 1,
          everyDays: 1,
          times: index === 0 ? 1000 : 25,
        },
      ],
    };
  });
}

/** Transactions of a busy shop, which are repeated over `TRADE_DAYS`. */
const TRADE = [
  { amount: 8640, description: 'Card sales', category: 'Income', source: 'deposit' },
  { amount: -2150, description: 'Winooski Flour Mill', category: 'Supplies', source: 'ach' },
  { amount: -4350, description: 'Creamery Cooperative', category: 'Supplies', source: 'ach' },
  { amount: -1999, description: 'Green Mountain Fuel', category: 'Auto', source: 'debit_card' },
];
/**
 * One round of `TRADE` adds 8640 - 2150 - 4350 - 1999 = 141 cents, so balances grow slowly however
 * often it is repeated.
 */
const TRADE_DAYS = 1000;

/** Creates 12 accounts with 20,000 transactions, 12,000 of them on the first account. */
function seedRita(): Seed[] {
  return Array.from({ length: 12 }, (_, index): Seed => {
    const product = MAX_PRODUCTS[index % MAX_PRODUCTS.length] ?? 'checking';
    const isOwed = PRODUCTS[product].type === 'credit';
    const place = String(index + 1).padStart(2, '0');
    // Chosen to meet the total exactly. With four trades per round and an opening, the first
    // account gets 4 * 3006 + 1 = 12025 transactions and the other eleven get 4 * 181 + 1 = 725
    // each, which makes 12025 + 7975 = 20000. The rounds are 1000 / 3006 days apart on the first
    // account, or about 8 hours.
    const times = index === 0 ? 3006 : 181;
    return {
      id: `rita-${place}`,
      product,
      name: index === 0 ? 'Bakery Checking' : `Bakery Account ${place}`,
      number: `44400000${place}`,
      holders: ['member-rita'],
      creditLimit: product === 'credit_card' ? 3000000 : undefined,
      habits: [
        opening((isOwed ? -1 : 1) * (1500000 + index * 54321)),
        ...TRADE.map((trade, hour) => ({ ...trade, daysAgo: 1 + hour / 24, everyDays: TRADE_DAYS / times, times })),
      ],
    };
  });
}

/** Default `source` of a transaction by category. Other categories default to `transfer`. */
const SOURCES: Record<string, string> = {
  Auto: 'card_purchase',
  Dining: 'card_purchase',
  Groceries: 'card_purchase',
  Health: 'ach',
  Income: 'ach',
  Interest: 'interest',
  Payroll: 'ach',
  Shopping: 'card_purchase',
  Utilities: 'ach',
};

/**
 * Expands a habit into single bookings, newest first. The three timing fields are taken out here,
 * so they don't end up in the ledger.
 */
function repeat({ daysAgo, everyDays = 0, times = 1, ...booking }: Habit): (NewBooking & { at: Date })[] {
  // The spread comes last so that a source given by the habit wins over the default for its
  // category.
  const movement = { source: SOURCES[booking.category ?? ''] ?? 'transfer', ...booking };
  return Array.from({ length: times }, (_, time) => ({ ...movement, at: daysFromNow(-daysAgo - time * everyDays) }));
}

/**
 * Opens the account first, because booking needs the object that the ledger returns.
 */
function open(ledger: Ledger, seed: Seed): void {
  // `described` collects what is left, which is the name, the number, `loan_details` and
  // `metadata`. A field added to `Seed` lands in the account record unless it is taken out here.
  const { id, product, holders, preferences = {}, habits, holds = [], creditLimit, ...described } = seed;
  const { type, features } = PRODUCTS[product];
  // Every holder gets a separate copy of the preferences, since each member can change their own.
  const account = ledger.open({
    record: {
      id,
      source: 'institution',
      state: 'active',
      verified: true,
      routing: ROUTING_NUMBER,
      check_micr: product === 'checking' ? `${ROUTING_NUMBER} ${described.number}` : undefined,
      type,
      product: { type: product },
      features: [...features],
      ...described,
    },
    holders: new Map(holders.map((holder) => [holder, { ...preferences }])),
    holds: holds.map(({ endsInDays, ...hold }) => ({ ...hold, expires_at: daysFromNow(endsInDays).toISOString() })),
    creditLimit,
  });
  // Merges the habits, whose occurrences each run from new to old, into one history that starts
  // with the opening balance.
  const history = habits.flatMap(repeat).sort((one, other) => one.at.getTime() - other.at.getTime());
  for (const booking of history) {
    ledger.book(account, booking);
  }
}

/**
 * The route `/accounts/sorting` returns this list as it is. Members without an entry get an empty
 * one.
 */
const ADA_SORTING: AccountSort[] = [{ group_name: 'savings', sort_by: 'by_balance', order: 'descending' }];

export function createAccounts(clock?: Clock): Ledger {
  const ledger = createLedger(clock);
  for (const seed of [...seedAda(), ...seedTom(), ...seedBea(), ...seedNewcomers(), ...seedOrganisation()]) {
    open(ledger, seed);
  }
  // The seeds are created inside the callback, so registering these members builds none of their
  // thousands of bookings. Their dates count from the moment the callback runs.
  for (const [memberId, createSeeds] of Object.entries({ 'member-max': seedMax, 'member-rita': seedRita })) {
    ledger.openWhenAsked(memberId, () => {
      for (const seed of createSeeds()) {
        open(ledger, seed);
      }
    });
  }
  // Defaults for the external accounts below. Properties after the spread replace them, as the
  // savings product does.
  const elsewhere = { routing: '011600062', product: 'checking' };
  link(ledger, 'member-ada', {
    ...elsewhere,
    id: 'ada-champlain',
    name: 'Champlain Bank Checking',
    number: '90017731',
  });
  // Passes `MICRO_DEPOSITS`, as the route for linking by account number does. The other two links
  // leave it out, like accounts found by the partner.
  link(
    ledger,
    'member-ada',
    { ...elsewhere, id: 'ada-granite', name: 'Granite Savings', number: '55208846', product: 'savings' },
    MICRO_DEPOSITS,
  );
  link(ledger, 'member-carl', {
    ...elsewhere,
    id: 'birch-lakeside',
    name: 'Lakeside Business Checking',
    number: '30017725',
  });
  ledger.sorting.set('member-ada', ADA_SORTING);
  return ledger;
}
