import { useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useReferenceTo } from '@/library';
import { measureFocusedField, onFieldChange } from '@/platform/focusedField';
import { mainButtons } from '@/ui/buttons/mainButtons';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { measureRefusedFields } from '@/ui/inputs/errorLines';
import { listInFront } from '@/ui/layers/landmarks';
import { DISTANCE, findBestRoom, type Span } from './findRoom';
import { keptClear } from './KeptClear';

/** Measures what notices keep clear of, and reports all of it with each that it has found. */
function measureSurroundings(visible: Span, report: (inUse: Span[], wanted: Span[]) => void): void {
  const inUse: Span[] = [];
  const wanted: Span[] = [];
  let button: Span | undefined;
  const reportAll = () => report(button ? [...inUse, button] : inUse, wanted);
  const addTo = (spans: Span[]) => (top: number, height: number) => {
    spans.push({ top, bottom: top + height });
    reportAll();
  };
  reportAll();
  measureFocusedField(addTo(inUse));
  measureRefusedFields(addTo(wanted));
  for (const { element, facts } of listInFront(keptClear)) {
    const add = addTo(facts.current.ifPossible ? wanted : inUse);
    element.current?.measureInWindow((_left, top, _width, height) => add(top, height));
  }
  for (const { element } of listInFront(mainButtons).filter(({ facts }) => facts.current.isFilled)) {
    element.current?.measureInWindow((_left, top, _width, height) => {
      // A form ends with its main button.
      const isLast = top > (button?.top ?? 0);
      if (isLast && top < visible.bottom && top + height > visible.top) {
        button = { top, bottom: top + height };
        reportAll();
      }
    });
  }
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
    measureSurroundings(visible, (...spans) => setRoom(findBestRoom(height, visible, ...spans)));
  });

  // Phones measure at once, before the notice is painted where it would be in the way.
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
