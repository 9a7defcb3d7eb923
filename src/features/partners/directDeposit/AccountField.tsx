/*
 * Connects the account field of the manual direct deposit form to a drawer with the eligible
 * accounts. The institution's product types decide which groups are offered, and the drawer writes
 * the choice back into the form.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useFetchAccountsIfMissing } from '@/hooks/accounts/useFetchAccountsIfMissing';
import { useL10n } from '@/l10n';
import { directDeposit, selectDirectDepositEligibleAccountGroups, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccountName } from '@/store/selectors/accounts';
import { useSelectAccountDrawer } from '@/ui/drawers';
import { formAdapters } from '@/ui/forms';
import { FloatingLabelSelector } from '@/ui/selectors';

/**
 * A shared constant, so the selector gets the same array on each render while the institution has
 * no list of its own.
 */
const NO_PRODUCTS: string[] = [];

/** Selector for the account that receives the deposits. The first eligible account is preselected. */
export function AccountField({ showErrorMessage }: { showErrorMessage?: boolean }) {
  const { t } = useL10n();
  const { form } = directDeposit.useDirectDepositManualForm();
  const { selected, onSelect, error } = formAdapters.select(form, 'accountId');
  const productTypes = useInstitution()?.direct_deposit_eligible_product_types ?? NO_PRODUCTS;
  const groups = useSelector((state: RootState) => selectDirectDepositEligibleAccountGroups(state, productTypes));
  const selectedName = useSelector((state: RootState) => selectAccountName(state, selected));
  const { open } = useSelectAccountDrawer({ groups, selected, onSelect });
  // After a deep link, the accounts may not be loaded yet.
  useFetchAccountsIfMissing(groups.length > 0);

  const firstId = groups[0]?.accounts[0]?.id;
  const isUntouched = !form.dirty;
  const { setFieldValue } = form;
  // Runs again when the accounts arrive after the first render. It stops once the form has been
  // changed, so it doesn't replace an account that the member picked.
  useEffect(() => {
    if (isUntouched && firstId) {
      setFieldValue('accountId', firstId, false);
    }
  }, [isUntouched, firstId, setFieldValue]);

  return (
    <FloatingLabelSelector
      label={t('direct-deposit-account-drawer-title', 'Account')}
      selected={selectedName}
      error={error}
      showErrorMessage={showErrorMessage}
      onPress={open}
      testID="select-account"
    />
  );
}
