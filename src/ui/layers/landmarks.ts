import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { useReferenceTo } from '@/library';

interface RegisteredView<Facts> {
  element: RefObject<HostInstance | null>;
  facts: Readonly<RefObject<Facts>>;
  isInFront(): boolean;
}

/** The elements of one kind on all screens, for what lies above the screens or far from them and has to find one. */
export type RegisteredViews<Facts> = Set<RegisteredView<Facts>>;

/** Gives the reference for an element that is known as long as its component stands. */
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

/** Those on the screen that the member sees, and where in the window they stand. */
export function getVisibleViews<Facts>(landmarks: RegisteredViews<Facts>) {
  return [...landmarks].flatMap(({ element: { current: element }, facts, isInFront }) => {
    if (!element || !isInFront()) {
      return [];
    }
    const { top, bottom } = element.getBoundingClientRect();
    return [{ element, facts: facts.current, top, bottom }];
  });
}

/** Those in which iPhones show modal screens, and how far down in the window each begins. */
export const sheets: RegisteredViews<{ top: number }> = new Set();

/** What stands in a sheet is measured from its upper edge. */
export function getSheetTop(): number {
  const sheet = [...sheets].find(({ element, isInFront }) => element.current && isInFront());
  return sheet?.facts.current.top ?? 0;
}

const layoutListeners = new Set<() => void>();

/** Whoever has laid something beside landmarks hears that they may lie elsewhere now. */
export function notifyLayoutChange(): void {
  for (const follow of layoutListeners) {
    follow();
  }
}

/** Returns the function that ends it. */
export function subscribeToLayoutChange(follow: () => void): () => void {
  layoutListeners.add(follow);
  return () => {
    layoutListeners.delete(follow);
  };
}
