import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Landmarks, useLandmark } from '@/ui/layers/landmarks';
import { Colors } from '@/ui/theme/Colors';

export const noticeGrounds: Landmarks<{ setHeight: (height: number) => void }> = new Set();

/**
 * Comes after a list or page on which a member decides about what it shows. Notices stand on its lower end, which doesn't move
 * for them. Anywhere else they could hide an amount whose button can still be pressed.
 */
export function NoticeGround() {
  const [height, setHeight] = useState(0);
  return (
    <View
      ref={useLandmark(noticeGrounds, { setHeight })}
      style={[height > 0 && styles.ground, { height, marginTop: -height }]}
    />
  );
}

const styles = StyleSheet.create({
  ground: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
});
