import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { KAScrollView } from '@/ui/keyboard';

/** Holds one of the older forms. It is as high as the window at least, so that a button can stand at its bottom. */
export function Screen({ children }: PropsWithChildren) {
  useToggleKeyboardSpacer(false);
  return (
    // A tap that is meant to close the keyboard presses nothing below it.
    <KAScrollView keyboardShouldPersistTaps="never" contentContainerStyle={styles.content}>
      {children}
    </KAScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20, paddingTop: 20 },
});
