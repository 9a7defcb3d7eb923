import { object } from 'yup';
import { useInstitution } from '@/library';
import { validation } from '@/ui/forms';

/** Form values for an external account. */
export interface ManualAccount {
  routingNumber: string;
  accountNumber: string;
  /** "checking", "savings", or an empty string before the member has chosen. */
  productType: string;
  /** "personal" or "business". */
  accountPurpose: string;
}

/** Returns the initial values. `asksForPurpose` is true if the institution allows business accounts. */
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
    // Passes even if the form has no field for the purpose, because its initial value is then "personal".
    accountPurpose: validation.labeledRequired(messages.accountPurpose),
  });
}
