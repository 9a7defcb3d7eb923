import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface HeaderProps {
  title: string;
  /** From 1. */
  step: number;
  maxSteps?: number;
  /** Of the title. */
  testID?: string;
  /** False leaves the step out, once the member has gone on to another on the same screen. */
  showCurrentStep?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Names a step of a flow that moves money, and says how many there are. */
export const Header = memo(function Header({
  title,
  step,
  maxSteps = 4,
  showCurrentStep = true,
  testID,
  style,
}: HeaderProps) {
  const { t } = useL10n();
  const isLarge = useIsLargeText();
  return (
    <View style={[styles.row, isLarge && styles.wrapped, style]}>
      <TextComponent h4 bold black accessibilityRole="header" testID={testID} style={styles.title}>
        {title}
      </TextComponent>
      {showCurrentStep && (
        <View style={styles.pill}>
          <TextComponent semiBold primary style={styles.step}>
            {t('step-number', `Step ${step} of ${maxSteps}`, { current: step, total: maxSteps })}
          </TextComponent>
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12, marginBottom: 28 },
  // Large texts don't fit beside each other.
  wrapped: { flexWrap: 'wrap' },
  title: { flexShrink: 1 },
  pill: {
    flexShrink: 0,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: Colors.PRIMARY_MIX_WHITE_10,
  },
  step: { fontSize: 12 },
});
