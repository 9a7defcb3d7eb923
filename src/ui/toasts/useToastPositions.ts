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

/** What notices keep clear of, and what they leave in sight if they can. */
function measureSpansAroundToasts(visible: Span): { inUse: Span[]; wanted: Span[] } {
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

/** Longer than a drawer takes to rise, and than a form that scrolls is ever silent. */
const REST_MS = 300;

/**
 * Tells where each of the notices stands that have these heights, the oldest first: on the ground that the screen has for them,
 * or else right above the main button, the tabs or the keyboard, and not over the field in question.
 */
export function useToastPositions(heights: readonly number[], haveButtons: readonly boolean[]) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Screens that draw their own head have it in the same place, and some scroll it away.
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
    const { inUse, wanted } = measureSpansAroundToasts(visible);
    show(positionToasts(heights, visible, inUse, wanted));
  });

  // Before a notice is painted where it would be in the way.
  // biome-ignore lint/correctness/useExhaustiveDependencies: notices of other heights, or in a turned window, may need other places
  useLayoutEffect(() => {
    place.current();
    return () => {
      for (const { facts } of toastSpaces) {
        facts.current.setHeight(0);
      }
    };
  }, [heights.join(), window, place]);
  // What has outlived its screen stands on the next.
  useOnScreenChange(() => place.current());
  useEffect(() => subscribeToFocusedField(() => place.current()), [place]);
  // What rises or scrolls is measured once it rests.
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
