/*
 * Shows a menu with a button for each entry of `PAGES`, which opens that entry's route. The screen
 * loads no data itself; the title in the header is set from here because it is translated.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { ButtonSection } from '@/ui/cards/ButtonSection';
import { COLUMN } from '@/ui/screens/page';
import { Colors } from '@/ui/theme/Colors';

/**
 * Merges the route into the shared interface of screen parameters. `undefined` marks a screen that
 * takes none.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Trends: undefined;
  }
}

/**
 * Each entry holds the id of a text, its English default and a route. `as const` keeps the routes
 * as literal types instead of plain strings, so a misspelt one can be caught by the compiler.
 */
const PAGES = [
  ['trends-button-net-worth', 'Net worth', 'TrendsNetWorth'],
  ['trends-button-budgets', 'Budgets', 'TrendsBudgets'],
  ['trends-button-spending', 'Spending', 'TrendsSpending'],
  ['trends-button-history', 'History', 'TrendsHistory'],
  ['trends-button-debts', 'Debts', 'TrendsDebts'],
  ['trends-button-accounts', 'Accounts', 'TrendsAccounts'],
] as const;

/** Menu of the charts and budgets for a member's accounts at all banks. */
export function TrendsScreen() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { setOptions } = useNavigation();
  const title = t('screen-title-trends', 'Trends');
  // A layout effect runs before the screen is painted, so the title is set in time.
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {PAGES.map(([id, english, route]) => (
        <ButtonSection
          key={route}
          title={t(id, english)}
          height={70}
          onPress={(enable) => {
            navigate(route);
            // Enabled again at once, so that the button works when the member comes back to this
            // menu.
            enable();
          }}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, paddingTop: 20 },
});
