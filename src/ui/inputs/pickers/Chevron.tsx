import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { CHEVRON_GRAY } from '@/ui/theme/sharedStyles';

interface ChevronProps {
  /** "transparent" reserves the space for the icon in a row that opens nothing. */
  color?: string | null;
  size?: number;
}

/** The arrow at the end of a row that opens another screen. */
export function Chevron({ color, size = 22 }: ChevronProps) {
  return (
    <View style={styles.column}>
      <View style={styles.icon}>
        <Icon icon="chevron-right" size={size} color={color ?? CHEVRON_GRAY} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: 15, height: '100%', justifyContent: 'center' },
  icon: { position: 'absolute', width: 20 },
});
