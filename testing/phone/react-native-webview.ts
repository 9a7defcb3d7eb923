import { createElement, type Ref, useImperativeHandle, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/**
 * Draws nothing of the page. A test finds it by its test id and calls the callbacks that the screen gave it. Its `handle`
 * tells what the screen did with the page.
 */
export function WebView({ ref, ...props }: ViewProps & { ref?: Ref<object> }) {
  const [handle] = useState(() => ({ goBack: jest.fn(), stopLoading: jest.fn() }));
  useImperativeHandle(ref, () => handle);
  return createElement(View, { ...props, ...{ handle } });
}
