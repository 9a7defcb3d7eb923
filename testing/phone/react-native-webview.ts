import { createElement, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { getPhoneMemory } from '../phoneMemory';

interface PageProps extends ViewProps {
  ref?: Ref<object>;
  source?: { uri?: string };
  incognito?: boolean;
}

/**
 * Draws nothing of the page. A test finds it by its test id and calls the callbacks that the screen gave it. Its `handle`
 * tells what the screen did with the page.
 */
export function WebView({ ref, ...props }: PageProps) {
  const [handle] = useState(() => ({ goBack: jest.fn(), stopLoading: jest.fn() }));
  useImperativeHandle(ref, () => handle);
  const visited = props.incognito ? undefined : props.source?.uri;
  useEffect(() => {
    if (visited) {
      getPhoneMemory().visits.add(visited);
    }
  }, [visited]);
  return createElement(View, { ...props, ...{ handle } });
}
