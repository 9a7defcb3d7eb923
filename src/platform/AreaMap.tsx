import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import type { AreaMapComponent, AreaMapProps } from './AreaMap.types';
import { buildConfiguration } from './buildConfiguration';

const MOVE_MS = 300;

function PhoneMap({ center, span, pins = [], ownPlace, onRest }: AreaMapProps) {
  const map = useRef<MapView>(null);
  const region = { ...center, latitudeDelta: span, longitudeDelta: span };
  const showRegion = () => map.current?.animateToRegion(region, MOVE_MS);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a re-render must not undo the member's panning
  useEffect(() => showRegion(), [center, span]);
  return (
    <MapView
      ref={map}
      initialRegion={region}
      showsUserLocation={Boolean(ownPlace)}
      // The map ignores `animateToRegion` until it is ready, so the call is repeated now.
      onMapReady={showRegion}
      onRegionChangeComplete={({ latitude, longitude }) => onRest?.({ latitude, longitude })}
      style={StyleSheet.absoluteFill}
    >
      {pins.map(({ id, title, description, latitude, longitude, onPress }) => (
        <Marker
          key={id}
          identifier={id}
          title={title}
          description={description}
          coordinate={{ latitude, longitude }}
          tracksViewChanges={false}
          onPress={onPress}
        />
      ))}
    </MapView>
  );
}

/** Android crashes when it renders a map without a Google Maps API key. */
const canDraw = Platform.OS === 'ios' || Boolean(buildConfiguration.GOOGLE_MAPS_KEY);

export const AreaMap: AreaMapComponent = canDraw ? PhoneMap : undefined;
