import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { useKnownAccounts } from '@/hooks/accounts/useKnownAccounts';
import { useL10n } from '@/l10n';
import { externalAccountsOrderedByState } from '@/store/older/accountSelectors';
import type { RootState } from '@/store/reducers';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { NoRows } from '@/ui/lists/NoRows';
import { SettlingRow } from '@/ui/taps/Settling';
import { Account } from './Account';
import { NothingLinked } from './NothingLinked';
import { useAddExternal } from './useAddExternal';

/** The member's accounts at other institutions. */
export function ExternalAccounts({ institutionShortName }: { institutionShortName: string }) {
  const { t } = useL10n();
  const { add, prompting } = useAddExternal();
  const ids = useSelector(
    (state: RootState) => externalAccountsOrderedByState(state).map(({ id }) => id),
    shallowEqual,
  );
  const known = useKnownAccounts(ids.length > 0);
  if (ids.length > 0) {
    return (
      <>
        {ids.map((id, index) => (
          <SettlingRow key={`external_account_${id}`} index={index}>
            {index > 0 && <ItemSeparator style={styles.separator} />}
            <Account accountId={id} style={styles.row} />
          </SettlingRow>
        ))}
      </>
    );
  }
  return (
    <View style={styles.row}>
      <NoRows
        {...known}
        errorMessage={t('account-list-error-message', 'We cannot load your accounts. Please tap to try again.')}
      >
        <NothingLinked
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
      </NoRows>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 16, paddingHorizontal: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
