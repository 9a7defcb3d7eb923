/*
 * Shows a search bar with the results below it, for one account or for all of them. Each submitted
 * or cleared search goes through `start`, which stores the text with a new number. The number
 * remounts `SearchResults`, so pages of an earlier search can't mix with those of the new one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { BackButton } from '@/ui/header/BackButton';
import { SearchBar } from '@/ui/inputs/search';
import { Colors } from '@/ui/theme/Colors';
import { SearchResults } from './SearchResults';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** Searches all accounts if `accountId` is undefined. */
    Transactions: { accountId?: string } | undefined;
  }
}

interface TransactionsSearchProps {
  /**
   * `params` is optional, as the screen can be opened without any.
   */
  route: { params?: ScreenParameters['Transactions'] };
}

export function TransactionsSearch({ route }: TransactionsSearchProps) {
  const accountId = route.params?.accountId;
  const { goBack } = useNavigate();
  const { t } = useL10n();
  useToggleKeyboardSpacer(false);
  // `number` is the `key` of the results, so that a repeated search for the same text starts again.
  const [search, setSearch] = useState({ number: 0, text: '' });
  // Counts up from the latest state, so two searches in quick succession still get different
  // numbers. Searching "fuel" twice after opening gives 1 and then 2. Clearing counts too, with an
  // empty text: this hides the results of a single account, but shows the newest transactions
  // again if all accounts are searched.
  const start = (text: string) => setSearch(({ number }) => ({ number: number + 1, text }));
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <View style={styles.bar}>
        <BackButton onPress={goBack} style={styles.back} />
        <SearchBar
          placeholder={t('transactions-search-placeholder', 'Search by name, amount, or tags')}
          onSearchTerm={(text) => text && start(text)}
          onClearSearch={() => start('')}
          style={styles.field}
        />
      </View>
      {/* Without an account, the newest transactions are shown before the first search. */}
      {(search.text || !accountId) && <SearchResults key={search.number} text={search.text} accountId={accountId} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  bar: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 8 },
  back: { marginRight: 0 },
  field: { flex: 1 },
});
