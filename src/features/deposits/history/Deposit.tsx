/*
 * Shows one deposit as a row of the history, and turns its state into a label that the detail
 * screen uses too. A tap passes the whole record on, so the next screen can show the details
 * without fetching them.
 */
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { type Translate, useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { DepositRecord } from '@/store/older/records';
import { DateRow } from '@/ui/lists/DateRow';
import { formatDateAndTime } from '@/ui/money/TimeValue';
import { kebabify } from '@/ui/text/kebabify';

export function Deposit({ data }: { data: DepositRecord }) {
  const { navigate } = useNavigate();
  const { t } = useL10n();
  const { amount, created_at, updated_at, state } = data;
  // If this is empty, the subtitle is left out instead of ending after "Submitted".
  const time = formatDateAndTime(created_at);
  return (
    <DateRow
      date={new Date(updated_at)}
      title={formatUtils.currency(amount)}
      subtitle={time && t('deposits-label-submitted-at', `Submitted ${time}`, { time })}
      state={getStateLabel(state, t)}
      onPress={() => navigate('DepositDetail', { deposit: data })}
    />
  );
}

/** Returns "Funds held" for "funds_held", for example. */
export function getStateLabel(state: string | undefined, t: Translate): string {
  return state
    ? t(`deposits-label-state-${kebabify(state)}`, formatUtils.capitalizeFirstLetter(formatUtils.humanize(state)))
    : '';
}
