/*
 * Confirms a submitted payment with its recipient, amount, delivery speed and, where they apply,
 * frequency and send date. Everything is read from the live form and the selected recipient, not
 * from a response, so both must stay unchanged until the receipt is closed. Closing and starting
 * another payment are left to `ReceiptPage`, which receives `close` and `emit`.
 */
import { useL10n } from '@/l10n';
import { entities, formatUtils, modules, useInstitution, useIsACHDualApprovalRequired } from '@/library';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import type { DrawerScreenProps } from '@/ui/drawers';
import { DetailRow } from '@/ui/money/DetailRow';
import { ReceiptPage } from '@/ui/money/ReceiptPage';
import { useTranslatedFrequency } from '@/ui/selectors';

export function Receipt({ close, emit }: Pick<DrawerScreenProps, 'close' | 'emit'>) {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  const { values } = modules.achPayments.ACHPaymentForm.useForm();
  const { amount, recurringRule } = values;
  // Empty if there is no separate day to show, and the send date row is then omitted.
  const laterDay = modules.achPayments.getScheduledOneTimeDate(values, useInstitution()?.ach_next_cutoff);
  const recipient = entities.recipients.useSelectedRecipient();
  // Independent of the title below: the alert warns that no other user can approve yet, even
  // though the outcome of the page remains "success".
  const { showAlert } = modules.achPayments.useShowUserNeedsApprovalAlert('ach');
  // Where dual approval applies, the title says that the payment was submitted for approval, so
  // that the member does not take it as already sent.
  const title = useIsACHDualApprovalRequired()
    ? t('ach-payment-receipt-dual-approval-title', 'Payment submitted for approval')
    : t('ach-payment-receipt-title', 'ACH payment receipt');
  return (
    <ReceiptPage
      outcome="success"
      title={title}
      alert={
        showAlert && (
          <AlertV2
            kind="error"
            text={t(
              'ach-payment-wire-approval-org-requires-users',
              'Your submission can’t be approved until another user has approval permissions.',
            )}
          />
        )
      }
      anotherLabel={t('ach-payment-receipt-cta-button', 'Make another payment')}
      close={close}
      emit={emit}
    >
      <DetailRow pad={false} label={t('transfer-form-label-to', 'To')} value={recipient?.name} />
      <DetailRow label={t('transfer-form-label-amount', 'Amount')} value={formatUtils.currency(amount)} />
      {recurringRule.isVisible && (
        <DetailRow
          label={t('transfer-form-label-frequency', 'Frequency')}
          value={translateFrequency(recurringRule.frequency)}
        />
      )}
      {laterDay && (
        <DetailRow label={t('ach-payment-review-date', 'Send date')} value={formatUtils.americanDate(laterDay)} />
      )}
      <DetailRow
        label={t('label-delivery-speed', 'Delivery speed')}
        value={t('ach-payment-receipt-delivery', '1-3 days')}
      />
    </ReceiptPage>
  );
}
