import { useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useReferenceTo } from '@/library';
import { measureFocusedField, onFieldChange } from '@/platform/focusedField';
import { mainButtons } from '@/ui/buttons/mainButtons';
import { DRAWER_ROUTE } from '@/ui/drawers/openDrawers';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { listRefusedFields } from '@/ui/inputs/errorLines';
import { listInFront } from '@/ui/layers/landmarks';
import { DISTANCE, findBestRoom, type Span } from './findRoom';
import { keptClear } from './KeptClear';
import { noticeGrounds } from './NoticeGround';

/** What notices keep clear of, and what they leave in sight if they can. */
function measureSurroundings(visible: Span): { inUse: Span[]; wanted: Span[] } {
  const kept = listInFront(keptClear);
  // A form ends with its main button.
  const [button] = listInFront(mainButtons)
    .filter(({ facts, top, bottom }) => facts.isFilled && top < visible.bottom && bottom > visible.top)
    .sort((one, other) => other.top - one.top);
  const required = [...kept.filter(({ facts }) => !facts.ifPossible), measureFocusedField(), button];
  return {
    inUse: required.filter((span) => span !== undefined),
    wanted: [...kept.filter(({ facts }) => facts.ifPossible), ...listRefusedFields()],
  };
}

/** Longer than a drawer takes to rise. */
const RISEN_MS = 300;

/**
 * Where notices of this height may stand: on the ground that the screen has for them, or else below the head, and over neither the
 * field in question nor the main button.
 */
export function useRoom(height: number): Span {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  // Screens that draw their own head have it in the same place, and some scroll it away.
  const top = insets.top + HEADER_BAR.minHeight + DISTANCE;
  const bottom = window.height - insets.bottom - DISTANCE;
  const [room, setRoom] = useState<Span>();
  const { addSmartTimeout } = useSmartTimer();

  const place = useReferenceTo(() => {
    if (height === 0) {
      return;
    }
    const [ground] = listInFront(noticeGrounds);
    if (ground) {
      const end = Math.min(ground.bottom, window.height - insets.bottom);
      ground.facts.setHeight(DISTANCE + height + ground.bottom - end);
      setRoom({ top: Math.max(top, end - height), bottom: end });
      return;
    }
    const keyboardTop = window.height + keyboard.height.get();
    const visible = { top, bottom: Math.min(bottom, keyboardTop - DISTANCE) };
    const { inUse, wanted } = measureSurroundings(visible);
    setRoom(findBestRoom(height, visible, inUse, wanted));
  });

  // Before the notice is painted where it would be in the way.
  // biome-ignore lint/correctness/useExhaustiveDependencies: notices of another height, or in a turned window, may need another place
  useLayoutEffect(() => {
    place.current();
    return () => {
      for (const { facts } of noticeGrounds) {
        facts.current.setHeight(0);
      }
    };
  }, [height, window, place]);
  // What has outlived its screen stands on the next.
  useOnScreenChange((_before, now) => {
    place.current();
    if (height > 0 && now?.routes[now.index]?.name === DRAWER_ROUTE) {
      addSmartTimeout(() => place.current(), RISEN_MS);
    }
  });
  useEffect(() => onFieldChange(() => place.current()), [place]);

  return room ?? { top, bottom };
}
