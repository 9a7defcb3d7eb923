import { createElement, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { WebPageProps } from './WebPage.types';

/** A frame. What happens inside of it, a browser tells only to the page's own site. */
export function WebPage({ source, onLoadStart, onLoadEnd, style, testID }: WebPageProps) {
  const { uri } = source;
  const start = useEffectEvent(() => onLoadStart?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page loads anew
  useEffect(() => start(), [uri]);
  return createElement('iframe', {
    src: uri,
    title: uri,
    onLoad: onLoadEnd,
    'data-testid': testID,
    style: { flex: 1, border: 0, ...StyleSheet.flatten(style) },
  });
}
