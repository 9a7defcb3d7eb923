/*
 * Shows the access levels as cards that act as one radio group. It keeps no selection of its own:
 * the parent passes `selected` in and stores what `onSelect` reports. `LEVELS` supplies the order,
 * the icons and the fallback texts, and each card receives its texts already translated.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useL10n } from '@/l10n';
import type { AccessLevel } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/**
 * The level also forms the translation keys: "Admin" looks up `access-manager-option-admin` and
 * `access-manager-description-admin`. Renaming a level therefore needs new keys, or the English
 * texts here are what remains. `as const` keeps the levels as literal types, which `onSelect`
 * requires.
 */
const LEVELS = [
  { level: 'Admin', icon: 'admin-user', subtext: 'Full access including adding new users' },
  { level: 'Collaborator', icon: 'users', subtext: "Customize your teammate's access" },
  { level: 'Viewer', icon: 'eye', subtext: 'View financial info on selected accounts' },
] as const;

interface AccessLevelsProps {
  /**
   * Null matches no card, so none is shown as selected.
   */
  selected: AccessLevel | null;
  disabled: boolean;
  /**
   * Also called when the selected card is pressed again, so it should be harmless to repeat.
   */
  onSelect(level: AccessLevel): void;
}

export function AccessLevels({ selected, disabled, onSelect }: AccessLevelsProps) {
  const { t } = useL10n();
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={t('access-manager-title-access-level', 'Access level')}
      style={styles.cards}
    >
      {LEVELS.map(({ level, icon, subtext }) => (
        <OptionButtonV2
          key={level}
          title={t(`access-manager-option-${level.toLowerCase()}`, level)}
          icon={icon}
          subtext={t(`access-manager-description-${level.toLowerCase()}`, subtext)}
          selected={level === selected}
          disabled={disabled}
          onPress={() => onSelect(level)}
        />
      ))}
    </View>
  );
}

interface OptionButtonV2Props {
  selected: boolean;
  disabled: boolean;
  title: string;
  icon: string;
  subtext: string;
  onPress(): void;
}

/**
 * The state is shown by colours and reported to screen readers by `aria-checked`. The icon is
 * hidden from them, because the title already says the same.
 */
function OptionButtonV2({ selected, disabled, title, icon, subtext, onPress }: OptionButtonV2Props) {
  // At a larger size, the longest title would leave no space for the icon on a small phone.
  const fontSize = useLimitedSize(20, 1.7);
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={selected}
      disabled={disabled}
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

/**
 * Every card has the same border width, and `selected` changes only colours, so selecting a card
 * doesn't move the others.
 */
const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: { gap: 4, padding: 16, borderWidth: 2, borderRadius: 4, borderColor: Colors.LIGHT_GREY },
  selected: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_5 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
