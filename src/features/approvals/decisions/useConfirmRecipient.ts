import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities, modules } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectRecipientId } from '../selectPaymentOfApproval';

type Recipient = ReturnType<typeof entities.recipients.useRecipient>;

/** Time after which the approver is assumed to have read a new account. */
const READING_MS = 1000;

/**
 * Returns a function that resolves to true if an ACH payment still goes to the account that the approver has seen.
 * Wires contain their account, so they aren't checked.
 *
 * `isAccountShown` is true in the drawer, which displays the stored account. On a card, the approver knows the account
 * that was stored on mount, or the one from a later error message.
 */
export function useConfirmRecipient(approvalId: string, isAccountShown: boolean) {
  const { t } = useL10n();
  const recipientId = useSelector((state: RootState) => {
    const approval = entities.dualApprovals.selectDualApproval(state, approvalId);
    return approval && selectRecipientId(state, approval);
  });
  const stored = entities.recipients.useRecipient(recipientId);
  /**
   * The recipient as last seen by the approver. Null if an error message has reported that the bank doesn't list the
   * recipient.
   */
  const known = useRef<Recipient | null>(stored);
  useEffect(() => {
    const timer = setTimeout(() => {
      if (stored && (isAccountShown || !known.current)) {
        known.current = stored;
      }
    }, READING_MS);
    return () => clearTimeout(timer);
  }, [stored, isAccountShown]);

  const describeChange = (newest: Recipient) => {
    const wasKnown = Boolean(known.current);
    setTimeout(() => {
      known.current = newest ?? null;
    }, READING_MS);
    if (!newest) {
      return t(
        'dual-approval-recipient-unlisted',
        'We cannot show you who gets this payment. To approve it anyway, please try again.',
      );
    }
    const { account_number, routing_number } = newest.ach_destination ?? {};
    return [
      wasKnown
        ? t(
            'ach-payment-account-changed',
            'Somebody else has just changed the recipient’s account. Please check it and try again.',
          )
        : t('dual-approval-recipient-new', 'Please check who gets this payment and try again.'),
      newest.name,
      account_number && `${t('ach-payment-review-account', 'Account number')}: ${account_number}`,
      routing_number && `${t('ach-payment-review-routing', 'Routing number')}: ${routing_number}`,
    ]
      .filter(Boolean)
      .join('\n');
  };
  const confirmAccount = modules.achPayments.useCheckAccountUnchanged({
    canBeForbidden: true,
    describeChange,
    uniqueId: `approval ${approvalId}`,
  });

  const [isConfirming, setIsConfirming] = useState(false);
  const confirmRecipient = async () => {
    if (!recipientId) {
      return true;
    }
    setIsConfirming(true);
    const isConfirmed = await confirmAccount(recipientId, known.current);
    setIsConfirming(false);
    return isConfirmed;
  };
  return { confirmRecipient, isConfirming };
}
