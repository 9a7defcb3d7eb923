import { useSelector } from 'react-redux';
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

// Each side of a transfer offers only the accounts that the other one can pair with.

interface TransferAccountProps extends AccountSelectorProps {
  label?: string;
  placeholder?: string;
}

interface SourceProps extends TransferAccountProps {
  destinationAccountId?: string;
}

export const SelectTransferSourceAccount = withSelectorType(function SelectTransferSourceAccount({
  SelectorComponent,
  label = 'From',
  placeholder = 'Account',
  destinationAccountId,
  ...props
}: SourceProps & WithSelectorComponent) {
  const field = useAccountField({
    ...props,
    groups: useSelector((state: RootState) => selectTransferSourceAccounts(state, destinationAccountId)),
    canAddExternalAccount: useSelector((state: RootState) => selectCanAddExternalSource(state, destinationAccountId)),
  });
  return <SelectorComponent {...field} label={label} placeholder={placeholder} testID="transfer-source-account" />;
});

interface DestinationProps extends TransferAccountProps {
  sourceAccountId?: string;
}

export const SelectTransferDestinationAccount = withSelectorType(function SelectTransferDestinationAccount({
  SelectorComponent,
  label = 'To',
  placeholder = 'Account',
  sourceAccountId,
  ...props
}: DestinationProps & WithSelectorComponent) {
  const areLoansAllowed = useFeature().featureEnabled('enable_loans_in_transfer_flow');
  const field = useAccountField({
    ...props,
    groups: useSelector((state: RootState) =>
      selectTransferDestinationAccountsForAccount(state, sourceAccountId, areLoansAllowed),
    ),
    canAddExternalAccount: useSelector((state: RootState) => selectCanAddExternalDestination(state, sourceAccountId)),
  });
  return <SelectorComponent {...field} label={label} placeholder={placeholder} />;
});

export const SelectInternalSourceAccount = withSelectorType(function SelectInternalSourceAccount({
  SelectorComponent,
  label,
  ...props
}: AccountSelectorProps & { label?: string } & WithSelectorComponent) {
  const field = useAccountField({ ...props, groups: useSelector(selectInternalSourceAccounts) });
  return (
    <SelectorComponent {...field} label={label || 'From'} placeholder="Account" testID="internal-source-account" />
  );
});
