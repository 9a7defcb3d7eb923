import { useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { reuseEqualParts, useReferenceTo } from '@/library';
import { getKeyboardHeight, measureFocusedField, subscribeToFocusedField } from '@/platform/focusedField';
import { mainButtons } from '@/ui/buttons/mainButtons';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { getInvalidFields } from '@/ui/inputs/errorLines';
import { getSheetTop, getVisibleViews, subscribeToLayoutChange } from '@/ui/layers/landmarks';
import { DISTANCE, positionToasts, type Span } from './findFreeSpan';
import { toastFreeAreas } from './ToastFreeArea';
import { toastSpaces } from './ToastSpacer';
import { useRecentToastPositions } from './useRecentToastPositions';

/** Measures the elements that toasts must not cover (`inUse`) or should not cover if possible (`wanted`). */
function measureToastObstacles(visible: Span): { inUse: Span[]; wanted: Span[] } {
  const kept = getVisibleViews(toastFreeAreas);
  const buttons = getVisibleViews(mainButtons)
    .filter(({ top, bottom }) => top < visible.bottom && bottom > visible.top)
    .sort((one, other) => one.top - other.top);
  const mainButton = buttons.findLastIndex(({ facts }) => facts.isFilled);
  const [button, ...furtherButtons] = mainButton < 0 ? [] : buttons.slice(mainButton);
  const required = [...kept.filter(({ facts }) => !facts.ifPossible), measureFocusedField(), button];
  return {
    inUse: required.filter((span) => span !== undefined),
    wanted: [...kept.filter(({ facts }) => facts.ifPossible), ...furtherButtons, ...getInvalidFields()],
  };
}

/** Delay between a layout change and measuring. Longer than a drawer's animation or the time between scroll events. */
const REST_MS = 300;

/**
 * Returns the position of each toast, oldest first. Toasts are placed in the screen's `ToastSpacer`. On a screen
 * without a `ToastSpacer`, they are placed above the main button, the tabs or the keyboard.
 */
export function useToastPositions(heights: readonly number[], haveButtons: readonly boolean[]) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Leaves space for the header. Custom headers have the same position as the standard header.
  const top = insets.top + HEADER_BAR.minHeight + DISTANCE;
  const bottom = window.height - insets.bottom - DISTANCE;
  const [places, setPlaces] = useState<readonly Span[]>([]);

  const place = useReferenceTo(() => {
    const sheetTop = getSheetTop();
    const show = (found: Span[]) => {
      const inWindow = found.map((each) => ({ top: each.top + sheetTop, bottom: each.bottom + sheetTop }));
      setPlaces((current) => reuseEqualParts(current, inWindow));
    };
    if (heights.length === 0) {
      show([]);
      return;
    }
    const [ground] = getVisibleViews(toastSpaces);
    if (ground) {
      const end = Math.min(ground.bottom, window.height - insets.bottom - sheetTop);
      const found = positionToasts(heights, { top: top - sheetTop, bottom: end - DISTANCE }, [], []);
      ground.facts.setHeight(ground.bottom - Math.min(...found.map((each) => each.top)) + DISTANCE);
      show(found);
      return;
    }
    const end = Math.min(bottom, window.height - getKeyboardHeight() - DISTANCE);
    const visible = { top: top - sheetTop, bottom: end - sheetTop };
    const { inUse, wanted } = measureToastObstacles(visible);
    show(positionToasts(heights, visible, inUse, wanted));
  });

  // A layout effect, so that a toast is never painted at a wrong position first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: toast heights and window size affect the positions
  useLayoutEffect(() => {
    place.current();
    return () => {
      for (const { facts } of toastSpaces) {
        facts.current.setHeight(0);
      }
    };
  }, [heights.join(), window, place]);
  // Toasts that stay open on the next screen need a new position there.
  useOnScreenChange(() => place.current());
  useEffect(() => subscribeToFocusedField(() => place.current()), [place]);
  // Measures the elements only after drawers and scroll views have stopped moving.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const stopFollowing = subscribeToLayoutChange(() => {
      clearTimeout(timer);
      timer = setTimeout(() => place.current(), REST_MS);
    });
    return () => {
      clearTimeout(timer);
      stopFollowing();
    };
  }, [place]);

  return {
    findPlace: (position: number): Span => places[position] ?? { top, bottom },
    justLeft: useRecentToastPositions(places.filter((_place, position) => haveButtons[position])),
  };
}
