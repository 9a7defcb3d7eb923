/*
 * Shows an ACH payment from the route's parameters on the shared payment page. The recipient's
 * name and bank account come from the store, and a fetch on opening updates them. An account that
 * stays on display is also remembered as known to the approver, and the check before an approval
 * compares against it.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { type ACHPaymentRecord, entities, formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import type { DrawerScreenProps } from '@/ui/drawers';
import { useTranslatedFrequency } from '@/ui/selectors';
import { useAccountName } from '@/ui/selectors/accounts/useAccountField';
import { useRememberDisplayedAccount } from '../decisions/useConfirmRecipient';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { describeSchedule } from './describeSchedule';
import { omitEmptyElements } from './omitEmptyElements';
import { PaymentPage } from './PaymentPage';

const { selectDualApprovalForACH, selectDualApprovalForScheduledACH } = entities.dualApprovals;

export function ACHDetailScreen({ route, close, emit }: DrawerScreenProps<{ transaction: ACHPaymentRecord }>) {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  const { transaction: payment } = route.params;
  const { send: fetchRecipients } = entities.recipients.useFetchRecipients();
  // If the fetch replaces the recipient's record in the store, the reading timer below starts
  // again with the new record.
  useEffect(() => fetchRecipients(), [fetchRecipients]);

  const recipient = useSelector((state: RootState) =>
    entities.recipients.selectOneRecipient(state, payment.recipient ?? ''),
  );
  // This must be the same record that the page displays, because after one second on screen its
  // account counts as read. An account of this recipient that the approver already knows is not
  // overwritten.
  useRememberDisplayedAccount(recipient);
  // The lookup for a scheduled payment runs only if the first one finds nothing. Without any
  // approval, the page has no decision buttons.
  const approval = useSelector(
    (state: RootState) =>
      selectDualApprovalForACH(state, payment.id) ?? selectDualApprovalForScheduledACH(state, payment.id),
  );
  // Needed only for the "Submitted by" row, which says "You" for the member's own payment. The
  // page works out the right to decide itself.
  const { isOwnRequest } = useDecisionRights(approval);
  const accountName = useAccountName(payment.institution_account);
  const destination = recipient?.ach_destination;
  return (
    <PaymentPage
      kind={t('ach-details-heading', 'Standard ACH')}
      amount={payment.amount}
      recipient={{
        name: recipient?.name,
        accountNumber: destination?.account_number,
        routingNumber: destination?.routing_number,
        institutionName: destination?.institution_name,
      }}
      schedule={describeSchedule(payment, t, translateFrequency)}
      delivery={t('ach-details-delivery', 'ACH payments typically deliver in 1-3 business days.')}
      details={omitEmptyElements([
        { title: t('account-detail-label-wire-details-from', 'From'), value: accountName },
        { title: t('transaction-detail-transaction-type', 'Transaction type'), value: payment.std_ent_cls_code },
        { title: t('ach-payment-review-entry-desc', 'Entry description'), value: payment.entry_desc },
        { title: t('ach-payment-note-internal', 'Note (internal)'), value: payment.memo },
        {
          title: t('account-detail-label-wire-details-submitted-by', 'Submitted by'),
          value: isOwnRequest ? t('dual-approval-submitted-by-you', 'You') : approval?.requester?.name,
        },
        { title: t('ach-submitted-on', 'Submitted on'), value: formatUtils.longMonthDayYear(approval?.created_at) },
      ])}
      approval={approval}
      close={close}
      emit={emit}
    />
  );
}
