import { entities, formatUtils, modules, readRule, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectPayee } from '@/store/slices/billPay';
import { selectFriendOptions } from '@/store/slices/m2m';

type Doubts = modules.transfers.PaymentQuestion['doubts'];

/** In one piece, wherever the line ends. */
const keepTogether = (text: string) => text.replaceAll(' ', '\u00a0');

const nameAccount = (state: RootState, id: string) => selectOneAccount(state, id)?.getShortDescription();

/** As far as the records of this session tell. */
function nameReceiver(state: RootState, payment?: object): string | undefined {
  const receiver = modules.transfers.readReceiver(payment) ?? '';
  return (
    nameAccount(state, receiver) ??
    selectPayee(state, receiver)?.getDisplayName() ??
    selectFriendOptions(state).find(({ id }) => id === receiver)?.value ??
    entities.recipients.selectOneRecipient(state, receiver)?.name ??
    entities.fedwireTemplates.selectOneFedwireTemplate(state, receiver)?.name ??
    Object(payment).beneficiary_name
  );
}

function writeTime(time: number): string {
  const isToday = new Date(time).toDateString() === new Date().toDateString();
  return keepTogether(isToday ? formatUtils.time(time) : formatUtils.shortMonthDayTime(time));
}

/** The day for which it was planned. */
function writeDay({ expected_arrival_date, recurring_rule }: Record<string, string | undefined>): string {
  const day =
    expected_arrival_date ?? readRule(recurring_rule)?.options.dtstart.toISOString().slice(0, 'yyyy-MM-dd'.length);
  return day ? keepTogether(formatUtils.shortMonthDay(day)) : '';
}

/** Names each payment by its receiver and time, and by whatever else tells it from the others. */
export function describeDoubts(state: RootState, doubts: Doubts): string[] {
  const described = doubts.map(({ request, writtenAt }) => {
    const payment = Object(request?.payload);
    const { from_account_id, from_account, institution_account, memo, memo_1 } = payment;
    // A check is asked for at the address of the account.
    const from = from_account_id ?? from_account ?? institution_account ?? request?.url.split('/')[1];
    return {
      always: [nameReceiver(state, payment), writeTime(writtenAt)],
      ifDifferent: [nameAccount(state, from), memo || memo_1, writeDay(payment)],
    };
  });
  const isDifferent = (index: number) => new Set(described.map(({ ifDifferent }) => ifDifferent[index] || '')).size > 1;
  return described.map(({ always, ifDifferent }) =>
    [...always, ...ifDifferent.filter((_detail, index) => isDifferent(index))].filter(Boolean).join(', '),
  );
}
