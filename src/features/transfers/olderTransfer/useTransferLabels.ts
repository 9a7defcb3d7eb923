import { useL10n } from '@/l10n';
import { useDeepEqualMemo } from '@/library';

/** What the fields of a transfer are called, on the form and on its review. */
export function useTransferLabels() {
  const { l10n } = useL10n();
  return useDeepEqualMemo({
    fieldLabels: {
      to: l10n.getString('transfer-form-label-to', null, 'To'),
      from: l10n.getString('transfer-form-label-from', null, 'From'),
      frequency: l10n.getString('transfer-form-label-frequency', null, 'Frequency'),
      date: l10n.getString('transfer-form-label-date', null, 'Date'),
      dateRecurring: l10n.getString('transfer-form-label-date-recurring', null, 'Start date'),
      memo: l10n.getString('transfer-form-label-memo', null, 'Memo'),
    },
    fieldPlaceholderLabels: {
      to: l10n.getString('transfer-input-placeholder-to', null, 'Account'),
      from: l10n.getString('transfer-input-placeholder-from', null, 'Account'),
      memo: l10n.getString('transfer-input-placeholder-memo', null, 'Optional'),
    },
  });
}
