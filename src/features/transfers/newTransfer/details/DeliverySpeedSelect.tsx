/*
 * Draws one option of a radio group as a bordered card that can be touched anywhere. The card
 * holds no state: the parent passes `isSelected` and changes it in `onSelect`. Screen readers get
 * the label as the name and the description as the hint.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Tag } from '@/ui/design-system';
import { RadioButton } from '@/ui/inputs/choices/RadioButton';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface DeliverySpeedSelectProps {
  label: string;
  description: string;
  isSelected: boolean;
  /**
   * Must tolerate two calls for one choice, since a touch triggers both `onPressIn` and `onPress`.
   * Setting a fixed value works, but a toggle would undo itself.
   */
  onSelect(): void;
  tag?: string;
}

export function DeliverySpeedSelect({ label, description, isSelected, onSelect, tag }: DeliverySpeedSelectProps) {
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityHint={description}
      aria-checked={isSelected}
      // `onPressIn` selects the option on touch. Screen readers and keyboards only call `onPress`.
      onPressIn={onSelect}
      onPress={onSelect}
      style={[styles.card, isSelected && styles.selected]}
    >
      <RadioButton isSelected={isSelected} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <TextComponent semiBold black style={styles.label}>
            {label}
          </TextComponent>
          {tag && <Tag kind="subdued" label={tag} />}
        </View>
        <TextComponent p2 mediumGrey>
          {description}
        </TextComponent>
      </View>
    </Pressable>
  );
}

/**
 * The selected style only replaces the border's colour, so the card keeps its size when the choice
 * changes.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  selected: { borderColor: Colors.PRIMARY },
  texts: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
