import { type PropsWithChildren, useEffect, useRef } from 'react';
import { type HostInstance, type StyleProp, View, type ViewStyle } from 'react-native';
import { useKeyboardAvoidanceContext } from './KeyboardAvoidance';

interface BroughtIntoViewProps extends PropsWithChildren {
  /** Each new number, except 0, scrolls the form to this element. */
  calls: number;
  style?: StyleProp<ViewStyle>;
}

/** A part of a form that can be scrolled into view, for example a warning after the member has pressed "Submit". */
export function ScrollIntoView({ calls, style, children }: BroughtIntoViewProps) {
  const { scrollViewRef } = useKeyboardAvoidanceContext();
  const place = useRef<HostInstance>(null);
  useEffect(() => {
    const content = scrollViewRef.current?.getInnerViewRef();
    if (calls > 0 && content) {
      place.current?.measureLayout(content, (_left, top) =>
        scrollViewRef.current?.scrollTo({ y: top, animated: true }),
      );
    }
  }, [calls, scrollViewRef]);
  return (
    <View ref={place} style={style}>
      {children}
    </View>
  );
}
