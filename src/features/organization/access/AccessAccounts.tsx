import { useEffect } from 'react';
import { useOutcome } from '@/hooks/useOutcome';
import { useL10n } from '@/l10n';
import { type AccessLevel, useFetchAccounts } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { RowLoader } from '@/ui/lists/RowLoader';
import { Subheading } from '@/ui/screens/Subheading';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import type { AccessOption } from './accountOptions';

interface AccessAccountsProps {
  accountOptions: AccessOption[];
  toggleAccount(id: string): void;
  allAccounts: AccessOption;
  toggleAllAccounts(): void;
  accessLevel: AccessLevel;
}

/** The accounts of the organisation that somebody may use. */
export function AccessAccounts({
  accountOptions,
  toggleAccount,
  allAccounts,
  toggleAllAccounts,
  accessLevel,
}: AccessAccountsProps) {
  const { t } = useL10n();
  const request = useFetchAccounts(true);
  const { send, loading } = request;
  const hasFailed = useOutcome([request]) === 'failed';
  useEffect(() => send(), [send]);
  return (
    <>
      <Subheading text={t('access-manager-title-accounts', 'Accounts')} />
      {accessLevel === 'Collaborator' && (
        <>
          <Checkbox {...allAccounts} id="all-accounts" onChange={toggleAllAccounts} />
          <ItemSeparator />
        </>
      )}
      {loading ? (
        <RowLoader nestedPaddingFactor={1} />
      ) : (
        <MultipleSelectList options={accountOptions} onChange={toggleAccount} />
      )}
      <ErrorBanner
        visible={hasFailed && accountOptions.length === 0}
        message={t('access-manager-error-accounts', 'We cannot load the accounts. Please tap to try again.')}
        reload={send}
      />
    </>
  );
}
