import { type ComponentType, type ElementType, memo } from 'react';
import { FlatList, ScrollView, SectionList } from 'react-native';
import { useOnScrollProps } from './ScrollContext';

/**
 * The same scrollable component, which also tells everybody around it while it is being dragged. It takes what the
 * component takes, which may have type parameters of its own, such as a list's items.
 */
export function withScrollContext<Scrollable extends ElementType>(component: Scrollable): Scrollable {
  const Inner = component as unknown as ComponentType<object>;
  const wrapped = memo((props: object) => {
    const { onScrollBeginDrag, onScrollEndDrag } = useOnScrollProps();
    return <Inner {...props} {...{ onScrollBeginDrag, onScrollEndDrag }} />;
  });
  wrapped.displayName = `withScrollContext(${Inner.displayName || Inner.name || 'Component'})`;
  return wrapped as unknown as Scrollable;
}

export const FlatListWithScrollContext = withScrollContext(FlatList);
export const SectionListWithScrollContext = withScrollContext(SectionList);
export const ScrollViewWithScrollContext = withScrollContext(ScrollView);
