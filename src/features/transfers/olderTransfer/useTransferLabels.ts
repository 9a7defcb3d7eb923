/*
 * Returns the translated field labels and placeholders of the older transfer form, grouped by
 * their use.
 */
import { useL10n } from '@/l10n';
import { useDeepEqualMemo } from '@/library';

export function useTransferLabels() {
  const { t } = useL10n();
  // The object literal is new in each render. The deep comparison lets callers keep the same
  // object until a text differs, for example after a change of language.
  return useDeepEqualMemo({
    fieldLabels: {
      to: t('transfer-form-label-to', 'To'),
      from: t('transfer-form-label-from', 'From'),
      frequency: t('transfer-form-label-frequency', 'Frequency'),
      date: t('transfer-form-label-date', 'Date'),
      dateRecurring: t('transfer-form-label-date-recurring', 'Start date'),
      memo: t('transfer-form-label-memo', 'Memo'),
    },
    fieldPlaceholderLabels: {
      to: t('transfer-input-placeholder-to', 'Account'),
      from: t('transfer-input-placeholder-from', 'Account'),
      memo: t('transfer-input-placeholder-memo', 'Optional'),
    },
  });
}
