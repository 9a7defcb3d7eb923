import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StatusBar as SystemStatusBar } from 'react-native';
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

/** Continues the blob behind the clock of the phone, and fades when the blob has left the screen. */
export function StatusBar({ scrollOffset, blobHeight }: StatusBarProps) {
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [isBlobGone, setIsBlobGone] = useState(false);
  useAnimatedReaction(
    () => blobHeight < getBlobThreshold(scrollOffset.get()),
    (isGone, wasGone) => {
      if (isGone !== (wasGone ?? false)) {
        scheduleOnRN(setIsBlobGone, isGone);
      }
    },
  );
  return (
    <>
      {isFocused && <SystemStatusBar animated barStyle={isBlobGone ? 'dark-content' : 'light-content'} />}
      <Animated.View
        {...testProperties('feed-status-bar')}
        style={{
          height: top,
          backgroundColor: Colors.PRIMARY,
          opacity: isBlobGone ? 0.05 : 1,
          transitionProperty: 'opacity',
          transitionDuration: STATUS_BAR_TRANSITION,
        }}
      />
    </>
  );
}
