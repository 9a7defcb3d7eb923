import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface AlertV2Props {
  kind: 'error';
  text: string;
  style?: StyleProp<ViewStyle>;
}

const LOOKS = {
  error: { icon: 'info', color: Colors.RED, backgroundColor: Colors.LIGHT_RED },
} as const;

/** A notice that stands among a screen's content. */
export function AlertV2({ kind, text, style }: AlertV2Props) {
  const { icon, color, backgroundColor } = LOOKS[kind];
  return (
    <View style={[styles.box, style, { backgroundColor }]}>
      <Icon icon={icon} color={color} size={20} />
      <TextComponent p1 style={styles.text}>
        {text}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 8, borderRadius: 4, padding: 12, marginBottom: 20 },
  text: { flex: 1, color: Colors.DARK_GREY },
});
