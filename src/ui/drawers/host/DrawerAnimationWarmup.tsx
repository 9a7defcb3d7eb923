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
 * Mounts an invisible copy of the drawer's gestures and animations. Their first use is slow, and would otherwise delay
 * the first drawer that the member opens.
 */
export function DrawerAnimationWarmup() {
  return useIsFirstRenderDone() && <DrawerAnimation />;
}
