/*
 * Lets the member toggle countries in an alphabetical list, with the selected ones shown above it.
 * The drawer keeps its own copy of the selection for display, and reports each change to its
 * opener as it happens. The button at the bottom therefore just closes the drawer and has nothing
 * left to submit.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getSelectedLocale, useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { MultiSelect } from '@/ui/design-system/MultiSelect';
import type { DrawerScreenProps } from '@/ui/drawers';
import { AlphabeticalList } from '@/ui/lists/AlphabeticalList';
import { Colors } from '@/ui/theme/Colors';
import { CountryRow } from './CountryRow';
import { type ChosenCountries, type Country, listCountries, toggleCountry } from './countries';

export const Events = { toggle: 'toggle' } as const;

export interface CountryPickerParams {
  preselectedOptions: ChosenCountries;
}

/** Drawer page for selecting countries. Emits an event for each country that is selected or removed. */
export function CountryPicker({ route, emit, close }: DrawerScreenProps<CountryPickerParams>) {
  const { t, l10n } = useL10n();
  const excludedCodes = useInstitution()?.travel_notes_excluded_countries;
  const countries = listCountries(getSelectedLocale(l10n), excludedCodes);
  // The parameter is read on mount only, so later changes have to go through the toggle below.
  const [chosen, setChosen] = useState(route.params.preselectedOptions);
  // Serves both lists. The copy here and the opener's selection must change together, or they
  // would drift apart. The update builds on the current state, so quick taps in a row don't
  // overwrite each other.
  const toggle = ({ id, label }: Omit<Country, 'flag'>) => {
    setChosen((current) => toggleCountry(current, { id, label }));
    emit(Events.toggle, { id, label });
  };
  // A row is selected if its id is a key of the selection, whatever the value, so a deselected
  // country's key has to be removed. The selection is also passed as extra data, because the
  // countries themselves don't change on a tap.
  return (
    <View style={styles.page}>
      <ScrollView style={styles.chosen}>
        <MultiSelect
          label={t('card-controls-drawer-multiselect-placeholder-country-picker', 'Select countries')}
          selectedOptions={chosen}
          onRemoveOption={(id) => toggle({ id, label: '' })}
        />
      </ScrollView>
      <AlphabeticalList
        items={countries}
        extraData={chosen}
        renderItem={(country, isLast) => (
          <CountryRow
            country={country}
            isSelected={country.id in chosen}
            isLast={isLast}
            onPress={() => toggle(country)}
          />
        )}
        describeSection={(letter) => ({
          accessibilityLabel: t('card-controls-section-header-country-picker', `Section ${letter}`, { letter }),
          accessibilityHint: t('card-controls-section-hint-country-picker', 'This is an alphabet section'),
        })}
      />
      <View style={styles.footer}>
        <Button label={t('card-controls-drawer-button-label-country-picker', 'Done')} onPress={() => close()} />
      </View>
    </View>
  );
}

/**
 * The footer's margins of -20 cancel the page's padding, so its border spans the full width, and
 * its own padding of 20 moves the button back in line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20, paddingTop: 20 },
  // Limits the height of the selected countries, so that the list below stays visible.
  chosen: { flexGrow: 0, flexShrink: 0, maxHeight: 152, marginBottom: 16 },
  footer: {
    marginHorizontal: -20,
    padding: 20,
    paddingBottom: 0,
    borderTopWidth: 1,
    borderTopColor: Colors.BORDER_GREY,
  },
});
