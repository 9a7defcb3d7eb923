import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import type { AccessLevel } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

const LEVELS = [
  { title: 'Admin', icon: 'admin-user', subtext: 'Full access including adding new users' },
  { title: 'Collaborator', icon: 'users', subtext: "Customize your teammate's access" },
  { title: 'Viewer', icon: 'eye', subtext: 'View financial info on selected accounts' },
] as const;

interface AccessLevelsProps {
  selected: AccessLevel | null;
  onSelect(level: AccessLevel): void;
}

/** How much somebody may do, one of three. */
export function AccessLevels({ selected, onSelect }: AccessLevelsProps) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="Access level" style={styles.cards}>
      {LEVELS.map(({ title, ...card }) => (
        <OptionButtonV2
          key={title}
          title={title}
          {...card}
          selected={title === selected}
          onPress={() => onSelect(title)}
        />
      ))}
    </View>
  );
}

interface OptionButtonV2Props {
  selected: boolean;
  title: string;
  icon: string;
  subtext: string;
  onPress(): void;
}

function OptionButtonV2({ selected, title, icon, subtext, onPress }: OptionButtonV2Props) {
  // Larger, the longest title leaves its icon no room on a small phone.
  const fontSize = useLimitedSize(20, 1.7);
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={selected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={onPress}
      style={[styles.card, selected && styles.selected]}
    >
      <View style={styles.title}>
        <TextComponent semiBold primary style={{ fontSize }}>
          {title}
        </TextComponent>
        <Icon aria-hidden icon={icon} size={20} color={Colors.PRIMARY} />
      </View>
      <TextComponent p1 dark>
        {subtext}
      </TextComponent>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: { gap: 4, padding: 16, borderWidth: 2, borderRadius: 4, borderColor: Colors.LIGHT_GREY },
  selected: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_5 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
