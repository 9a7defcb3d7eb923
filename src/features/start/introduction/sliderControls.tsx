/*
 * Provides the three controls below the introduction's slides. Each one stays mounted and leaves
 * showing and hiding to Transition.
 */
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { Transition } from '@/ui/motion/Transition';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface ControlProps {
  visible: boolean;
  onPress: () => void;
}

/**
 * Used as it is for Skip, and with the bold font for Done.
 */
const TEXT = { fontSize: 16, lineHeight: 24, color: Colors.PRIMARY };
const STRONG_TEXT = { ...TEXT, fontFamily: Fonts.BOLD };

export function SkipButtonComponent({ visible, onPress }: ControlProps) {
  const { t } = useL10n();
  return (
    <Transition visible={visible}>
      <Button
        type="plain"
        label={t('introduction-screen-skip-button', 'Skip')}
        onPress={onPress}
        textStyle={TEXT}
        testID="Skip"
      />
    </Transition>
  );
}

/**
 * Next and Done share the right side of the slider, where exactly one of them is visible at a
 * time. Both pass the same anOut value, so change them together.
 */
export function NextButtonComponent({ visible, onPress }: ControlProps) {
  const { t } = useL10n();
  return (
    <Transition visible={visible} anOut="none">
      <Icon
        icon="chevron-right"
        size={24}
        color={Colors.PRIMARY}
        accessibilityLabel={t('introduction-screen-next-button', 'Next')}
        onPress={onPress}
      />
    </Transition>
  );
}

/**
 * Has no testID, unlike Skip, so a test has to find it by its translated label.
 */
export function DoneButtonComponent({ visible, onPress }: ControlProps) {
  const { t } = useL10n();
  return (
    <Transition visible={visible} anOut="none">
      <Button
        type="plain"
        label={t('introduction-screen-done-button', 'Get started')}
        onPress={onPress}
        textStyle={STRONG_TEXT}
      />
    </Transition>
  );
}
