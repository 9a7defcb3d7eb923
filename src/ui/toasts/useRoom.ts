import { useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useReferenceTo } from '@/library';
import { measureFocusedField, onFieldChange } from '@/platform/focusedField';
import { mainButtons } from '@/ui/buttons/mainButtons';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { listRefusedFields } from '@/ui/inputs/errorLines';
import { listInFront } from '@/ui/layers/landmarks';
import { DISTANCE, findBestRoom, type Span } from './findRoom';
import { keptClear } from './KeptClear';

/** What notices of this height keep clear of, and what they leave in sight if they can. */
function measureSurroundings(noticeHeight: number, visible: Span): { inUse: Span[]; wanted: Span[] } {
  const foot = visible.bottom - noticeHeight - DISTANCE;
  const kept = listInFront(keptClear).map(({ facts, top, bottom }) => ({
    ...facts,
    top,
    bottom: facts.exceptFoot ? foot : bottom,
  }));
  // A form ends with its main button.
  const [button] = listInFront(mainButtons)
    .filter(({ facts, top, bottom }) => facts.isFilled && top < visible.bottom && bottom > visible.top)
    .sort((one, other) => other.top - one.top);
  const required: (Span | undefined)[] = [
    ...kept.filter(({ ifPossible }) => !ifPossible),
    measureFocusedField(),
    button,
  ];
  return {
    inUse: required.filter((span) => span !== undefined),
    wanted: [...kept.filter(({ ifPossible }) => ifPossible), ...listRefusedFields()],
  };
}

/** Where notices of this height may stand: below the head, and over neither the field in question nor the main button. */
export function useRoom(height: number): Span {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  // Screens that draw their own head have it in the same place, and some scroll it away.
  const top = insets.top + HEADER_BAR.minHeight + DISTANCE;
  const bottom = window.height - insets.bottom - DISTANCE;
  const [room, setRoom] = useState<Span>();
  const isInUse = height > 0;

  const place = useReferenceTo(() => {
    const keyboardTop = window.height + keyboard.height.get();
    const visible = { top, bottom: Math.min(bottom, keyboardTop - DISTANCE) };
    const { inUse, wanted } = measureSurroundings(height, visible);
    setRoom(findBestRoom(height, visible, inUse, wanted));
  });

  // Before the notice is painted where it would be in the way.
  // biome-ignore lint/correctness/useExhaustiveDependencies: notices of another height may need another place
  useLayoutEffect(() => {
    if (isInUse) {
      place.current();
    }
  }, [height, isInUse, place]);
  // What has outlived its screen stands on the next.
  useOnScreenChange(() => isInUse && place.current());
  useEffect(() => (isInUse ? onFieldChange(() => place.current()) : undefined), [isInUse, place]);

  return room ?? { top, bottom };
}
