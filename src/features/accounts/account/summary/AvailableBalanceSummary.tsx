/*
 * Shows a large, centered balance above a pressable title with an info icon. The breakdown rows
 * are converted to the shape that the details drawer takes, and BalancesDrawerOpacity connects
 * that drawer to the press. The amount itself is not pressable.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useDetailsDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { LargeAmount } from './LargeAmount';

interface BreakdownRow {
  title: string;
  value: string;
  description: string;
}

interface AvailableBalanceSummaryProps {
  title: string;
  /**
   * An empty text is shown as "--".
   */
  value: string;
  breakdown: readonly BreakdownRow[];
}

/** Available balance. Pressing its title opens a drawer with the breakdown. */
export function AvailableBalanceSummary({ title, value, breakdown }: AvailableBalanceSummaryProps) {
  const { t } = useL10n();
  // The drawer expects the amount under the name "detail". A row with the value "$5.00" becomes
  // one with the detail "$5.00", and its title and description stay as they are.
  const details = breakdown.map(({ value: detail, ...row }) => ({ ...row, detail, padding: 'loose' as const }));
  return (
    <View style={styles.summary}>
      <LargeAmount size={40} accessibilityRole="header" testID="headline-value">
        {value || '--'}
      </LargeAmount>
      <BalancesDrawerOpacity title={t('account-detail-title-your-balance', 'Your balance')} details={details}>
        <TextComponent style={styles.title}>{title} </TextComponent>
        <Icon icon="info" size={14} color={Colors.PRIMARY_80} />
      </BalancesDrawerOpacity>
    </View>
  );
}

/**
 * Derived from the hook's own parameter, so the props follow any change to what the drawer
 * accepts.
 */
type BalancesDrawerProps = PropsWithChildren<Parameters<typeof useDetailsDrawer>[0]>;

function BalancesDrawerOpacity({ title, details, children }: BalancesDrawerProps) {
  const drawer = useDetailsDrawer({ title, details });
  return (
    <VTouchableOpacity testID="headline-pressable" hitSlop={HIT_SLOP} onPress={drawer.open} style={styles.pressable}>
      {children}
    </VTouchableOpacity>
  );
}

/**
 * Adds 24 to the title's line height of 20, which makes the touch target 44 high at the normal
 * text size.
 */
const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

/**
 * The horizontal padding of 20 on each side adds up to the 40 that LargeAmount subtracts from the
 * window width. Changing one without the other can cut off long amounts.
 */
const styles = StyleSheet.create({
  summary: { alignItems: 'center', paddingTop: 24, paddingBottom: 16, paddingHorizontal: 20 },
  pressable: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  title: { flexShrink: 1, fontFamily: Fonts.SEMIBOLD, fontSize: 14, lineHeight: 20, color: Colors.PRIMARY_80 },
});
