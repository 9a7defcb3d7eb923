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
  // What has done its work must not do it again for the second tap of a double tap.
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
  // Also from below another screen, which the first tap of a double tap has closed.
  useOnScreenChange(() => {
    cameAt.current = performance.now();
  });
  const closeFromScrim = () => {
    // A gesture asks nobody else.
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
    // Unseen until it knows its height, and again once it has left.
    opacity: scrimOpacity.get() > 0 ? 1 : 0,
    transform: [{ translateY: position.get() + dragOffset.get() }],
  }));
  return { modal, isLeaving, sheet, dragOffset, gestureToClose, scrimStyle, drawerStyle };
}
