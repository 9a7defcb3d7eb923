import { entities, formatUtils, modules, parseRule, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectPayee } from '@/store/slices/billPay';
import { selectFriendOptions } from '@/store/slices/m2m';

type PossibleDuplicates = modules.transfers.DuplicateQuestion['doubts'];

const withNonBreakingSpaces = (text: string) => text.replaceAll(' ', '\u00a0');

const getAccountDescription = (state: RootState, id: string) => selectOneAccount(state, id)?.getShortDescription();

/** Returns the receiver's name, or undefined if the receiver isn't in the store. */
function getReceiverName(state: RootState, payment?: object): string | undefined {
  const receiver = modules.transfers.getReceiverId(payment) ?? '';
  return (
    getAccountDescription(state, receiver) ??
    selectPayee(state, receiver)?.getDisplayName() ??
    selectFriendOptions(state).find(({ id }) => id === receiver)?.value ??
    entities.recipients.selectOneRecipient(state, receiver)?.name ??
    entities.fedwireTemplates.selectOneFedwireTemplate(state, receiver)?.name ??
    Object(payment).beneficiary_name
  );
}

function formatTime(time: number): string {
  const isToday = new Date(time).toDateString() === new Date().toDateString();
  return withNonBreakingSpaces(isToday ? formatUtils.time(time) : formatUtils.shortMonthDayTime(time));
}

/** Returns the day for which a payment was scheduled, or an empty text. */
function formatArrivalDay({ expected_arrival_date, recurring_rule }: Record<string, string | undefined>): string {
  const day =
    expected_arrival_date ?? parseRule(recurring_rule)?.options.dtstart.toISOString().slice(0, 'yyyy-MM-dd'.length);
  return day ? withNonBreakingSpaces(formatUtils.shortMonthDay(day)) : '';
}

/** Describes each payment by its receiver and time, and by the source account, memo and date if these differ. */
export function describePossibleDuplicates(state: RootState, doubts: PossibleDuplicates): string[] {
  const described = doubts.map(({ request, writtenAt }) => {
    const payment = Object(request?.payload);
    const { from_account_id, from_account, institution_account, memo, memo_1 } = payment;
    // A cashier's check has the source account only in its URL: `accounts/ID/withdrawals`.
    const from = from_account_id ?? from_account ?? institution_account ?? request?.url.split('/')[1];
    return {
      always: [getReceiverName(state, payment), formatTime(writtenAt)],
      ifDifferent: [getAccountDescription(state, from), memo || memo_1, formatArrivalDay(payment)],
    };
  });
  const isDifferent = (index: number) => new Set(described.map(({ ifDifferent }) => ifDifferent[index] || '')).size > 1;
  return described.map(({ always, ifDifferent }) =>
    [...always, ...ifDifferent.filter((_detail, index) => isDifferent(index))].filter(Boolean).join(', '),
  );
}
