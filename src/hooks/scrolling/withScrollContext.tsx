/*
 * Wraps React Native's scrollable components so that a drag sets `isScrolling` in the nearest
 * `ScrollContextProvider`. Each wrapper takes its handlers from `useOnScrollProps` and passes them
 * down with the caller's props. Without a provider, the handlers do nothing.
 */
import { type ComponentType, type ElementType, memo } from 'react';
import { FlatList, ScrollView, SectionList } from 'react-native';
import { useOnScrollProps } from './ScrollContext';

/**
 * Returns the component with drag handlers that update `ScrollingContext`. Its type is preserved, including type
 * parameters.
 */
export function withScrollContext<Scrollable extends ElementType>(component: Scrollable): Scrollable {
  const Inner = component as unknown as ComponentType<object>;
  const wrapped = memo((props: object) => {
    const { onScrollBeginDrag, onScrollEndDrag } = useOnScrollProps();
    // The handlers come after `props`, so they replace any `onScrollBeginDrag` or
    // `onScrollEndDrag` of the caller.
    return <Inner {...props} {...{ onScrollBeginDrag, onScrollEndDrag }} />;
  });
  wrapped.displayName = `withScrollContext(${Inner.displayName || Inner.name || 'Component'})`;
  return wrapped as unknown as Scrollable;
}

export const FlatListWithScrollContext = withScrollContext(FlatList);
export const SectionListWithScrollContext = withScrollContext(SectionList);
export const ScrollViewWithScrollContext = withScrollContext(ScrollView);
