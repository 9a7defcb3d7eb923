import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type ApprovalDecision, entities, modules, useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, type KnownRecipient } from '@/store/slices/knownRecipients';
import { selectToasts } from '@/store/slices/toasts';
import { selectRecipientId } from '../selectPaymentOfApproval';

type Recipient = entities.recipients.RecipientRecord;

/** Time after which the approver is assumed to have read the recipient's bank account. */
const READING_MS = 1000;

/** Calls `onRead` when the recipient has been displayed unchanged for long enough to be read. */
function useReadingTimer(recipient: Recipient | undefined, onRead: (recipient: Recipient) => void): void {
  const latest = useReferenceTo(onRead);
  useEffect(() => {
    const timer = setTimeout(() => recipient && latest.current(recipient), READING_MS);
    return () => clearTimeout(timer);
  }, [recipient, latest]);
}

/**
 * Stores the bank account in an open drawer as known to the approver. If they already know a different account of the
 * recipient, nothing is stored, because they may not notice the change without a toast.
 */
export function useRememberDisplayedAccount(displayed: Recipient | undefined): void {
  const { dispatch, getState } = useStore<RootState>();
  useReadingTimer(displayed, (recipient) => {
    const known = getState().knownRecipients[recipient.id];
    if (!known || typeof known === 'string') {
      dispatch(actions.set({ id: recipient.id, recipient }));
    }
  });
}

/**
 * Returns a function that resolves to true if the decision may be sent. Before an ACH payment is approved, the function
 * checks that the recipient still has the bank account that the approver knows. Wires contain their account, so they
 * aren't checked.
 *
 * If the approver hasn't read the account in this session, the account that was stored when the payment appeared counts
 * as known.
 */
export function useConfirmRecipient(approvalId: string) {
  const { t } = useL10n();
  const { closeToast } = useToasts();
  const { dispatch, getState } = useStore<RootState>();
  const id = useSelector((state: RootState) => {
    const approval = entities.dualApprovals.selectDualApproval(state, approvalId);
    return approval && selectRecipientId(state, approval);
  });
  const stored = entities.recipients.useRecipient(id);
  const firstStored = useRef(stored);
  useReadingTimer(stored, (recipient) => {
    firstStored.current = firstStored.current ?? recipient;
  });

  /** Id of the toast, which all payments to the recipient share. */
  const uniqueId = `recipient ${id}`;
  const describeChange = (newest: Recipient | undefined, isKnown: boolean) => {
    if (!newest) {
      return t(
        'dual-approval-recipient-unlisted',
        'We cannot show you who gets this payment. To approve it anyway, please try again.',
      );
    }
    const { account_number, routing_number } = newest.ach_destination ?? {};
    return [
      isKnown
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
  const knownAtTap = useRef<KnownRecipient>(undefined);
  const confirmAccount = modules.achPayments.useVerifyAccountUnchanged({
    canBeForbidden: true,
    describeChange(newest, reviewed) {
      const isChange = Boolean(reviewed) || knownAtTap.current === 'changed';
      const message = describeChange(newest, isChange);
      const remember = (recipient: KnownRecipient) => id && dispatch(actions.set({ id, recipient }));
      if (newest) {
        remember('reading');
      }
      setTimeout(() => {
        const { [uniqueId]: toast } = selectToasts(getState());
        if (toast?.message === message) {
          remember(newest ?? null);
        } else if (id && getState().knownRecipients[id] === 'reading') {
          // The member has closed the toast unread.
          remember(isChange ? 'changed' : 'new');
        }
      }, READING_MS);
      return message;
    },
    uniqueId,
  });

  const [isConfirming, setIsConfirming] = useState(false);
  const confirmRecipient = async (decision: ApprovalDecision) => {
    if (id && decision === 'approve') {
      const known = getState().knownRecipients[id];
      if (known === 'reading') {
        // Another check would show the toast again and restart the time for reading it.
        return false;
      }
      knownAtTap.current = known;
      setIsConfirming(true);
      const seen = typeof known === 'string' ? undefined : known;
      const isConfirmed = await confirmAccount(id, known === undefined ? firstStored.current : seen);
      setIsConfirming(false);
      if (!isConfirmed) {
        return false;
      }
    }
    closeToast(uniqueId);
    return true;
  };
  return { confirmRecipient, isConfirming };
}
