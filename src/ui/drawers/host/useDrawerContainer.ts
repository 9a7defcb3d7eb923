import { useEffect, useState } from 'react';
import { useCompetingGestures, useTapGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { DrawerEvents } from '../protocol';
import { createSheet } from './createSheet';
import { useDragToClose } from './useDragToClose';
import { useMaxDrawerHeight } from './useMaxDrawerHeight';

export function useDrawerContainer(emit: DrawerEvents['emit'], removeRoute: () => void) {
  const maxHeight = useMaxDrawerHeight();
  const position = useSharedValue(maxHeight);
  const dragOffset = useSharedValue(0);
  const scrimOpacity = useSharedValue(0);
  const [sheet] = useState(() => createSheet({ position, scrimOpacity, maxHeight, emit, removeRoute }));
  useEffect(() => sheet.setMaxHeight(maxHeight), [sheet, maxHeight]);
  useEffect(() => sheet.forget, [sheet]);

  const { close } = sheet;
  const tap = useTapGesture({
    testID: 'drawer-scrim-tap',
    onActivate: () => {
      scheduleOnRN(close, 'scrim');
    },
  });
  const gestureToClose = useCompetingGestures(tap, useDragToClose(dragOffset, close));

  const scrimStyle = useAnimatedStyle(() => ({ opacity: scrimOpacity.get() }));
  const drawerStyle = useAnimatedStyle(() => ({
    // Unseen until it knows its height, and again once it has left.
    opacity: scrimOpacity.get() > 0 ? 1 : 0,
    transform: [{ translateY: position.get() + dragOffset.get() }],
  }));
  return { sheet, dragOffset, gestureToClose, scrimStyle, drawerStyle };
}
