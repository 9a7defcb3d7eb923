import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useIsFirstRenderDone } from '@/hooks/useIsFirstRenderDone';
import { useDrawerContainer } from './useDrawerContainer';

function noop() {}

function DrawerAnimation() {
  const { gestureToClose, scrimStyle } = useDrawerContainer(noop, noop);
  return (
    <GestureDetector gesture={gestureToClose}>
      <Animated.View style={scrimStyle} />
    </GestureDetector>
  );
}

/**
 * What drawers move by, of no size and for no drawer. The first one takes a phone long to prepare, so this one stands
 * before a member needs any.
 */
export function DrawerAnimationWarmup() {
  return useIsFirstRenderDone() && <DrawerAnimation />;
}
