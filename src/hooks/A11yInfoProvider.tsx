/*
 * Keeps the accessibility settings in a context for the components below, and sets up the space
 * key for as long as the provider is mounted.
 */
import { createContext, memo, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { watchAccessibilitySettings } from '@/platform/accessibilitySettings';
import { pressWithSpaceKey } from '@/platform/browserKeyboard';

/**
 * Applies until the first settings arrive, and to a component that calls `useA11yInfo` outside the
 * provider.
 */
const DEFAULT_STATE = { isScreenReaderEnabled: false, isReduceMotionEnabled: false };

const A11yInfoContext = createContext(DEFAULT_STATE);

export const A11yInfoProvider = memo(function A11yInfoProvider({ children }: PropsWithChildren) {
  const [info, setInfo] = useState(DEFAULT_STATE);
  useEffect(() => watchAccessibilitySettings(setInfo), []);
  useEffect(pressWithSpaceKey, []);
  return <A11yInfoContext value={info}>{children}</A11yInfoContext>;
});

export function useA11yInfo() {
  return useContext(A11yInfoContext);
}
