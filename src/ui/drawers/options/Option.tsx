import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableHighlight, View } from 'react-native';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** The card shows that it is taken before anything else happens. */
const PRESSED_LOOK_MS = 100;

interface OptionProps {
  title: string;
  description: string;
  /** Follows the title. */
  icon?: ReactNode;
  /** A small mark at the far end. */
  label?: string;
  onPress(): void;
  testID?: string;
}

/** A large card to choose. It is taken when the finger leaves it, for one that scrolls touches it as well. */
export function Option({ title, description, icon, label, onPress, testID = 'option' }: OptionProps) {
  const [isTaken, setIsTaken] = useState(false);
  const isLarge = useIsLargeText();
  const { addSmartTimeout } = useSmartTimer();
  const take = () => {
    setIsTaken(true);
    addSmartTimeout(onPress, PRESSED_LOOK_MS);
  };
  return (
    <TouchableHighlight
      testID={testID}
      accessibilityRole="button"
      underlayColor={Colors.WHITE}
      onPress={take}
      style={[styles.card, isTaken && styles.taken]}
    >
      <View>
        <View style={styles.titleRow}>
          <TextComponent h3 primary bold style={styles.title}>
            {title}
          </TextComponent>
          {icon}
          {label && (
            <View style={[styles.label, !isLarge && styles.atFarEnd]}>
              <TextComponent p3 primary>
                {label}
              </TextComponent>
            </View>
          )}
        </View>
        <TextComponent>{description}</TextComponent>
      </View>
    </TouchableHighlight>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 20, padding: 20, borderWidth: 1, borderRadius: 4, borderColor: Colors.LIGHT_GREY },
  // The thicker border takes its room from the card's inside.
  taken: { padding: 19, borderWidth: 2, borderColor: Colors.PRIMARY },
  // A large title leaves no room for the mark beside it.
  titleRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginBottom: 4 },
  title: { flexShrink: 1 },
  atFarEnd: { marginLeft: 'auto' },
  label: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: Colors.PRIMARY_10,
  },
});
