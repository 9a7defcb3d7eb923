import { type ComponentRef, type PropsWithChildren, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { setInert } from '@/ui/setInert';

/** Greys out its children while `isDisabled` is true, and blocks touches, keyboard focus and screen readers. */
export function Overlay({ isDisabled, children }: PropsWithChildren<{ isDisabled: boolean }>) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => setInert(view.current, isDisabled), [isDisabled]);
  return (
    <View ref={view} aria-hidden={isDisabled} style={isDisabled && styles.disabled}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.4, pointerEvents: 'none' } });
