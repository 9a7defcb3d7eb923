/*
 * Parses the query of a custom alert and describes it in words. parseTerms splits the query at
 * spaces, turns each piece into a term and drops the invalid ones. describeQuery then merges
 * bounds into ranges and keywords into one term, sorts the result, and joins one phrase per term
 * into a sentence. The account is returned separately instead of being described.
 */
import { Account } from '../../models/Account';
import type { AccountRecord } from '../../models/AccountRecord';
import type { LibraryTranslations } from '../../provider/useLibrary';
import { currency } from '../../utils/moneyText';

/**
 * A colon stands for equality.
 */
type Comparator = ':' | '>' | '<';

/** A condition in the query of a custom alert. */
type Term =
  | { discriminator: 'generic'; key: string; value: string; comparator: Comparator }
  | { discriminator: 'genericNoComp'; key: null; value: string | string[]; comparator: null }
  | { discriminator: 'combined'; key: string; value: { lower: string; upper: string }; comparator: null };

/** The member's accounts, as an array or by id. */
export type KnownAccounts = readonly Account[] | Record<string, AccountRecord>;

/**
 * `terms` are merged and sorted, and don't include the account. `account` is null if the query
 * names none.
 */
type DescribedQuery = { valid: false } | { valid: true; terms: Term[]; description: string; account: Account | null };

/**
 * An array already holds Account objects, while a record from the map has to be deserialized
 * first.
 */
function findAccount(accounts: KnownAccounts, id: string): Account | null {
  if (Array.isArray(accounts)) {
    return accounts.find((account) => account.id === id) ?? null;
  }
  const records = accounts as Record<string, AccountRecord>;
  // Object.hasOwn keeps an id such as "constructor" from matching an inherited property.
  return Object.hasOwn(records, id) && records[id] ? Account.deserialize(records[id]) : null;
}

/** Returns an empty array if the part contains more than one comparison. */
function parseQueryPart(piece: string): Term[] {
  // The group in the pattern makes split keep the separators: "amount>5" gives "amount", ">" and
  // "5". In "amount>5<9", "<" and "9" are left over, so the piece is rejected.
  const [key = '', comparator, value = '', ...others] = piece.split(/([:<>])/);
  if (others.length > 0) {
    return [];
  }
  // A piece without a separator is a keyword.
  return comparator === undefined
    ? [{ discriminator: 'genericNoComp', key: null, value: piece, comparator: null }]
    : [{ discriminator: 'generic', key, value, comparator: comparator as Comparator }];
}

/**
 * Keywords are valid as they are, and so are conditions on unknown fields, which
 * describeAlertCondition words generically.
 */
function isValidTerm(term: Term, accounts: KnownAccounts): boolean {
  if (term.discriminator !== 'generic') {
    return true;
  }
  switch (term.key) {
    case 'account':
      return findAccount(accounts, term.value) !== null;
    case 'amount':
    case 'balance':
      // Parses the value in the same way as `money`, so that an accepted amount can be formatted
      // later.
      return Number.isFinite(Number.parseFloat(term.value));
    default:
      return true;
  }
}

/** Returns null if the query isn't empty but contains no valid term. */
export function parseTerms(query: string | null | undefined, accounts: KnownAccounts): Term[] | null {
  // Dropping empty pieces makes repeated spaces harmless, and gives no pieces for an empty or
  // missing query.
  const pieces = (query ?? '').split(' ').filter(Boolean);
  const terms = pieces.flatMap(parseQueryPart).filter((term) => isValidTerm(term, accounts));
  return terms.length > 0 || pieces.length === 0 ? terms : null;
}

/** Replaces a lower and an upper bound with a range. */
function combineBounds(terms: Term[], key: string): Term[] {
  const findBound = (comparator: Comparator) =>
    terms.find((term) => term.discriminator === 'generic' && term.key === key && term.comparator === comparator);
  const lower = findBound('>')?.value;
  const upper = findBound('<')?.value;
  // A range needs both ends. With only one, the terms stay as they are and the bound is described
  // on its own.
  if (typeof lower !== 'string' || typeof upper !== 'string') {
    return terms;
  }
  const range: Term = { discriminator: 'combined', key, value: { lower, upper }, comparator: null };
  // The range goes to the end of the list, which is fine because describeQuery sorts the terms
  // afterwards.
  return [...terms.filter((term) => term.key !== key), range];
}

/**
 * Merges all keywords into a single term, so that "Venmo rent due" is described by one phrase with
 * three keywords.
 */
function combineKeywords(terms: Term[]): Term[] {
  const keywords = terms.flatMap(({ key, value }) => (key === null && typeof value === 'string' ? [value] : []));
  return keywords.length === 0
    ? terms
    : [
        ...terms.filter(({ key }) => key !== null),
        { discriminator: 'genericNoComp', key: null, value: keywords, comparator: null },
      ];
}

/**
 * Order of the phrases. Keywords and other fields rank 2, between the amount and the balance, so
 * that "a transaction" is followed by what applies to it before "the resulting balance" becomes
 * the subject.
 */
const RANKS: Record<string, number> = { amount: 1, balance: 3, account: 4 };

/**
 * Falling back with || works because no rank is 0. Object.hasOwn ignores inherited names, since a
 * query can contain any field name.
 */
const getTermRank = ({ key }: Term) => (key !== null && Object.hasOwn(RANKS, key) && RANKS[key]) || 2;

/**
 * These words are used in the English text and, with a hyphen instead of the space, in the text
 * ids.
 */
const COMPARISONS = { ':': 'equal to', '<': 'less than', '>': 'greater than' };

/**
 * Formats a value from the query, which is in dollars: "5" becomes "$5.00".
 */
const money = (value: string) => currency(Number.parseFloat(value), { hasDecimal: true });

/**
 * Returns a phrase without the leading "when", which describeQuery adds around the joined phrases.
 */
function describeAlertCondition(term: Term, translations: LibraryTranslations): string {
  if (term.discriminator === 'genericNoComp') {
    // The value is a single keyword or an array of them, and flattening handles both.
    const quoted = [term.value].flat().map((keyword) => `"${keyword}"`);
    const [count, keywords] = [quoted.length, quoted.join(', ')];
    const english = `contains the keyword${count > 1 ? 's' : ''} ${keywords}`;
    return translations.getString('custom-alerts-term-keywords', { count, keywords }, english);
  }
  const { key } = term;
  // An amount needs no subject, because the sentence already begins with "when a transaction".
  const subject = key === 'balance' ? 'the resulting balance ' : '';
  if (term.discriminator === 'combined') {
    const [lower, upper] = [money(term.value.lower), money(term.value.upper)];
    const english = `${subject}is between ${lower} and ${upper}`;
    return translations.getString(`custom-alerts-term-${key}-between`, { lower, upper }, english);
  }
  const comparison = COMPARISONS[term.comparator];
  // Replaces one space, which is enough because no comparison contains more. "less than" becomes
  // "less-than".
  const name = comparison.replace(' ', '-');
  if (key === 'amount' || key === 'balance') {
    const value = money(term.value);
    return translations.getString(
      `custom-alerts-term-${key}-${name}`,
      { value },
      `${subject}is ${comparison} ${value}`,
    );
  }
  const { value } = term;
  return translations.getString(
    `custom-alerts-term-other-${name}`,
    { key, value },
    `has a ${key} ${comparison} "${value}"`,
  );
}

/** Returns a description such as "when a transaction is greater than $5.00". */
export function describeQuery(
  query: string | null | undefined,
  accounts: KnownAccounts,
  translations: LibraryTranslations,
): DescribedQuery {
  const parsed = parseTerms(query, accounts);
  if (!parsed) {
    return { valid: false };
  }
  // Sorting is stable, so terms of the same rank keep their order: "amount>5 amount>7" is
  // described with $5.00 first.
  const all = combineKeywords(combineBounds(combineBounds(parsed, 'amount'), 'balance')).sort(
    (one, other) => getTermRank(one) - getTermRank(other),
  );
  // The first account counts if the query names several.
  const accountId = all.find(({ key }) => key === 'account')?.value;
  const terms = all.filter(({ key }) => key !== 'account');
  const phrases = terms.map((term) => describeAlertCondition(term, translations));
  // The last phrase is taken off so that it can be joined with "and" while commas separate the
  // others, as in "a, b and c". Without phrases it is empty.
  const last = phrases.pop() ?? '';
  const first = phrases.join(', ');
  const conditions = first
    ? translations.getString('custom-alerts-terms-joined', { first, last }, `${first} and ${last}`)
    : last;
  // The wording without "a transaction" is used if each term is about the balance. This also holds
  // for an empty list, so a query with only an account is described as "when ".
  return {
    valid: true,
    terms,
    description: terms.every(({ key }) => key === 'balance')
      ? translations.getString('custom-alerts-description-balance', { conditions }, `when ${conditions}`)
      : translations.getString(
          'custom-alerts-description-transaction',
          { conditions },
          `when a transaction ${conditions}`,
        ),
    account: typeof accountId === 'string' ? findAccount(accounts, accountId) : null,
  };
}
