import { useEffect, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { useCompetingGestures, useTapGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { trapFocus } from '@/platform/browserKeyboard';
import { DOUBLE_TAP_MS } from '@/ui/taps/doubleTap';
import type { DrawerEvents } from '../protocol';
import { createSheet } from './createSheet';
import { useDragToClose } from './useDragToClose';
import { useMaxDrawerHeight } from './useMaxDrawerHeight';

export function useDrawerContainer(emit: DrawerEvents['emit'], removeRoute: () => void) {
  const maxHeight = useMaxDrawerHeight();
  const position = useSharedValue(maxHeight);
  const dragOffset = useSharedValue(0);
  const scrimOpacity = useSharedValue(0);
  // A closing drawer ignores taps, because a double tap would run an action twice.
  const [isLeaving, setIsLeaving] = useState(false);
  const [sheet] = useState(() =>
    createSheet({ position, scrimOpacity, maxHeight, emit, onLeave: () => setIsLeaving(true), removeRoute }),
  );
  useEffect(() => sheet.setMaxHeight(maxHeight), [sheet, maxHeight]);
  useEffect(() => sheet.forget, [sheet]);

  const { close } = sheet;
  const modal = useRef<HostInstance>(null);
  useEffect(() => trapFocus(modal.current, () => close('x')), [close]);

  const [openedAt] = useState(() => performance.now());
  const cameAt = useRef(openedAt);
  // A double tap that closes a screen above the drawer must not close the drawer with its second tap.
  useOnScreenChange(() => {
    cameAt.current = performance.now();
  });
  const closeFromScrim = () => {
    // Gestures bypass `useIgnoreDoubleTaps`, so the second tap of a double tap has to be ignored here.
    if (performance.now() - cameAt.current >= DOUBLE_TAP_MS) {
      close('scrim');
    }
  };
  const tap = useTapGesture({
    testID: 'drawer-scrim-tap',
    onActivate: () => {
      scheduleOnRN(closeFromScrim);
    },
  });
  const gestureToClose = useCompetingGestures(tap, useDragToClose(dragOffset, close));

  const scrimStyle = useAnimatedStyle(() => ({ opacity: scrimOpacity.get() }));
  const drawerStyle = useAnimatedStyle(() => ({
    // Invisible until the first page is measured, and after the closing animation.
    opacity: scrimOpacity.get() > 0 ? 1 : 0,
    transform: [{ translateY: position.get() + dragOffset.get() }],
  }));
  return { modal, isLeaving, sheet, dragOffset, gestureToClose, scrimStyle, drawerStyle };
}
