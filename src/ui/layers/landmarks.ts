import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import { useReferenceTo } from '@/library';

interface Landmark<Facts> {
  element: RefObject<HostInstance | null>;
  facts: Readonly<RefObject<Facts>>;
  isInFront(): boolean;
}

/** The elements of one kind on all screens, for what lies above the screens or far from them and has to find one. */
export type Landmarks<Facts> = Set<Landmark<Facts>>;

/** Gives the reference for an element that is known as long as its component stands. */
export function useLandmark<Facts>(landmarks: Landmarks<Facts>, facts: Facts): RefObject<HostInstance | null> {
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
export function listInFront<Facts>(landmarks: Landmarks<Facts>) {
  return [...landmarks].flatMap(({ element: { current: element }, facts, isInFront }) => {
    if (!element || !isInFront()) {
      return [];
    }
    const { top, bottom } = element.getBoundingClientRect();
    return [{ element, facts: facts.current, top, bottom }];
  });
}

/** Those in which iPhones show modal screens, and how far down in the window each begins. */
export const sheets: Landmarks<{ top: number }> = new Set();

/** What stands in a sheet is measured from its upper edge. */
export function getSheetTop(): number {
  const sheet = [...sheets].find(({ element, isInFront }) => element.current && isInFront());
  return sheet?.facts.current.top ?? 0;
}

const followers = new Set<() => void>();

/** Whoever has laid something beside landmarks hears that they may lie elsewhere now. */
export function tellMovement(): void {
  for (const follow of followers) {
    follow();
  }
}

/** Returns the function that ends it. */
export function onMovement(follow: () => void): () => void {
  followers.add(follow);
  return () => {
    followers.delete(follow);
  };
}
