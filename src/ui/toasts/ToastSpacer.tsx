import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type RegisteredViews, useRegisterLandmark } from '@/ui/layers/landmarks';
import { Colors } from '@/ui/theme/Colors';

export const toastSpaces: RegisteredViews<{ setHeight: (height: number) => void }> = new Set();

/**
 * Area for toasts at the bottom of a screen on which the member approves payments. On other parts of the screen, a
 * toast could hide the amount of a payment whose button can still be pressed.
 */
export function ToastSpacer({ onResize }: { onResize?(height: number): void }) {
  const [height, setOwnHeight] = useState(0);
  const setHeight = (next: number) => {
    setOwnHeight(next);
    onResize?.(next);
  };
  return (
    <View
      ref={useRegisterLandmark(toastSpaces, { setHeight })}
      style={[height > 0 && styles.ground, { height, marginTop: -height }]}
    />
  );
}

const styles = StyleSheet.create({
  ground: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
});
