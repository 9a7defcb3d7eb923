/*
 * Renders a bordered row that acts as a single switch. The inner `SwitchPicture` ignores touches
 * and is hidden from screen readers, so the row itself carries the label, hint and checked state.
 * Nothing flips locally: the switch moves when the parent passes a new `isOn`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { SwitchPicture } from './SwitchPicture';

interface SwitchRowProps {
  title: string;
  description?: string;
  isOn: boolean;
  /**
   * The new value isn't passed, so the caller derives it from its own state. If the caller leaves
   * `isOn` unchanged, the switch stays as it is.
   */
  onToggle(): void;
  disabled?: boolean;
}

/** Pressing anywhere on the row toggles the switch. */
export function SwitchRow({ title, description, isOn, onToggle, disabled }: SwitchRowProps) {
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={title}
      accessibilityHint={description}
      aria-checked={isOn}
      disabled={disabled}
      onPress={onToggle}
      style={styles.box}
    >
      <View style={styles.texts}>
        <TextComponent semiBold black>
          {title}
        </TextComponent>
        {description && (
          <TextComponent p2 mediumGrey>
            {description}
          </TextComponent>
        )}
      </View>
      <SwitchPicture isOn={isOn} disabled={disabled} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  texts: { flex: 1, gap: 4 },
});
