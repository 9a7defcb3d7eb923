/*
 * Contains the pages of the filter drawer: a menu of filter types, and one page of options for
 * each type. The choices travel in a circle. The type menu passes them to an option page as route
 * parameters, the option page emits "choose" after a tap, and the owner of the drawer answers with
 * "updateFilters", which brings the type menu up to date for the next page it opens.
 */
import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { type DrawerScreenProps, OptionRow } from '@/ui/drawers';
import { type FilterId, type Filters, filterTypeOptions, roleOptions, statusOptions } from '../listOptions';

/** The selected filters, which the drawer's pages pass to each other and to the user list. */
export interface FilterChoices {
  choices: Filters;
}

/**
 * Keyed by the ids of filterTypeOptions. The names have to equal the route names that
 * useSelectFilterDrawer registers, or navigation finds no page.
 */
const PAGES = { ROLE: 'SelectRoleFilter', STATUS: 'SelectStatusFilter' } as const;

interface OptionMenuProps<Id extends string> {
  options: readonly { id: Id; value: string }[];
  renderRow(option: { id: Id; value: string }): ReactNode;
}

/**
 * Replaces each option's English text by its translation before handing it to renderRow, so the
 * callers never build keys themselves: the id "ROLE" leads to "access-manager-option-role".
 * Separators only stand between rows, so three options get two.
 */
function OptionMenu<Id extends string>({ options, renderRow }: OptionMenuProps<Id>) {
  const { t } = useL10n();
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.list}>
      <View accessibilityRole="menu">
        {options.map((option, index) => (
          <Fragment key={option.id}>
            {index > 0 && <ItemSeparator />}
            {renderRow({ ...option, value: t(`access-manager-option-${option.id.toLowerCase()}`, option.value) })}
          </Fragment>
        ))}
      </View>
    </ScrollViewWithScrollContext>
  );
}

export function SelectFilterType({ route, navigation, on }: DrawerScreenProps<FilterChoices>) {
  const [choices, setChoices] = useState(route.params.choices);
  // Keeps this page from passing on outdated choices. If "Admin" is deselected and the status page
  // is opened next, that page has to start with ADMIN set to false; with the first parameters, its
  // own "choose" would select "Admin" again.
  useEffect(() => on('updateFilters', (latest: Filters) => setChoices(latest)), [on]);
  return (
    <OptionMenu
      options={filterTypeOptions}
      renderRow={({ id, value }) => (
        <OptionRow chevron value={value} onPress={() => navigation.navigate(PAGES[id], { choices })} />
      )}
    />
  );
}

interface FilterPageProps extends Pick<DrawerScreenProps<FilterChoices>, 'route' | 'emit'> {
  options: readonly { id: FilterId; value: string }[];
  rowTestID: string;
}

/** Menu of filter options. Every tap updates the user list. */
function FilterPage({ route, emit, options, rowTestID }: FilterPageProps) {
  const [choices, setChoices] = useState(route.params.choices);
  // Runs after the first render too, so opening a page already emits its unchanged choices once.
  // The choices always cover roles and statuses together, because a tap copies the whole object
  // and flips a single id.
  useEffect(() => emit('choose', { choices }), [emit, choices]);
  return (
    <OptionMenu
      options={options}
      renderRow={({ id, value }) => (
        <OptionRow
          testID={rowTestID}
          value={value}
          isSelected={choices[id]}
          onPress={() => setChoices({ ...choices, [id]: !choices[id] })}
        />
      )}
    />
  );
}

export function SelectRoleFilter({ route, emit }: DrawerScreenProps<FilterChoices>) {
  return <FilterPage route={route} emit={emit} options={roleOptions} rowTestID="role-option" />;
}

export function SelectStatusFilter({ route, emit }: DrawerScreenProps<FilterChoices>) {
  return <FilterPage route={route} emit={emit} options={statusOptions} rowTestID="status-option" />;
}

const styles = StyleSheet.create({ list: { padding: 20 } });
