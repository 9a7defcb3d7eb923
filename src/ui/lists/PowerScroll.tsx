/*
 * Draws a column of initials at the right edge of its parent and turns a finger position into a
 * label index. The drag is handled in a worklet, with the column height and the last index in
 * shared values. Only a changed index is passed on to the React Native thread, where the haptic
 * and `onSelect` run.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { triggerHaptic } from '@/platform/haptics';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';

interface PowerScrollProps {
  labels: readonly string[];
  /** Called with the index of the touched label. */
  onSelect(index: number): void;
}

const NONE = -1;
const LETTER_SIZE = 10;
const LETTER_HEIGHT = 14;

/** Letter index beside a long list. Dragging over a letter scrolls to its section. Empty if not all letters fit. */
export const PowerScroll = memo(function PowerScroll({ labels, onSelect }: PowerScrollProps) {
  const [room, setRoom] = useState(0);
  const fontSize = useLimitedSize(LETTER_SIZE, 1);
  const lineHeight = useLimitedSize(LETTER_HEIGHT, 1);
  const height = useSharedValue(0);
  const lastIndex = useSharedValue(NONE);
  const select = (index: number) => {
    triggerHaptic('selection');
    onSelect(index);
  };
  const follow = ({ y }: { y: number }) => {
    'worklet';
    // A drag can leave the column, so the index is clamped to the first and last label. With 26
    // labels in a column 364 high, a `y` of 100 gives floor(7.14) = 7, and a `y` of -5 gives 0.
    const index = Math.min(Math.max(Math.floor((y / height.get()) * labels.length), 0), labels.length - 1);
    // Many updates arrive while the finger stays on one letter. Without this check, each of them
    // would trigger a haptic and another scroll.
    if (index !== lastIndex.get()) {
      lastIndex.set(index);
      scheduleOnRN(select, index);
    }
  };
  const pan = usePanGesture({
    testID: 'power-scroll',
    minDistance: 0,
    onBegin: follow,
    onUpdate: follow,
    // Forgets the letter, so that touching the same one again selects it again.
    onFinalize: () => lastIndex.set(NONE),
  });
  // Measured on the frame, since the column itself has no height until the letters are drawn.
  const hasRoom = room >= labels.length * LETTER_HEIGHT;
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.frame}>
      <GestureDetector gesture={pan}>
        {/* Hidden from screen readers, because they navigate by the headings of the sections. */}
        <View
          aria-hidden
          collapsable={false}
          onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
          style={styles.column}
        >
          {hasRoom &&
            labels.map((label) => (
              <TextComponent key={label} bold centered style={{ fontSize, lineHeight }}>
                {label.charAt(0).toUpperCase()}
              </TextComponent>
            ))}
        </View>
      </GestureDetector>
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  column: { paddingHorizontal: 8 },
});
