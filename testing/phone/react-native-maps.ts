/*
 * Replaces the map and its markers with plain views. The region starts as `initialRegion`, and
 * then changes only through `animateToRegion` on the ref.
 */
import { createElement, type PropsWithChildren, type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';

interface MapProps {
  initialRegion: object;
  onRegionChangeComplete?(region: object): void;
  ref?: Ref<{ animateToRegion(region: object): void }>;
}

/** Renders no map. Tests read the visible `region` from the props of this view. */
export default function MapView({ initialRegion, ref, children, ...events }: PropsWithChildren<MapProps>) {
  const [region, setRegion] = useState(initialRegion);
  // The handle is the state setter itself, which React keeps stable, so the empty dependency list
  // can't make it stale.
  useImperativeHandle(ref, () => ({ animateToRegion: setRegion }), []);
  // Moving the region doesn't call `onRegionChangeComplete`; it is only passed on as a prop of the
  // view.
  return createElement(View, { testID: 'map', ...events, ...{ region } }, children);
}

export function Marker({ identifier }: { identifier: string }) {
  return createElement(View, { testID: identifier });
}
