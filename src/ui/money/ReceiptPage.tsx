/*
 * Builds the result page of a payment: a colored mark, a heading, a box with the details and two
 * buttons. `outcome` selects the icon and both colors from `LOOKS`. The page doesn't start another
 * payment itself: it only emits an event and closes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFocusForA11y } from '@/hooks/focus/useFocusForA11y';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ANOTHER_PAYMENT } from './useReceiptDrawer';

interface ReceiptPageProps extends Pick<DrawerScreenProps, 'close' | 'emit'> {
  /**
   * Derived from the keys of `LOOKS`, so a new entry there is accepted here without a change to
   * this type.
   */
  outcome: keyof typeof LOOKS;
  title: string;
  /** Shown at the top of the page. */
  alert?: ReactNode;
  /** Rows with the details of the payment. */
  children: ReactNode;
  /** For example "Make another transfer". */
  anotherLabel: string;
}

/** Limits the font scale, so that a long word such as "transferencia" fits on a small phone. */
const LARGEST_SCALE = 1.6;

/** Drawer page with the result of a payment. `useReceiptDrawer` opens this page. */
export function ReceiptPage({ outcome, title, alert, children, anotherLabel, close, emit }: ReceiptPageProps) {
  const { t } = useL10n();
  // This ref belongs on the title, which states the result in words. The mark above it has an icon
  // that screen readers skip.
  const heading = useFocusForA11y();
  const fontSize = useLimitedSize(24, LARGEST_SCALE);
  const { icon, color, ground } = LOOKS[outcome];
  return (
    <FormScreen
      footer={
        <>
          <Button label={t('label-done', 'Done')} onPress={() => close()} />
          <Button
            type="plain"
            label={anotherLabel}
            onPress={() => {
              // The event is emitted first, while the drawer hasn't been told to close yet. "Done"
              // closes without this event, which is the only difference between what the two
              // buttons do.
              emit(ANOTHER_PAYMENT);
              close();
            }}
            style={styles.link}
          />
        </>
      }
    >
      {alert}
      <View style={[styles.mark, { backgroundColor: color }]}>
        <Icon aria-hidden icon={icon} size={32} color={Colors.WHITE} />
      </View>
      <TextComponent ref={heading} h2 black centered accessibilityRole="header" aria-live="polite" style={{ fontSize }}>
        {title}
      </TextComponent>
      <View style={[styles.box, { backgroundColor: ground }]}>{children}</View>
    </FormScreen>
  );
}

/**
 * `color` fills the circle behind the white icon, and `ground` fills the box with the details. `as
 * const` keeps the icon names as literal types instead of `string`, so that TypeScript can check
 * them against the `icon` prop.
 */
const LOOKS = {
  success: { icon: 'check', color: Colors.GREEN, ground: Colors.LIGHT_GREEN },
  underWay: { icon: 'clock', color: Colors.DARK_BLUE, ground: Colors.LIGHT_BLUE },
  rejected: { icon: 'x', color: Colors.RED, ground: Colors.LIGHT_RED },
} as const;

const styles = StyleSheet.create({
  mark: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    marginTop: 28,
    marginBottom: 20,
    borderRadius: 32,
  },
  box: { marginTop: 28, padding: 20, borderRadius: 12 },
  link: { alignSelf: 'center', marginVertical: 14 },
});
