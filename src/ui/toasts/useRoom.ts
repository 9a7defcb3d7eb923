import { useEffect, useLayoutEffect, useState } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useReferenceTo } from '@/library';
import { measureFocusedField, onFieldChange } from '@/platform/focusedField';
import { mainButtons } from '@/ui/buttons/mainButtons';
import { listInFront } from '@/ui/layers/landmarks';
import { findRoom, type Span } from './findRoom';

const DISTANCE_TO_TOP = Platform.OS === 'android' ? 20 : 12;
const DISTANCE_TO_BOTTOM = 8;

/** Measures the field that is being edited and the screen's main button, and reports both with each that it has found. */
function measureWhatIsInUse(visible: Span, report: (inUse: Span[]) => void): void {
  let field: Span | undefined;
  let button: Span | undefined;
  const reportBoth = () => report([field, button].filter((span) => span !== undefined));
  reportBoth();
  measureFocusedField((top, height) => {
    field = { top, bottom: top + height };
    reportBoth();
  });
  for (const { element } of listInFront(mainButtons)) {
    element.current?.measureInWindow((_left, top, _width, height) => {
      // A form ends with its main button.
      const isLast = top > (button?.top ?? 0);
      if (isLast && top < visible.bottom && top + height > visible.top) {
        button = { top, bottom: top + height };
        reportBoth();
      }
    });
  }
}

/** Where notices of this height may stand: they cover neither the field that is being edited nor the screen's main button. */
export function useRoom(height: number): Span {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const keyboard = useReanimatedKeyboardAnimation();
  const top = insets.top + DISTANCE_TO_TOP;
  const bottom = window.height - insets.bottom - DISTANCE_TO_BOTTOM;
  const [room, setRoom] = useState<Span>();
  const isInUse = height > 0;

  const place = useReferenceTo(() => {
    const keyboardTop = window.height + keyboard.height.get();
    const visible = { top, bottom: Math.min(bottom, keyboardTop - DISTANCE_TO_BOTTOM) };
    measureWhatIsInUse(visible, (inUse) => setRoom(findRoom(height, visible, inUse)));
  });

  // Phones measure at once, before the notice is painted where it would be in the way.
  // biome-ignore lint/correctness/useExhaustiveDependencies: notices of another height may need another place
  useLayoutEffect(() => {
    if (isInUse) {
      place.current();
    }
  }, [height, isInUse, place]);
  useEffect(() => (isInUse ? onFieldChange(() => place.current()) : undefined), [isInUse, place]);

  return room ?? { top, bottom };
}
