import type { UnknownAction } from '@reduxjs/toolkit';
import {
  actions,
  hashParts,
  hashUserId,
  isIdempotencyKeyExpired,
  type JournalEntry,
  type StateWithPaymentJournal,
  selectPossibleDuplicates,
} from '../../entities/transfers/paymentJournal';
import { selectUser } from '../../entities/user/selectors';
import { parseRule } from '../../models/TransferSchedule';
import type { Action } from '../../requests/action';
import type { Cents } from '../../utils/money';

type State = StateWithPaymentJournal & Parameters<typeof selectUser>[0];

export interface PaymentStore {
  getState(): State;
  dispatch(action: UnknownAction): unknown;
}

/** More than any form takes. */
const LONGEST_TEXT = 4096;

/** Photographs are told apart by a thousand of their letters. To digest them whole, a phone takes a second. */
function truncateText(_name: string, value: unknown): unknown {
  if (typeof value !== 'string' || value.length <= LONGEST_TEXT) {
    return value;
  }
  const step = value.length / 1000;
  return value.length + Array.from({ length: 1000 }, (_, index) => value[Math.floor(index * step)]).join('');
}

/** What the payment moves, unless nobody could mean another one by the same amount. */
function getAmount({ amountCents, unique, options }: Action): Cents | undefined {
  const amount = amountCents ?? Object(options?.payload).amount;
  return unique || typeof amount !== 'number' ? undefined : amount;
}

/**
 * Whom the money is for: the id that each kind of payment names in its own way, or the name of whoever gets a wire. Whoever
 * corrects an account number still means the same wire.
 */
export function getReceiverId(payment?: unknown): string | undefined {
  const { to_account_id, to_account, account_uuid, payee_id, friend, recipient, fedwire_template, beneficiary_name } =
    Object(payment);
  const account = to_account_id ?? to_account ?? account_uuid;
  return account ?? payee_id ?? friend ?? recipient ?? fedwire_template ?? beneficiary_name;
}

/** A payment as the journal knows it. */
export function createPaymentFingerprints(state: State, action: Action) {
  const { url, unique, shown, options } = action;
  const { ignore_warnings: acceptedWarnings, ...payload } = Object(options?.payload);
  const owner = hashUserId(selectUser(state)?.id);
  const amountCents = getAmount(action);
  const wording = hashParts([owner, url, payload, shown], truncateText);
  const only = unique ? hashParts([owner, url, unique], truncateText) : wording;
  const receiver = getReceiverId(payload) ?? url.split('/')[0];
  return {
    likeness: amountCents === undefined ? only : hashParts([owner, amountCents, receiver]),
    wording,
    acceptedWarnings,
    setting: hashParts([url, shown]),
    request: amountCents === undefined ? undefined : { url, payload },
    owner,
  };
}

/**
 * The payments that this one may repeat, because nobody knows what became of them. The bank still books the repeatable ones
 * only once. Without an amount the payment surely is the same: there is only one, such as a photographed check. Otherwise its
 * member could mean another, and `same` says no more than that it has the same words.
 */
export function findPossibleDuplicates(state: State, action: Action) {
  const amountCents = getAmount(action);
  const { likeness, wording, setting } = createPaymentFingerprints(state, action);
  const doubts = selectPossibleDuplicates(state, likeness);
  const canRepeat = (doubt: JournalEntry) =>
    amountCents === undefined || (!doubt.isKnown && !isIdempotencyKeyExpired(doubt) && doubt.setting === setting);
  const repeatable = doubts.filter(canRepeat);
  return {
    amountCents,
    wording,
    repeatable,
    past: doubts.filter((doubt) => !canRepeat(doubt)),
    same: repeatable.find((doubt) => amountCents === undefined || doubt.wording === wording),
  };
}

/** What tells a plan from others of the same amount to the same receiver. */
function createScheduledPaymentKey(plan: unknown): string {
  const { from_account_id, institution_account, memo, recurring_rule, expected_arrival_date } = Object(plan);
  const time = expected_arrival_date ?? parseRule(recurring_rule)?.toString();
  return JSON.stringify([from_account_id ?? institution_account, memo || '', time]);
}

/** /transfers/scheduled/?offset=0 and transfers/scheduled are the same. */
const getPath = (url: string) => url.split('?')[0]?.replace(/\/$/, '');

/**
 * Whoever has changed or deleted a plan knows that it was made, which ends the doubt about it. `listUrl` is where it was listed.
 * If nobody can say which payment it was, or what became of it, none of those that it may have been is taken for open.
 */
export function clearPossibleDuplicatesOf(
  { getState, dispatch }: PaymentStore,
  listUrl: string,
  plan: object,
  isSure: boolean,
): void {
  const { likeness } = createPaymentFingerprints(getState(), { url: listUrl, options: { payload: plan } });
  const doubts = selectPossibleDuplicates(getState(), likeness).filter(
    ({ request }) => !request || getPath(request.url) === getPath(listUrl),
  );
  // Where members can't choose the account, the bank does.
  const { from_account_id } = Object(plan);
  const made = doubts.filter(
    ({ request }) =>
      request && createScheduledPaymentKey({ from_account_id, ...request.payload }) === createScheduledPaymentKey(plan),
  );
  dispatch(isSure && made.length > 0 ? actions.letGo(made.slice(0, 1)) : actions.distrust(doubts));
}
