import { useL10n } from '@/l10n';

/** Returns the labels for one of the two linking forms. Each form has its own translation ids. */
export function useManualLinkingLabels(form: 'transfer' | 'linked-accounts') {
  const { t } = useL10n();
  const say = (id: string, fallback: string) => t(`${form}-${id}`, fallback);
  return {
    routingNumber: say('input-placeholder-routing-number', 'Routing number'),
    accountNumber: say('input-placeholder-account-number', 'Account number'),
    productTypes: [
      { id: 'checking', label: say('radio-option-account-type-checking', 'Checking') },
      { id: 'savings', label: say('radio-option-account-type-savings', 'Savings') },
    ],
    accountPurposes: [
      { id: 'personal', label: say('radio-option-account-purpose-personal', 'Personal') },
      { id: 'business', label: say('radio-option-account-purpose-business', 'Business') },
    ],
  };
}
