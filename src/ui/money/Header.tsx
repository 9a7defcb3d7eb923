import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface HeaderProps {
  title: string;
  /** Number of the step, starting at 1. */
  step: number;
  maxSteps?: number;
  testID?: string;
  /** Shows the label with the step number. On a screen with several steps, only the current step has this label. */
  showCurrentStep?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Title for one step of a form, with a label such as "Step 1 of 4". */
export const Header = memo(function Header({
  title,
  step,
  maxSteps = 4,
  showCurrentStep = true,
  testID,
  style,
}: HeaderProps) {
  const { t } = useL10n();
  return (
    <ScreenTitle title={title} testID={testID} style={[styles.head, style]}>
      {showCurrentStep && (
        <View style={styles.pill}>
          <TextComponent semiBold primary style={styles.step}>
            {t('step-number', `Step ${step} of ${maxSteps}`, { current: step, total: maxSteps })}
          </TextComponent>
        </View>
      )}
    </ScreenTitle>
  );
});

const styles = StyleSheet.create({
  head: { marginBottom: 28 },
  pill: {
    flexShrink: 0,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: Colors.PRIMARY_10,
  },
  step: { fontSize: 12 },
});
