/*
 * Turns the member's internal accounts into the options of a `Checklist`. Accounts are filtered by
 * product type, put into a stable order and then given their texts. `Checklist` receives `emit`
 * and `close` directly, so the selection doesn't pass through code here. A placeholder inside it
 * covers loading errors and the case without eligible accounts.
 */
import { useAutoRefreshAccounts } from '@/hooks/accounts/useAutoRefreshAccounts';
import { useL10n } from '@/l10n';
import { ProductType, useAccounts } from '@/library';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';
import { useStableOrder } from '../accounts/preserveOrder';
import type { DrawerScreenProps } from '../protocol';
import { Checklist, type ChecklistParams } from './Checklist';

export interface AccountSelection extends ChecklistParams {
  /**
   * Ids of accounts, in the same form as the option ids.
   */
  initialAccounts?: readonly string[];
  /** All product types if undefined. */
  eligibleProductTypes?: readonly string[];
}

/** Checklist of the member's accounts, except external accounts. */
export function AccountSelectionDrawer({ route, emit, close }: DrawerScreenProps<AccountSelection>) {
  // The default applies only to undefined. An empty list matches no account.
  const { initialAccounts, eligibleProductTypes = Object.values(ProductType), ...params } = route.params;
  const { t } = useL10n();
  const accounts = useAccounts().filter(
    (account) => account.isInternal() && eligibleProductTypes.includes(account.product_type ?? ''),
  );
  // The order of the first render is kept while accounts refresh: a, b followed by c, b, a still
  // shows a, b, c. A missing name or number is dropped before joining, so "Savings" and "1234"
  // give "Savings-1234", but a lone number has no hyphen.
  const options = useStableOrder(accounts).map(({ id, name, number, balances }) => ({
    id,
    displayValue: [name, number].filter(Boolean).join('-'),
    description:
      balances.available &&
      t('account-selection-label-available', `Available balance: ${balances.available}`, {
        balance: balances.available,
      }),
  }));
  // Counts the options after filtering, so a member who has only ineligible accounts is treated as
  // having none to show.
  const known = useAutoRefreshAccounts(options.length > 0);
  return (
    <Checklist
      title={t('account-selection-title', 'YOUR ACCOUNTS')}
      options={options}
      initialChoices={initialAccounts}
      multiSelect={params.multiSelect}
      selectAll={params.selectAll}
      allButton={{
        text: t('alerts-select-all-button', 'Select all'),
        label: t('alerts-select-all-button-label', 'Quick select all accounts'),
      }}
      noneButton={{
        text: t('alerts-clear-all-button', 'Clear all'),
        label: t('alerts-clear-all-button-label', 'Quick clear all accounts'),
      }}
      rowTestID="account-selection-option-row"
      emit={emit}
      close={close}
    >
      <ListPlaceholder
        {...known}
        errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
      >
        <TextComponent p1 dark>
          {t('account-section-header-group-no-eligible-accounts', 'No eligible accounts')}
        </TextComponent>
      </ListPlaceholder>
    </Checklist>
  );
}
