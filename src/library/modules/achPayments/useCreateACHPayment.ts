import { useInstitution } from '../../entities/institution/hooks';
import { useSelectedRecipient } from '../../entities/recipients';
import { useIsACHDualApprovalRequired } from '../../entities/user/hooks';
import { useLibrary } from '../../provider/useLibrary';
import type { Action } from '../../requests/action';
import { nameTransfer } from '../transfers/nameTransfer';
import { describeUnknown } from '../transfers/paymentEndings';
import { usePaymentRequest } from '../transfers/usePaymentRequest';
import { ACHPaymentForm, type ACHPaymentFormValues } from './form';
import { formatValuesForRecurrenceString, writeRule } from './schedule';
import { useIsACHSchedulingEnabled } from './steps';
import { useFindACHCompany } from './useFindACHCompany';

type PaymentFields = ReturnType<typeof transformToApiFields>;

function transformToApiFields(values: ACHPaymentFormValues, achCompany: string, recipient: string) {
  return {
    amount: values.amount,
    institution_account: values.fromAccount,
    ach_company: achCompany,
    std_ent_cls_code: values.secCode,
    entry_desc: values.entryDesc,
    recipient,
    description: values.description,
    memo: values.memo,
  };
}

/** One with a rule is planned, and the others are made as soon as possible. */
function createACHPayment(payload: PaymentFields, recurring_rule?: string): Action {
  return recurring_rule
    ? {
        url: 'ach_payments/scheduled',
        options: { method: 'POST', payload: { ...payload, transaction_type: 'credit', recurring_rule } },
      }
    : { url: 'ach_payments/', options: { method: 'POST', payload } };
}

/** Sends the payment that the forms hold. It promises how that ended, or nothing when nothing could be sent. */
export function useCreateACHPayment() {
  const form = ACHPaymentForm.useForm();
  const recipient = useSelectedRecipient();
  const institution = useInstitution();
  const isScheduling = useIsACHSchedulingEnabled();
  const needsApproval = useIsACHDualApprovalRequired();
  const findCompany = useFindACHCompany();
  const { send } = usePaymentRequest();
  const translations = useLibrary('translations');

  const texts = {
    success: needsApproval
      ? translations.getString('ach-payment-receipt-dual-approval-title', null, 'Payment submitted for approval')
      : translations.getString('ach-payment-sent', null, 'Payment sent'),
    error: translations.getString(
      'ach-payment-error-banner',
      null,
      'We could not process your ACH payment. Please try again.',
    ),
    unknown: describeUnknown('payment'),
  };

  return {
    async createACHPayment() {
      const company = await findCompany();
      if (!company || !recipient) {
        return undefined;
      }
      const { values } = form;
      const entryDesc = values.entryDesc || institution?.ach_business_description || '';
      const fields = transformToApiFields({ ...values, entryDesc }, company.id, recipient.id);
      const rule = isScheduling ? writeRule(values, institution?.ach_next_cutoff) : undefined;
      const action = createACHPayment(fields, rule);
      const reviewed = nameTransfer(fields, formatValuesForRecurrenceString(values), rule !== undefined);
      return send({ action: { ...action, reviewed }, texts });
    },
  };
}
