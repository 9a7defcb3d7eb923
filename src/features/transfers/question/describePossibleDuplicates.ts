import { entities, formatUtils, modules, parseRule, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectPayee } from '@/store/slices/billPay';
import { selectFriendOptions } from '@/store/slices/m2m';

type PossibleDuplicates = modules.transfers.DuplicateQuestion['doubts'];

/** In one piece, wherever the line ends. */
const withNonBreakingSpaces = (text: string) => text.replaceAll(' ', '\u00a0');

const getAccountDescription = (state: RootState, id: string) => selectOneAccount(state, id)?.getShortDescription();

/** As far as the records of this session tell. */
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

/** The day for which it was planned. */
function formatArrivalDay({ expected_arrival_date, recurring_rule }: Record<string, string | undefined>): string {
  const day =
    expected_arrival_date ?? parseRule(recurring_rule)?.options.dtstart.toISOString().slice(0, 'yyyy-MM-dd'.length);
  return day ? withNonBreakingSpaces(formatUtils.shortMonthDay(day)) : '';
}

/** Names each payment by its receiver and time, and by whatever else tells it from the others. */
export function describePossibleDuplicates(state: RootState, doubts: PossibleDuplicates): string[] {
  const described = doubts.map(({ request, writtenAt }) => {
    const payment = Object(request?.payload);
    const { from_account_id, from_account, institution_account, memo, memo_1 } = payment;
    // A check is asked for at the address of the account.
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
