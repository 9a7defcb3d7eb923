import { Children, type ComponentProps, type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import Animated from 'react-native-reanimated';

interface StickyScrollViewProps extends ComponentProps<typeof Animated.ScrollView> {
  children: ReactNode;
  stickyHeaderIndices: number[];
}

/** Scroll view in which each sticky header pushes the previous header off the top. */
export function StickyScrollView({ children, stickyHeaderIndices, ...props }: StickyScrollViewProps) {
  return Platform.OS === 'web' ? (
    <Animated.ScrollView {...props}>{groupByHeader(children, stickyHeaderIndices)}</Animated.ScrollView>
  ) : (
    <Animated.ScrollView {...props} stickyHeaderIndices={stickyHeaderIndices}>
      {children}
    </Animated.ScrollView>
  );
}

/** Wraps each header and its section in a view, because `position: sticky` only works within the parent element. */
function groupByHeader(children: ReactNode, headerIndices: number[]): ReactNode[] {
  const parts = Children.toArray(children);
  return [
    ...parts.slice(0, headerIndices[0]),
    ...headerIndices.map((start, place) => (
      <View key={start}>
        <View style={STICKY}>{parts[start]}</View>
        {parts.slice(start + 1, headerIndices[place + 1])}
      </View>
    )),
  ];
}

const STICKY: object = { position: 'sticky', top: 0, zIndex: 10 };
