import { useEffect, useRef, useState } from 'react';
import type { HostInstance } from 'react-native';
import { useCompetingGestures, useTapGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { holdKeyboard } from '@/platform/browserKeyboard';
import { shieldFromClicks } from '@/platform/clickShield';
import type { DrawerEvents } from '../protocol';
import { createSheet } from './createSheet';
import { useDragToClose } from './useDragToClose';
import { useMaxDrawerHeight } from './useMaxDrawerHeight';

/** The second tap of a double tap would otherwise answer what the first one has called, or send it away. */
const DEAF_MS = 400;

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
  const [isDeaf] = useState(() => {
    const openedAt = Date.now();
    return () => Date.now() - openedAt < DEAF_MS;
  });
  useEffect(() => shieldFromClicks(modal.current, DEAF_MS), []);
  useEffect(() => holdKeyboard(modal.current, () => close('x')), [close]);

  const closeFromScrim = () => {
    if (!isDeaf()) {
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
  return { modal, isDeaf, isLeaving, sheet, dragOffset, gestureToClose, scrimStyle, drawerStyle };
}
