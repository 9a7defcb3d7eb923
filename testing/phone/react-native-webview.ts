import { createElement, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { getPhoneMemory } from '../phoneMemory';

interface PageProps extends ViewProps {
  ref?: Ref<object>;
  source?: { uri?: string };
  incognito?: boolean;
}

/** Renders no web page. Tests call the event handlers of this view, and check the screen's calls to `handle`. */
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
