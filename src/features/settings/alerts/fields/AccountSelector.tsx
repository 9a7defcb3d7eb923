/*
 * Shows a field that sums up the selected accounts and opens a drawer to change them. The
 * selection belongs to the caller: it comes in as ids, seeds the drawer, and goes back out through
 * onSelect. The ids are looked up in the institution's accounts only to build the summary.
 */
import { View } from 'react-native';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { useAccountSelectionDrawer } from '@/ui/drawers';
import FloatingLabelSelector from '@/ui/selectors/fields/FloatingLabelSelector';
import { FieldTitle } from './FieldTitle';
import { useInstitutionAccounts } from './useInstitutionAccounts';

interface AccountSelectorProps {
  title?: string;
  label?: string;
  error?: string;
  selectedAccounts: readonly string[];
  onSelect(ids: string[]): void;
  multiSelect?: boolean;
  selectAll?: boolean;
}

/** The input for the accounts of an alert. It lists only accounts that support alerts. */
export function AccountSelector({
  title,
  label,
  error,
  selectedAccounts,
  onSelect,
  multiSelect = true,
  selectAll = true,
}: AccountSelectorProps) {
  const { t } = useL10n();
  const accounts = useInstitutionAccounts();
  const drawer = useAccountSelectionDrawer({
    title: t('enhanced-alert-drawer-title-accounts', 'Accounts'),
    multiSelect,
    selectAll,
    eligibleProductTypes: useInstitution()?.account_alerts_eligible_product_types ?? [],
    initialAccounts: selectedAccounts,
    onUpdate: onSelect,
  });
  const numAccounts = selectedAccounts.length;
  // Stays undefined for an id that isn't among the loaded accounts, so the summary then falls back
  // to a count.
  const account = numAccounts === 1 ? accounts[selectedAccounts[0] ?? ''] : undefined;
  // The filter drops a missing name or number, so no stray hyphen is left.
  const singleAccount = account && [account.name, account.number].filter(Boolean).join('-');
  // With no ids this gives "No accounts selected", with three "3 accounts selected", and with one
  // known account its name and number, such as "Checking-1234".
  const summary = singleAccount ?? `${numAccounts || 'No'} ${numAccounts === 1 ? 'account' : 'accounts'} selected`;
  return (
    <View>
      <FieldTitle text={title} />
      <FloatingLabelSelector
        label={label ?? t('alerts-account-selector-title', 'Accounts')}
        selected={t('alerts-account-selector-label', summary, { numAccounts, singleAccount: singleAccount ?? 'none' })}
        error={error}
        onPress={drawer.open}
      />
    </View>
  );
}
