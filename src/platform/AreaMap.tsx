import { Platform, StyleSheet } from 'react-native';
import MapView from 'react-native-maps';
import type { AreaMapComponent, AreaMapProps } from './AreaMap.types';
import { buildConfiguration } from './buildConfiguration';

function PhoneMap({ center, span }: AreaMapProps) {
  return (
    <MapView initialRegion={{ ...center, latitudeDelta: span, longitudeDelta: span }} style={StyleSheet.absoluteFill} />
  );
}

/** Without the institution's key, Android ends the application as soon as a map appears. */
const canDraw = Platform.OS === 'ios' || Boolean(buildConfiguration.GOOGLE_MAPS_KEY);

export const AreaMap: AreaMapComponent = canDraw ? PhoneMap : undefined;
