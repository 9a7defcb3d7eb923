import { createElement } from 'react';
import { View, type ViewProps } from 'react-native';

/** Draws nothing of the page. A test finds it by its test id and calls the callbacks that the screen gave it. */
export function WebView(props: ViewProps) {
  return createElement(View, props);
}
