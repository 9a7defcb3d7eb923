/*
 * Shows a card that locks itself when pressed and stays locked until its action reports back. A
 * press sets `isBusy`, which disables the card and highlights it at once. An effect watches that
 * state and sets `isSlow` after a delay, which brings up the dots and tells screen readers that
 * the card is busy. Calling `enable` resets `isBusy`, and the effect's cleanup then removes the
 * dots.
 */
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
  /**
   * Names the card for screen readers on phones, even if `renderTitle` draws something else.
   */
  title?: string;
  /** Renders custom content instead of `title`. */
  renderTitle?: (look: { style: TextStyle }) => ReactNode;
  subtext?: string;
  icon?: string;
  /** Displayed if there is no glyph for `icon`. */
  fallbackIcon?: string;
  iconSize?: number;
  /** Minimum height of the card. */
  height?: number;
  /**
   * Starts the card's action. Has to call `enable` after success or failure, because the card is disabled until then.
   */
  onPress?: (enable: () => void) => void;
  testID?: string;
}

/**
 * An action that takes 600 ms never shows the spinner, so quick actions don't make it flash.
 */
const SPINNER_DELAY_MS = 1000;

/** Maximum font scale at which the title and the icon fit on a small phone. */
const LARGEST_SCALE = 1.5;

/** Browsers have no accessibility hints, so the button's name has to include the subtext. */
const IS_BROWSER = Platform.OS === 'web';

/** Large card that starts an action. */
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
  // The line height is derived from the limited font size so that both grow together: a size of 20
  // gives 25.
  const fontSize = useLimitedSize(20, LARGEST_SCALE);
  const titleStyle = { ...styles.title, fontSize, lineHeight: 1.25 * fontSize };
  useEffect(() => {
    if (!isBusy) {
      return;
    }
    const timer = setTimeout(() => setIsSlow(true), SPINNER_DELAY_MS);
    // Runs when the action ends or the card unmounts. Clearing the timer keeps a finished action
    // from showing the dots later, and resetting `isSlow` makes the next press wait for the full
    // delay again.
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
          // Has to come before `onPress`. If the action calls `enable` immediately, its `false` is
          // then the last update and the card is usable again.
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

/**
 * `onlyRow` drops the row's bottom padding when no subtext follows, which leaves the card's own 20
 * below the title. The view with the `spinner` style is rendered even without dots.
 */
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
