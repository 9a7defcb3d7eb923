/*
 * Lists the member's external accounts, or a placeholder while there are none. The ids come from
 * the store and each row looks up its own account. If the store has no ids, the accounts are
 * requested, and the placeholder receives the state of that request together with the invitation
 * to link an account.
 */
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { useFetchAccountsIfMissing } from '@/hooks/accounts/useFetchAccountsIfMissing';
import { useL10n } from '@/l10n';
import { externalAccountsOrderedByState } from '@/store/older/accountSelectors';
import type { RootState } from '@/store/reducers';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { Account } from './Account';
import { NoLinkedAccounts } from './NoLinkedAccounts';
import { useOpenAddExternalAccount } from './useOpenAddExternalAccount';

/** The member's accounts at other institutions. */
export function ExternalAccounts({ institutionShortName }: { institutionShortName: string }) {
  const { t } = useL10n();
  const { add, prompting } = useOpenAddExternalAccount();
  // The mapping creates a new array on each run, which would cause a render after every store
  // update. `shallowEqual` compares the ids one by one, so this list renders again only when an id
  // or the order changes.
  const ids = useSelector(
    (state: RootState) => externalAccountsOrderedByState(state).map(({ id }) => id),
    shallowEqual,
  );
  // Existing ids mean that nothing is missing. The hook still has to be called before the early
  // return below.
  const known = useFetchAccountsIfMissing(ids.length > 0);
  // Known accounts take precedence over the state of the request. Separators go before each row
  // but the first, so three accounts have two.
  if (ids.length > 0) {
    return (
      <>
        {ids.map((id, index) => (
          <EarlyTapGuardRow key={`external_account_${id}`} index={index}>
            {index > 0 && <ItemSeparator style={styles.separator} />}
            <Account accountId={id} style={styles.row} />
          </EarlyTapGuardRow>
        ))}
      </>
    );
  }
  return (
    <View style={styles.row}>
      <ListPlaceholder
        {...known}
        errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
      >
        <NoLinkedAccounts
          title={t('account-management-title-no-external', 'No external accounts found')}
          text={t(
            'account-management-description-no-external',
            `Link your external accounts to easily transfer money to and from your ${institutionShortName} accounts.`,
            { institutionShortName },
          )}
          buttonText={t('account-management-button-link-external', 'Link an external account')}
          disabled={prompting}
          onPress={add}
        />
      </ListPlaceholder>
    </View>
  );
}

/**
 * The rows bring their own vertical padding, so the separator adds none. Its side margins of 20
 * line up with the content of the rows.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 16, paddingHorizontal: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
