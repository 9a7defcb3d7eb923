import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { useReferenceTo } from '@/library';

interface RegisteredView<Facts> {
  element: RefObject<HostInstance | null>;
  facts: Readonly<RefObject<Facts>>;
  isInFront(): boolean;
}

/** Mounted views of one kind on all screens. Toasts, for example, use them to find a free position. */
export type RegisteredViews<Facts> = Set<RegisteredView<Facts>>;

/** Returns a ref for a view, and registers the view in `landmarks` until the component unmounts. */
export function useRegisterLandmark<Facts>(
  landmarks: RegisteredViews<Facts>,
  facts: Facts,
): RefObject<HostInstance | null> {
  const element = useRef<HostInstance>(null);
  const latest = useReferenceTo(facts);
  const navigation = useContext(NavigationContext);
  useLayoutEffect(() => {
    const landmark = { element, facts: latest, isInFront: () => navigation?.isFocused() ?? true };
    landmarks.add(landmark);
    return () => {
      landmarks.delete(landmark);
    };
  }, [landmarks, navigation, latest]);
  return element;
}

/** Returns the registered views on the focused screen, with their vertical positions. */
export function getVisibleViews<Facts>(landmarks: RegisteredViews<Facts>) {
  return [...landmarks].flatMap(({ element: { current: element }, facts, isInFront }) => {
    if (!element || !isInFront()) {
      return [];
    }
    const { top, bottom } = element.getBoundingClientRect();
    return [{ element, facts: facts.current, top, bottom }];
  });
}

/** The sheets in which iOS displays modal screens. `top` is the distance from the top of the window. */
export const sheets: RegisteredViews<{ top: number }> = new Set();

/**
 * Returns the `top` of the open sheet, or 0 if there is none. Positions of views in a sheet are relative to the sheet.
 */
export function getSheetTop(): number {
  const sheet = [...sheets].find(({ element, isInFront }) => element.current && isInFront());
  return sheet?.facts.current.top ?? 0;
}

const layoutListeners = new Set<() => void>();

/** Notifies the subscribers that registered views may have moved. */
export function notifyLayoutChange(): void {
  for (const follow of layoutListeners) {
    follow();
  }
}

/** Returns a function that unsubscribes the listener. */
export function subscribeToLayoutChange(follow: () => void): () => void {
  layoutListeners.add(follow);
  return () => {
    layoutListeners.delete(follow);
  };
}
