/*
 * Lists locations with the nearest first and reports the pressed one through `toggleDetail`. The
 * distances are calculated from `userLocation` on every render, so a more exact position both
 * reorders the rows and changes their labels. Each row receives its distance ready-made and only
 * formats it.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatListWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { useListMargin } from '@/ui/lists/useListMargin';
import { EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { formatAddressText, getDistance, getId, type Location } from './Location';
import { LocationTypeIcon } from './LocationTypeIcon';

interface LocationResultProps {
  locations: readonly Location[];
  /** Position from which distances are measured. */
  userLocation: Coordinates;
  /**
   * Called with the location of the pressed row.
   */
  toggleDetail(location: Location): void;
  /** Shown above the first row. It scrolls with the list. */
  header?: ReactElement;
}

export function LocationResult({ locations, userLocation, toggleDetail, header }: LocationResultProps) {
  const paddingHorizontal = useListMargin();
  const bottomPadding = useDefaultBottomPadding();
  // The distance is calculated once per location instead of in every comparison. `map` also
  // creates a new array, which matters because `sort` below works in place and would otherwise
  // reorder the caller's `locations`. Distances are rounded to hundredths of a mile, so 0.731 and
  // 0.734 count as equal and keep their incoming order.
  const rows = locations.map((location) => ({ location, distance: getDistance(userLocation, location) }));
  return (
    <FlatListWithScrollContext
      data={rows.sort((one, other) => one.distance - other.distance)}
      keyExtractor={({ location }) => getId(location)}
      renderItem={({ item: { location, distance } }) => (
        <LocationRow location={location} distance={distance} onPress={() => toggleDetail(location)} />
      )}
      // Ignores taps on rows that have just moved, because late responses and the exact position reorder them.
      CellRendererComponent={EarlyTapGuardRow}
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={header}
      contentContainerStyle={[{ paddingHorizontal }, bottomPadding]}
    />
  );
}

interface LocationRowProps {
  location: Location;
  /**
   * In miles, already rounded to two decimals by `getDistance`.
   */
  distance: number;
  onPress(): void;
}

function LocationRow({ location, distance, onPress }: LocationRowProps) {
  const { t } = useL10n();
  // Large text doesn't fit side by side.
  const isStacked = useIsLargeText();
  // The region and postal code are left out of a row. An empty street or locality is dropped
  // before joining, so no stray comma remains.
  const { name, streetAddress, locality } = location;
  // Trailing zeros don't appear: 0.7 is shown as "0.7 mi." and not as "0.70 mi.".
  const miles = String(distance);
  return (
    <VTouchableOpacity onPress={onPress} style={[styles.row, isStacked && styles.stacked]}>
      <LocationTypeIcon location={location} size={20} />
      <View style={!isStacked && styles.texts}>
        <TextComponent p1 semiBold black>
          {name}
        </TextComponent>
        <TextComponent p2 mediumGrey>
          {formatAddressText([streetAddress, locality].filter(Boolean).join(', '))}
        </TextComponent>
      </View>
      <TextComponent p2 dark>
        {t('atm-branch-locator-label-distance', `${miles} mi.`, { miles })}
      </TextComponent>
    </VTouchableOpacity>
  );
}

function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

/**
 * `stacked` must follow `row` in the style array to override it. `texts` applies only side by
 * side, where `flex: 1` takes the free width and pushes the distance to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingVertical: 12,
    paddingLeft: 12,
    paddingRight: 20,
  },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 4, paddingLeft: 20 },
  texts: { flex: 1, gap: 2 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
