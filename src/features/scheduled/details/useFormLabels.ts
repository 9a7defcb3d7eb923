/*
 * Translates the row labels that the read-only details of transfers and bill payments share, so
 * that the same field reads the same in both.
 */
import { useL10n } from '@/l10n';

export function useFormLabels() {
  const { t } = useL10n();
  return {
    from: t('transfer-form-label-from', 'From'),
    to: t('transfer-form-label-to', 'To'),
    amount: t('transfer-form-label-amount', 'Amount'),
    frequency: t('transfer-form-label-frequency', 'Frequency'),
    transferDate: t('transfer-form-label-transfer-date', 'Transfer date'),
    nextTransferDate: t('transfer-form-label-next-transfer-date', 'Next transfer date'),
  };
}
