import { type ReactNode, useEffect, useState } from 'react';
import { Platform, StyleSheet, type TextStyle, TouchableOpacity, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface ButtonSectionProps {
  title?: string;
  /** Draws something else in the title's place. */
  renderTitle?: (look: { style: TextStyle }) => ReactNode;
  subtext?: string;
  icon?: string;
  /** For an `icon` that there is no glyph of. */
  fallbackIcon?: string;
  iconSize?: number;
  /** The least height of the card. */
  height?: number;
  /** Starts what the card is for, and calls `enable` when that is done or has failed. Until then the card is off. */
  onPress?: (enable: () => void) => void;
  testID?: string;
}

const SPINNER_DELAY_MS = 1000;

/** So large, a long word still leaves the icon room on a small phone. */
const LARGEST_SCALE = 1.5;

/** There a button has no hint and is named after all that stands on it. */
const IS_BROWSER = Platform.OS === 'web';

/** A large card that starts something. */
export function ButtonSection({
  title,
  renderTitle,
  subtext,
  icon,
  fallbackIcon = 'tag',
  iconSize = 24,
  height,
  onPress,
  testID,
}: ButtonSectionProps) {
  const [isBusy, setIsBusy] = useState(false);
  const [isSlow, setIsSlow] = useState(false);
  const fontSize = useLimitedSize(20, LARGEST_SCALE);
  const titleStyle = { ...styles.title, fontSize, lineHeight: 1.25 * fontSize };
  useEffect(() => {
    if (!isBusy) {
      return;
    }
    const timer = setTimeout(() => setIsSlow(true), SPINNER_DELAY_MS);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isBusy]);

  return (
    <View style={styles.container}>
      <TouchableOpacity
        accessible
        accessibilityRole="button"
        accessibilityLabel={IS_BROWSER ? undefined : title}
        accessibilityHint={subtext ?? ''}
        aria-busy={isSlow}
        disabled={isBusy}
        onPress={() => {
          setIsBusy(true);
          onPress?.(() => setIsBusy(false));
        }}
        {...testProperties(testID)}
        style={[styles.card, { minHeight: height }, isBusy && styles.busy]}
      >
        <View style={styles.topLine}>
          <View style={[styles.titleRow, !subtext && styles.onlyRow]}>
            {renderTitle ? (
              renderTitle({ style: titleStyle })
            ) : (
              <TextComponent style={titleStyle}>{title}</TextComponent>
            )}
            {icon && (
              <Icon
                aria-hidden
                icon={icon}
                fallbackIcon={fallbackIcon}
                size={iconSize}
                color={Colors.PRIMARY}
                style={styles.icon}
              />
            )}
          </View>
          <View style={styles.spinner}>{isSlow && <BouncingDots size={36} color={Colors.PRIMARY} />}</View>
        </View>
        {subtext && <TextComponent style={styles.subtext}>{subtext}</TextComponent>}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: 20, paddingBottom: 16 },
  card: {
    paddingHorizontal: 20,
    paddingBottom: 20,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.BORDER_GREY,
  },
  busy: { borderColor: Colors.PRIMARY, backgroundColor: Colors.PRIMARY_5 },
  topLine: { flexDirection: 'row', justifyContent: 'space-between' },
  titleRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', paddingTop: 20, paddingBottom: 10 },
  onlyRow: { paddingBottom: 0 },
  title: { flexShrink: 1, fontFamily: Fonts.BOLD, color: Colors.PRIMARY },
  icon: { marginLeft: 8 },
  spinner: { paddingTop: 12 },
  subtext: { fontSize: 16, color: Colors.DARK_GREY },
});
