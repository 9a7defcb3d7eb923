import { createElement } from 'react';
import { View, type ViewProps } from 'react-native';

/** Draws no map. A test finds it by its test id, with the region that it would show. */
export default function MapView(props: ViewProps) {
  return createElement(View, { ...props, testID: 'map' });
}
