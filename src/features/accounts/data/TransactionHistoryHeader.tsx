/*
 * Renders the heading of the transaction history with a link beside it that opens the search. The
 * header only hands `accountId` on to the link, which passes it to the `Transactions` screen and
 * logs the tap.
 */
import { Platform, StyleSheet } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { useTransactionHistoryTitle } from './useAccountTransactions';

interface AccountProps {
  accountId: string;
}

/**
 * `IS_FOCUSABLE` is declared further down. That works because it is read while rendering, after
 * the whole module has been evaluated.
 */
export function TransactionHistoryHeader({ accountId }: AccountProps) {
  const title = useTransactionHistoryTitle();
  return (
    <SectionHeader
      focusable={IS_FOCUSABLE}
      testID="transaction"
      section={{ title }}
      sectionRight={() => <SearchLink accountId={accountId} />}
    />
  );
}

export function SearchLink({ accountId }: AccountProps) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const openSearch = () => {
    navigate('Transactions', { accountId });
    logFirebaseEvent('tap_search');
  };
  return (
    <Button
      type="plain"
      testID="search-link-btn"
      label={t('account-detail-button-short-search', 'Search')}
      accessibilityLabel={t('account-detail-button-verbose-search', 'Search transactions')}
      accessibilityHint=""
      onPress={openSearch}
      style={styles.link}
    />
  );
}

/** In browsers, a title shouldn't be reachable with the Tab key. */
const IS_FOCUSABLE = Platform.OS !== 'web';

/**
 * The automatic margin takes up the free space to the left of the link, which pushes it to the end
 * of the row.
 */
const styles = StyleSheet.create({ link: { marginLeft: 'auto' } });
