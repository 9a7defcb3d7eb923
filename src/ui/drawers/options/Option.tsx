import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableHighlight, View } from 'react-native';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Time for which the card appears selected before `onPress` is called. */
const PRESSED_LOOK_MS = 100;

interface OptionProps {
  title: string;
  description: string;
  /** Shown after the title. */
  icon?: ReactNode;
  /** Badge at the end of the title row. */
  label?: string;
  onPress(): void;
  testID?: string;
}

/** Large selectable card. Uses `onPress`, because scrolling the list would trigger `onPressIn`. */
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
  // The smaller padding compensates for the thicker border.
  taken: { padding: 19, borderWidth: 2, borderColor: Colors.PRIMARY },
  // With a large font size, the badge wraps below the title.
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
