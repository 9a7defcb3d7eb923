import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Largest font scale at which two buttons fit side by side on a small phone. */
const LARGEST_SCALE = 1.5;

/** Bar of text buttons at the bottom of a screen: `<BottomToolbar><BottomToolbar.Action … /></BottomToolbar>`. */
export function BottomToolbar({ children }: { children: ReactNode }) {
  const bottomPadding = useDefaultBottomPadding();
  return <View style={[styles.bar, bottomPadding]}>{children}</View>;
}

interface ActionProps {
  title: string;
  disabled?: boolean;
  onPress(): void;
}

BottomToolbar.Action = function Action({ title, disabled = false, onPress }: ActionProps) {
  const fontSize = useLimitedSize(17, LARGEST_SCALE);
  return (
    <VTouchableOpacity disabled={disabled} onPress={onPress} style={styles.action}>
      <TextComponent style={[styles.title, { fontSize }, disabled && styles.disabled]}>{title}</TextComponent>
    </VTouchableOpacity>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    // With a large font size, the buttons may not fit side by side.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    backgroundColor: 'rgb(245, 245, 245)',
  },
  action: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
  title: { color: Platform.OS === 'ios' ? '#007AFF' : Colors.DARK_GREY },
  disabled: { color: 'grey' },
});
