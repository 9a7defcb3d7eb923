import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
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
