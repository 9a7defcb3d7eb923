/*
 * Combines a map with a results area that shows a list, one location's details, a loading
 * animation or a placeholder. `useLocator` supplies the locations, the state of the search and the
 * selection, while the filter by type is kept here. Pins and rows come from the same filtered
 * array and both call `toggleDetail`, so map and list stay in step.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Outcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { AreaMap } from '@/platform/AreaMap';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { FilterBar } from '@/ui/inputs/choices/FilterBar';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { kebabify } from '@/ui/text/kebabify';
import { Colors } from '@/ui/theme/Colors';
import { getId, type Location } from './Location';
import { LocationDetail } from './LocationDetail';
import { LocationResult } from './LocationResult';
import { PlainMap } from './PlainMap';
import { useLocator } from './useLocator';

/**
 * Adds the two route names to the app's screen parameters. Neither route takes any.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Locator: undefined;
    UnauthenticatedLocator: undefined;
  }
}

const PlacesMap = AreaMap ?? PlainMap;

/** Map and list of the ATMs and shared branches that members can use. */
export function LocatorScreen() {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const { locations, outcome, searchAgain, followMap, area, ownPlace, userLocation, selected, toggleDetail } =
    useLocator();
  // An empty array means no filter, so all types are shown at first.
  const [chosenTypes, setChosenTypes] = useState<readonly string[]>([]);

  const isLarge = useIsLargeText();
  const isDetailShown = Boolean(selected);
  // Puts a List button in the header while details are shown and removes it afterwards. A layout
  // effect does this before the screen is painted. `onPress` is wrapped so that `toggleDetail` is
  // called without an argument, which returns to the list. Passed directly, it would receive the
  // press event in place of a location.
  useLayoutEffect(() => {
    const label = t('atm-branch-locator-button-list', 'List');
    const headerRight = () => <Button type="plain" label={label} onPress={() => toggleDetail()} />;
    setOptions({ headerRight: isDetailShown ? headerRight : undefined });
  }, [t, setOptions, isDetailShown, toggleDetail]);

  const shown = chosenTypes.length > 0 ? locations.filter(({ type }) => chosenTypes.includes(type)) : locations;
  const pins = shown.map((location) => ({
    id: getId(location),
    latitude: location.latitude,
    longitude: location.longitude,
    title: location.name,
    description: location.streetAddress,
    onPress: () => toggleDetail(location),
  }));

  // The order of the checks matters. A selected location wins over everything else, even if the
  // filter no longer includes it. The loading animation needs an empty list, so the results of a
  // fast network stay visible while a slower one is still awaited.
  const renderResults = () => {
    if (selected) {
      return <LocationDetail location={selected} />;
    }
    if (shown.length === 0) {
      return outcome === 'awaited' ? <LoadingLocations /> : <NoLocations outcome={outcome} searchAgain={searchAgain} />;
    }
    // Receives all locations, not the filtered ones. With `shown`, choosing one type would leave a
    // single type, and the filter would hide itself with no way to undo the choice.
    const typeFilter = <TypeFilter locations={locations} chosen={chosenTypes} onChange={setChosenTypes} />;
    return (
      <>
        {!isLarge && typeFilter}
        <LocationResult
          locations={shown}
          userLocation={userLocation}
          toggleDetail={toggleDetail}
          // With a large font size, a fixed filter would leave too little space for the list.
          header={isLarge ? typeFilter : undefined}
        />
      </>
    );
  };

  // `area` can be missing at first. Until it is set, the animation takes the map's place.
  return (
    <View style={styles.screen}>
      <View style={isLarge ? styles.lowMap : styles.map}>
        {area ? <PlacesMap {...area} pins={pins} ownPlace={ownPlace} onRest={followMap} /> : <LoadingLocations />}
      </View>
      <View style={styles.results}>{renderResults()}</View>
    </View>
  );
}

interface TypeFilterProps {
  locations: readonly Location[];
  chosen: readonly string[];
  /**
   * Receives the complete new selection, not only the type that was pressed.
   */
  onChange(types: readonly string[]): void;
}

/** Filter by type of location. Hidden if all locations have the same type. */
function TypeFilter({ locations, chosen, onChange }: TypeFilterProps) {
  const { t } = useL10n();
  const types = [...new Set(locations.map(({ type }) => type))];
  // A pressed type is removed if it was selected and appended otherwise. With "ATM" chosen,
  // pressing "Shared Branch" selects both, and pressing "ATM" then leaves "Shared Branch".
  return (
    types.length > 1 && (
      <FilterBar
        options={types.map((type) => ({
          key: type,
          name: t(`atm-branch-locator-type-${kebabify(type)}`, type),
          selected: chosen.includes(type),
        }))}
        toggleFilterSelection={({ key, selected }) =>
          onChange(selected ? chosen.filter((each) => each !== key) : [...chosen, key])
        }
      />
    )
  );
}

/**
 * `outcome` lets the placeholder tell a failed search, which offers a retry, from a successful one
 * without results, which shows the empty state.
 */
function NoLocations({ outcome, searchAgain }: { outcome: Outcome; searchAgain(): void }) {
  const { t } = useL10n();
  return (
    <ScrollView contentContainerStyle={styles.nothing}>
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('atm-branch-locator-error', 'We were unable to find locations. Tap to try again.')}
        reload={searchAgain}
      >
        <EmptyState
          icon={<Icon aria-hidden icon="map" size={48} color={Colors.MEDIUM_GREY} />}
          titleText={t('atm-branch-locator-header', 'No locations found')}
          statusText={t('atm-branch-locator-subheader', 'Try moving the map around to find more locations')}
          style={styles.white}
        />
      </ListPlaceholder>
    </ScrollView>
  );
}

function LoadingLocations() {
  return (
    <View style={styles.waiting}>
      <BouncingDots color={Colors.MEDIUM_GREY} size={60} />
    </View>
  );
}

/**
 * The flex values are shares of the height. The map gets 2 of 5 parts, or 1 of 4 with large text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  map: { flex: 2 },
  // Leaves more space for the list if the font size is large.
  lowMap: { flex: 1 },
  results: { flex: 3 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  nothing: { flexGrow: 1, padding: 20 },
  white: { backgroundColor: Colors.WHITE },
});
