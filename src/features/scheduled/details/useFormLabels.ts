import { useL10n } from '@/l10n';

/** What the rows of planned transfers and bills are called. */
export function useFormLabels() {
  const { l10n } = useL10n();
  return {
    from: l10n.getString('transfer-form-label-from', null, 'From'),
    to: l10n.getString('transfer-form-label-to', null, 'To'),
    amount: l10n.getString('transfer-form-label-amount', null, 'Amount'),
    frequency: l10n.getString('transfer-form-label-frequency', null, 'Frequency'),
    transferDate: l10n.getString('transfer-form-label-transfer-date', null, 'Transfer date'),
    nextTransferDate: l10n.getString('transfer-form-label-next-transfer-date', null, 'Next transfer date'),
  };
}
