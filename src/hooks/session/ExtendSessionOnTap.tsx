import { type ComponentType, memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { extendSession } from '@/store/thunks/session';
import { useThunkCallback } from '../useThunkCallback';

/** Returns a function that restarts the inactivity timeout. It has no effect after the session has ended. */
export function useExtendSession(): () => void {
  return useThunkCallback(extendSession);
}

/**
 * Restarts the inactivity timeout after every tap on its children. Unlike gesture recognisers, touch events bubble up
 * from native modals such as drawers, and never block a button. Scrolling and dragging don't count as taps.
 */
export const ExtendSessionOnTap = memo(function ExtendSessionOnTap({ children }: PropsWithChildren) {
  const extend = useExtendSession();
  return (
    // `onTouchEnd` handles touches, and `onPointerUp` handles mouse clicks in browsers.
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

/** `display: 'contents'` excludes the view from the layout. */
const styles = StyleSheet.create({ transparent: { display: 'contents' } });
