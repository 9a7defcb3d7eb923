import { type ParamListBase, useNavigation, useNavigationState, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import Animated, { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { STATUS_BAR_TRANSITION } from '@/constants';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { getBlobThreshold } from './blobGeometry';

interface StatusBarProps {
  scrollOffset: SharedValue<number>;
  blobHeight: number;
}

/** Sets the text colour of the status bar, which is an option of the parent screen, so that it suits the blob. */
function useSetStatusBarStyle(isOnBlob: boolean): void {
  const { getParent } = useNavigation();
  const { key } = useRoute();
  const isOpenTab = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  const statusBarStyle = isOnBlob && isOpenTab ? Colors.CLOCK_ON_PRIMARY : 'dark';
  useEffect(() => {
    getParent<NativeStackNavigationProp<ParamListBase>>()?.setOptions({ statusBarStyle });
  }, [getParent, statusBarStyle]);
}

/** Extends the blob behind the status bar, and fades out once the blob has scrolled off the screen. */
export function StatusBar({ scrollOffset, blobHeight }: StatusBarProps) {
  const { top } = useSafeAreaInsets();
  const [isBlobGone, setIsBlobGone] = useState(false);
  useAnimatedReaction(
    () => blobHeight < getBlobThreshold(scrollOffset.get()),
    (isGone, wasGone) => {
      if (isGone !== (wasGone ?? false)) {
        scheduleOnRN(setIsBlobGone, isGone);
      }
    },
  );
  useSetStatusBarStyle(!isBlobGone);
  return (
    <Animated.View
      {...testProperties('feed-status-bar')}
      style={{
        height: top,
        backgroundColor: Colors.PRIMARY_GROUND,
        opacity: isBlobGone ? 0.05 : 1,
        transitionProperty: 'opacity',
        transitionDuration: STATUS_BAR_TRANSITION,
      }}
    />
  );
}
