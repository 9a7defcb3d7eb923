/*
 * Connects the `secCode` field of the payment form to a selection drawer: a press on the label
 * opens the drawer, and a choice goes through `onSelect` back to the form, whose value and error
 * the label shows. Each code is both the id and the text of its option.
 */
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { useSelectionDrawer } from '@/ui/drawers';
import { formAdapters } from '@/ui/forms';
import { FloatingLabelSelector } from '@/ui/selectors';

/** The input for the transaction type (SEC code) of an ACH payment. */
export function ACHTransactionTypeSelector() {
  const { t } = useL10n();
  const { selected, onSelect, error } = formAdapters.select(modules.achPayments.ACHPaymentForm.useForm(), 'secCode');
  const drawer = useSelectionDrawer({
    title: t('ach-details-sec-codes-selector-drawer-title', 'SEC Code'),
    options: modules.achPayments.useSECCodes().map((code) => ({ id: code, value: code })),
    choice: selected,
    allowDeselect: true,
    onSelect,
  });
  return (
    <FloatingLabelSelector
      label={t('ach-details-sec-codes-selector-label', 'SEC Code')}
      selected={selected}
      onPress={drawer.open}
      error={error}
    />
  );
}
