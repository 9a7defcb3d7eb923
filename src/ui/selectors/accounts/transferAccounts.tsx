/*
 * Account selectors for the two ends of a transfer, and one for internal source accounts. Each end
 * receives the id of the account at the other end and hands it to the store selectors, which
 * decide the groups and whether an external account can be added. `useAccountField` turns the
 * result into the props of the field and opens the drawer.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import {
  selectCanAddExternalDestination,
  selectCanAddExternalSource,
  selectInternalSourceAccounts,
  selectTransferDestinationAccountsForAccount,
  selectTransferSourceAccounts,
} from '@/store/selectors/accounts';
import { type WithSelectorComponent, withSelectorType } from '../fields/withSelectorType';
import { type AccountSelectorProps, useAccountField } from './useAccountField';

// The source selector only lists accounts that can transfer to the selected destination, and vice versa.

interface TransferAccountProps extends AccountSelectorProps {
  label?: string;
  placeholder?: string;
}

interface SourceProps extends TransferAccountProps {
  /**
   * Undefined while no destination is selected; it is passed to the store selectors as it is.
   */
  destinationAccountId?: string;
}

export const SelectTransferSourceAccount = withSelectorType(function SelectTransferSourceAccount({
  SelectorComponent,
  label,
  placeholder,
  destinationAccountId,
  ...props
}: SourceProps & WithSelectorComponent) {
  const { t } = useL10n();
  // The inline selectors close over `destinationAccountId`, so a render with a new destination
  // evaluates the list and the permission to add an external account again, from the same id.
  const field = useAccountField({
    ...props,
    groups: useSelector((state: RootState) => selectTransferSourceAccounts(state, destinationAccountId)),
    canAddExternalAccount: useSelector((state: RootState) => selectCanAddExternalSource(state, destinationAccountId)),
  });
  // `??` falls back only for null or undefined, so an empty `label` or `placeholder` from the
  // caller is kept.
  return (
    <SelectorComponent
      {...field}
      label={label ?? t('select-account-label-from', 'From')}
      placeholder={placeholder ?? t('select-account-placeholder', 'Account')}
      testID="transfer-source-account"
    />
  );
});

interface DestinationProps extends TransferAccountProps {
  sourceAccountId?: string;
}

export const SelectTransferDestinationAccount = withSelectorType(function SelectTransferDestinationAccount({
  SelectorComponent,
  label,
  placeholder,
  sourceAccountId,
  ...props
}: DestinationProps & WithSelectorComponent) {
  const { t } = useL10n();
  // The feature is read here because a hook can't be called inside a store selector. Its value is
  // passed as an argument, so the list follows the feature.
  const areLoansAllowed = useFeature().featureEnabled('enable_loans_in_transfer_flow');
  const field = useAccountField({
    ...props,
    groups: useSelector((state: RootState) =>
      selectTransferDestinationAccountsForAccount(state, sourceAccountId, areLoansAllowed),
    ),
    canAddExternalAccount: useSelector((state: RootState) => selectCanAddExternalDestination(state, sourceAccountId)),
  });
  return (
    <SelectorComponent
      {...field}
      label={label ?? t('select-account-label-to', 'To')}
      placeholder={placeholder ?? t('select-account-placeholder', 'Account')}
    />
  );
});

/**
 * Takes no id of another account, so its list doesn't depend on a destination. It also leaves
 * `canAddExternalAccount` undefined.
 */
export const SelectInternalSourceAccount = withSelectorType(function SelectInternalSourceAccount({
  SelectorComponent,
  label,
  ...props
}: AccountSelectorProps & { label?: string } & WithSelectorComponent) {
  const { t } = useL10n();
  const field = useAccountField({ ...props, groups: useSelector(selectInternalSourceAccounts) });
  // `||` also replaces an empty label with "From", unlike `??` in the two selectors above.
  return (
    <SelectorComponent
      {...field}
      label={label || t('select-account-label-from', 'From')}
      placeholder={t('select-account-placeholder', 'Account')}
      testID="internal-source-account"
    />
  );
});
