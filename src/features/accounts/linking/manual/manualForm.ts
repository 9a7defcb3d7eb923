import { object } from 'yup';
import { useInstitution } from '@/library';
import { validation } from '@/ui/forms';

/** What the member tells about their account elsewhere. */
export interface ManualAccount {
  routingNumber: string;
  accountNumber: string;
  /** "checking" or "savings", and empty until it is chosen. */
  productType: string;
  /** "personal" or "business". */
  accountPurpose: string;
}

/** A member is asked for the purpose only where there is a choice. */
export function useManualForm() {
  const asksForPurpose = Boolean(useInstitution()?.external_accounts_allows_business_purpose);
  const initialValues: ManualAccount = {
    routingNumber: '',
    accountNumber: '',
    productType: '',
    accountPurpose: asksForPurpose ? '' : 'personal',
  };
  return { asksForPurpose, initialValues };
}

export function createManualFormSchema(messages: { productType: string; accountPurpose: string }) {
  return object({
    routingNumber: validation.numbers.routingNumber,
    accountNumber: validation.numbers.accountNumber,
    productType: validation.labeledRequired(messages.productType),
    // Where nobody is asked for it, it is given.
    accountPurpose: validation.labeledRequired(messages.accountPurpose),
  });
}
