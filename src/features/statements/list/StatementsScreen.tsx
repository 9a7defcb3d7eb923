/*
 * Shows the member's statements with filter bars for year and document type above the list. The
 * hook useStatements supplies the data and the fetch functions, and this component keeps only the
 * chosen filters. Filter options and visible rows are computed again on each render from the
 * statements loaded so far, so they grow as pages arrive.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { FilterBar } from '@/ui/inputs/choices/FilterBar';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { useListMargin } from '@/ui/lists/useListMargin';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Colors } from '@/ui/theme/Colors';
import { type ChosenFilters, filterStatements, listTypeFilters, listYearFilters, toggleFilter } from './filters';
import { StatementRow } from './StatementRow';
import { useStatements } from './useStatements';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Statements: undefined;
  }
}

/**
 * Empty lists match everything, so the screen starts unfiltered. The object is shared by all
 * mounts and must not be mutated; toggleFilter returns a copy.
 */
const NO_FILTERS: ChosenFilters = { document_type: [], year: [] };

export function StatementsScreen() {
  const { t } = useL10n();
  const margin = useListMargin();
  const { statements, outcome, isForbidden, isRefreshing, reload, refresh, fetchMore } = useStatements();
  const [chosen, setChosen] = useState(NO_FILTERS);
  const icon = <Icon aria-hidden icon="file-text1" size={68} color={Colors.TERTIARY} />;
  // Must come before the general check below, which would also catch this failure and offer a
  // reload, although repeating the request doesn't change the member's role.
  if (outcome === 'failed' && isForbidden) {
    const statusText = t('statements-description-forbidden', 'Your role does not allow you to see statements.');
    return <EmptyState icon={icon} statusText={statusText} />;
  }
  if (outcome !== 'answered') {
    return (
      <FormScreen>
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('statements-error-message', 'We cannot load your statements. Please tap to try again.')}
          reload={reload}
        />
      </FormScreen>
    );
  }
  // Options are built from all loaded statements rather than the filtered ones. Otherwise choosing
  // 2023 would remove 2024 from the bar.
  const years = listYearFilters(statements, chosen);
  const types = listTypeFilters(statements, chosen);
  // The parameter type is taken from the array, because the filters module doesn't export its
  // name.
  const toggle = (filter: (typeof years)[number]) => setChosen(toggleFilter(chosen, filter));
  // A single year leaves nothing to choose, so its bar is hidden. If both bars are visible, the
  // second one hides its icon.
  const hasYears = years.length > 1;
  // This list can be empty while statements isn't. The empty state tells the two cases apart: no
  // match for the filters, or no statements at all.
  const shown = filterStatements(statements, chosen);
  return (
    <View style={styles.screen}>
      {hasYears && <FilterBar options={years} toggleFilterSelection={toggle} />}
      {types.length > 1 && <FilterBar options={types} toggleFilterSelection={toggle} hideIcon={hasYears} />}
      <FlatListWithScrollContext
        data={shown}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <StatementRow statement={item} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          statements.length > 0 ? (
            <EmptyState
              icon={icon}
              statusText={t('statements-description-no-match', 'No documents matched the filters')}
            />
          ) : (
            <EmptyState
              titleText={t('statements-title-empty', 'No statements')}
              icon={icon}
              statusText={t('statements-description-empty', 'When available, your statements will show up here')}
            />
          )
        }
        refreshing={isRefreshing}
        onRefresh={refresh}
        onEndReached={fetchMore}
        contentContainerStyle={shown.length > 0 ? [styles.content, { paddingHorizontal: margin }] : styles.empty}
      />
    </View>
  );
}

/**
 * Defined at module level to keep its identity between renders. An inline component would be a new
 * type each time, and React would remount the separators.
 */
function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { paddingBottom: 40 },
  empty: { flexGrow: 1 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
