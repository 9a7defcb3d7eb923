/*
 * Sends an ACH payment built from the form, the selected recipient and the institution's defaults.
 * The returned function first waits for the paying company, then gives up if the session has ended
 * or a company or recipient is missing. Otherwise it maps the values to the API's field names and
 * hands the request to `send`. A recurrence rule decides both the endpoint and the text for an
 * unknown outcome.
 */
import { useInstitution } from '../../entities/institution/hooks';
import { useSelectedRecipient } from '../../entities/recipients';
import { useIsACHDualApprovalRequired } from '../../entities/user/hooks';
import { useLibrary } from '../../provider/useLibrary';
import type { Action } from '../../requests/action';
import { createSessionEndCheck } from '../../requests/session';
import { getUnknownOutcomeText } from '../transfers/paymentEndings';
import { usePaymentRequest } from '../transfers/usePaymentRequest';
import { ACHPaymentForm, type ACHPaymentFormValues } from './form';
import { createRecurringRule } from './schedule';
import { useFindACHCompany } from './useFindACHCompany';
import { useVerifyAccountUnchanged } from './useVerifyAccountUnchanged';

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

/** A payment with a recurrence rule is scheduled. Others are made as soon as possible. */
function createACHPayment(payload: PaymentFields, recurring_rule?: string): Action {
  // An empty rule counts as none. Only the scheduled request carries `transaction_type` and
  // `recurring_rule`.
  return recurring_rule
    ? {
        url: 'ach_payments/scheduled',
        options: { method: 'POST', payload: { ...payload, transaction_type: 'credit', recurring_rule } },
      }
    : { url: 'ach_payments/', options: { method: 'POST', payload } };
}

/** Returns a function that sends the payment and resolves to its outcome, or to undefined if nothing was sent. */
export function useCreateACHPayment() {
  const form = ACHPaymentForm.useForm();
  const recipient = useSelectedRecipient();
  const institution = useInstitution();
  const needsApproval = useIsACHDualApprovalRequired();
  const findCompany = useFindACHCompany();
  const confirmAccount = useVerifyAccountUnchanged();
  const { send } = usePaymentRequest();
  const translations = useLibrary('translations');
  const network = useLibrary('network');

  const texts = {
    success: needsApproval
      ? translations.getString('ach-payment-receipt-dual-approval-title', null, 'Payment submitted for approval')
      : translations.getString('ach-payment-sent', null, 'Payment sent'),
    error: translations.getString(
      'ach-payment-error-banner',
      null,
      'We could not process your ACH payment. Please try again.',
    ),
  };

  return {
    async createACHPayment() {
      // Created before the first wait, so that a sign-out during the company lookup is noticed.
      // Created later, it would belong to the next member's session.
      const hasSessionEnded = createSessionEndCheck(network);
      const company = await findCompany();
      if (hasSessionEnded() || !company || !recipient) {
        return undefined;
      }
      const { values } = form;
      // `||` also replaces an empty entry, which `??` would keep: '' becomes the institution's
      // description, or stays '' if there is none.
      const entryDesc = values.entryDesc || institution?.ach_business_description || '';
      const fields = transformToApiFields({ ...values, entryDesc }, company.id, recipient.id);
      const rule = createRecurringRule(values, institution?.ach_next_cutoff);
      const { account_number, routing_number } = recipient.ach_destination ?? {};
      // The account numbers stand beside `url` and `options`, not in the payload, which names the
      // recipient by id alone.
      const action = { ...createACHPayment(fields, rule), shown: { account_number, routing_number } };
      const translate = (id: string, english: string) => translations.getString(id, null, english);
      const unknown = getUnknownOutcomeText(translate, rule ? 'plannedPayment' : 'payment');
      // Since the payload holds only the recipient's id, a colleague's change of account would
      // redirect the money. `confirmAccount` compares the reloaded account with the one in
      // `recipient`, and resolves to false if they differ or the reload fails.
      return send({ action, texts: { ...texts, unknown }, mayLeave: () => confirmAccount(recipient.id, recipient) });
    },
  };
}
