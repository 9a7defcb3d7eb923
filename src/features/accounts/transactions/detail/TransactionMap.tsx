/*
 * Geocodes a city and region and shows a map around the result. Bouncing dots fill the box while
 * the address is being located. The effect stores the answer together with its address, and
 * rendering compares that address with the current one to tell a fresh answer from an old one.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AreaMap } from '@/platform/AreaMap';
import { geocodeAddress } from '@/platform/geocodeAddress';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Colors } from '@/ui/theme/Colors';

interface TransactionMapProps {
  city: string;
  regionCode: string;
}

/** Visible area of the map: a town and its surroundings. */
const SPAN_DEGREES = 0.25;

/** Map of the town where the member paid. Renders nothing if geocoding fails. */
export function TransactionMap({ city, regionCode }: TransactionMapProps) {
  const address = `${city}, ${regionCode}`;
  const [found, setFound] = useState<{ address: string; place?: Coordinates }>();
  useEffect(() => {
    // Cleared on unmount and when the address changes, so that a late answer for the old town
    // can't replace the new one.
    let isCurrent = true;
    const show = (place?: Coordinates) => {
      if (isCurrent) {
        setFound({ address, place });
      }
    };
    geocodeAddress(address).then(show, () => show());
    return () => {
      isCurrent = false;
    };
  }, [address]);

  // True in the first render with a new address, before the effect has run, so the old town's map
  // isn't shown under the new address.
  const isLocating = found?.address !== address;
  if (!AreaMap || (!isLocating && !found.place)) {
    return null;
  }
  return (
    <View style={styles.box}>
      {found?.place && !isLocating ? (
        <AreaMap center={found.place} span={SPAN_DEGREES} />
      ) : (
        <BouncingDots color={Colors.MEDIUM_GREY} size={45} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 160,
    marginTop: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.LIGHT_GREY,
  },
});
