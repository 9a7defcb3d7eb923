/*
 * Shows the account part of the access form and, below it, whatever the parent passes as children.
 * The parent owns the selection: the checkboxes report taps through the two toggle callbacks and
 * are redrawn from the new props. Until the store has accounts, a placeholder shows the state of
 * the request and offers a retry.
 */
import type { PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { type AccessLevel, useFetchAccounts } from '@/library';
import type { RootState } from '@/store/reducers';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { Subheading } from '@/ui/screens/Subheading';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import type { AccessOption } from './accountOptions';

interface AccessAccountsProps extends PropsWithChildren {
  accountOptions: AccessOption[];
  toggleAccount(id: string): void;
  /**
   * Its own id is replaced by "all-accounts" when it is spread into the checkbox. Viewers don't
   * get this checkbox.
   */
  allAccounts: AccessOption;
  toggleAllAccounts(): void;
  accessLevel: AccessLevel;
}

/**
 * Checkboxes for the organisation's accounts. `children` are hidden until the accounts have loaded, because they would
 * otherwise move, and a tap could select the wrong permission.
 */
export function AccessAccounts({
  accountOptions,
  toggleAccount,
  allAccounts,
  toggleAllAccounts,
  accessLevel,
  children,
}: AccessAccountsProps) {
  const { t } = useL10n();
  // The list depends on this flag rather than on `outcome`, so known accounts stay selectable
  // during a refresh or after a failed one.
  const areKnown = useSelector(({ accounts }: RootState) => accounts.didFetch);
  // With `false`, the accounts count as missing even if the store has them, so opening the form
  // refreshes them.
  const { outcome, reload } = useFetchIfMissing(false, useFetchAccounts(true));
  return (
    <>
      <Subheading text={t('access-manager-title-accounts', 'Accounts')} />
      {accessLevel === 'Collaborator' && (
        <>
          <Checkbox {...allAccounts} id="all-accounts" onChange={toggleAllAccounts} />
          <ItemSeparator />
        </>
      )}
      {areKnown ? (
        <MultipleSelectList options={accountOptions} onChange={toggleAccount}>
          {children}
        </MultipleSelectList>
      ) : (
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('access-manager-error-accounts', 'We cannot load the accounts. Please tap to try again.')}
          reload={reload}
        />
      )}
    </>
  );
}
