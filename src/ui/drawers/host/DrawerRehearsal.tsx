import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useIsWhole } from '@/hooks/useIsWhole';
import { useDrawerContainer } from './useDrawerContainer';

function ignore() {}

function Movement() {
  const { gestureToClose, scrimStyle } = useDrawerContainer(ignore, ignore);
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
export function DrawerRehearsal() {
  return useIsWhole() && <Movement />;
}
