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
  /** The finger has come to another letter. */
  onSelect(index: number): void;
}

const NONE = -1;
const LETTER_SIZE = 10;
const LETTER_HEIGHT = 14;

/** The letters at the edge of a long list, through which a finger slides to a section. They need room for all of them. */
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
    const index = Math.min(Math.max(Math.floor((y / height.get()) * labels.length), 0), labels.length - 1);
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
    onFinalize: () => lastIndex.set(NONE),
  });
  const hasRoom = room >= labels.length * LETTER_HEIGHT;
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} style={styles.frame}>
      <GestureDetector gesture={pan}>
        {/* The sections have headings, through which a screen reader moves. */}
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
