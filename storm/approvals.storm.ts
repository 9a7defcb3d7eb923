import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useActionRequests } from '@/features/approvals/decisions/useActionRequests';
import { type Action, createIdempotencyKey, entities } from '@/library';
import { API as templatesAPI } from '@/library/modules/wireTemplates/api';
import { WIRE_TEMPLATE } from '../practice-bank/areas/wires/records';
import { askAs, BUSINESS_ACCOUNT, businessPayments, MILL, UNCHECKED, useRepeatUnchecked } from './business';
import type { Payment } from './flows';
import { storm } from './storm';

const { API } = entities.dualApprovals;

/** Returns the request for a wire or, for odd amounts, an ACH payment. */
function describePayment({ amount, memo }: Payment): Action {
  const idempotencyKey = createIdempotencyKey();
  if (amount % 2 === 0) {
    return templatesAPI.createWireViaTemplate(idempotencyKey, WIRE_TEMPLATE, { amount, memo, wireReason: 'Goods' });
  }
  const parties = { institution_account: BUSINESS_ACCOUNT, ach_company: 'company-birch', recipient: MILL.id };
  const payload = { ...parties, amount, memo, std_ent_cls_code: 'CCD', entry_desc: '', description: '' };
  return { url: 'ach_payments/', options: { method: 'POST', payload, idempotencyKey } };
}

interface ApprovalRequest {
  uuid: string;
  wire?: { id: string };
  ach_payment?: { id: string };
}

/** Sends the payment as a colleague, and returns the id of its approval request. */
async function requestApproval(payment: Payment): Promise<string> {
  const { id } = await askAs<{ id: string }>('bruno', describePayment(payment));
  const pending = API.fetchPendingDualApprovals();
  const { approval_requests } = await askAs<{ approval_requests: ApprovalRequest[] }>('bruno', pending);
  return approval_requests.find(({ wire, ach_payment }) => (wire ?? ach_payment)?.id === id)?.uuid ?? '';
}

/** Ids of the approval requests. A retried payment has the same request as its first attempt. */
const approvalIds = new WeakMap<Payment, string>();

storm('approvals', {
  ...businessPayments,
  besides: UNCHECKED,
  given: [entities.recipients.actions.setMany([MILL])],
  paths: ['approval_requests/'],
  formRoute: 'DualApprovalsScreen',
  reviewRoute: 'Decision',
  useFillIn() {
    const { navigate } = useNavigation<NavigationProp<ParamListBase>>();
    return async (payment) => {
      const dualApprovalId = approvalIds.get(payment) ?? (await requestApproval(payment));
      approvalIds.set(payment, dualApprovalId);
      navigate('Decision', { dualApprovalId });
    };
  },
  Review({ params, onDraw }) {
    const { goBack } = useNavigation();
    const { dualApprovalId } = params as { dualApprovalId: string };
    const decision = useActionRequests({ dualApprovalId, close: goBack, emit: () => {} });
    const { approveRequest, rejectRequest, approveLoading, rejectLoading } = decision;
    const press = () => {
      approveRequest();
      // A second finger presses "Reject" at the same time.
      rejectRequest();
    };
    const isBusy = approveLoading || rejectLoading;
    useRepeatUnchecked(approveRequest, isBusy);
    useEffect(() => onDraw({ press, isBusy }));
    return null;
  },
  /** Rejects the request from another phone. This fails if the request is already approved. */
  async forestall(path) {
    const [, id = ''] = path.split('/');
    await askAs('carl', API.actionDualApproval(id, 'reject')).catch(() => {});
  },
});
