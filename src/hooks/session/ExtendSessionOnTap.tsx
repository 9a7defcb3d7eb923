import { type ComponentType, memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { extendSession } from '@/store/thunks/session';
import { useThunkCallback } from '../useThunkCallback';

/** For whatever counts as the member being there. It never revives a session that has ended. */
export function useExtendSession(): () => void {
  return useThunkCallback(extendSession);
}

/**
 * Lets every tap inside it count as activity. A gesture recogniser would miss what the system draws in a window of its
 * own, such as an open drawer, and could take a tap away from a button. Plain touches rise through the components
 * instead, and those that a list or a drag has taken over never end here.
 */
export const ExtendSessionOnTap = memo(function ExtendSessionOnTap({ children }: PropsWithChildren) {
  const extend = useExtendSession();
  return (
    // Phones tell of touches, and browsers of a mouse as well.
    <View style={styles.transparent} onTouchEnd={extend} onPointerUp={extend}>
      {children}
    </View>
  );
});

export function withExtendSessionOnTap<Props extends object>(Component: ComponentType<Props>) {
  return memo(function WithExtendSessionOnTap(props: Props) {
    return (
      <ExtendSessionOnTap>
        <Component {...props} />
      </ExtendSessionOnTap>
    );
  });
}

/** The layout knows nothing of this view. */
const styles = StyleSheet.create({ transparent: { display: 'contents' } });
