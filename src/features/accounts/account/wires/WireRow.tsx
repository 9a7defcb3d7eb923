/*
 * Shows one wire as a pressable row with its beneficiary, amount and date, and a status button if
 * there is a status text. Pressing the row opens the wire's details through useOpenWire, while
 * pressing the status opens a drawer that explains the statuses. With large text, the status moves
 * from its place beside the date to a line of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useTransactionDetailDrawer, useWireDetailDrawer, useWireLabels } from '@/features/approvals';
import { useL10n } from '@/l10n';
import { formatUtils, useFeature, type WireRecord } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useDetailsDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface WireRowProps {
  wire: WireRecord;
  isBusiness: boolean;
}

export function WireRow({ wire, isBusiness }: WireRowProps) {
  const { t } = useL10n();
  // The default keeps the word "undefined" out of the label if a wire has no beneficiary name.
  const { beneficiary_name = '', amount, created_at, display_state } = wire;
  // The wording depends on the wire's state and on whether the member is a business. A missing
  // state is passed as an empty text.
  const { status, legendTitle, legend } = useWireLabels(display_state ?? '', isBusiness);
  const legendDrawer = useDetailsDrawer({ title: legendTitle, details: legend });
  const open = useOpenWire(wire.id);
  // Controls two things together: the name and amount may wrap, and the status is no longer
  // positioned over the row, where larger text could overlap the date.
  const isLarge = useIsLargeText();
  return (
    <View testID="wire-row">
      <VTouchableOpacity hitSlop={ROW_HIT_SLOP} onPress={open}>
        <View style={[styles.line, isLarge && styles.wrapped]}>
          <TextComponent style={styles.text}>
            {t('account-detail-label-wire-to', `Wire to ${beneficiary_name}`, { destinationAccount: beneficiary_name })}
          </TextComponent>
          <TextComponent style={[styles.text, styles.right]}>{formatUtils.currency(amount)}</TextComponent>
        </View>
        <TextComponent style={[styles.smallText, styles.date]}>
          {formatUtils.longMonthDayYear(created_at)}
        </TextComponent>
      </VTouchableOpacity>
      {status && (
        <VTouchableOpacity
          hitSlop={HIT_SLOP}
          onPress={legendDrawer.open}
          style={[styles.status, !isLarge && styles.besideDate]}
        >
          <TextComponent style={styles.smallText}>{status} </TextComponent>
          <Icon icon="info" size={12} color={Colors.MEDIUM_GREY} />
        </VTouchableOpacity>
      )}
    </View>
  );
}

/** Returns a function that opens a wire's details. If ACH approvals are enabled, ACH payments use the same drawer. */
function useOpenWire(wireId: string): () => void {
  const { t } = useL10n();
  const hasTransactionPage = useFeature().isMobileEnabled('mobile_ach_dual_approvals');
  // Both drawers are set up on every render, because hooks can't be called conditionally. The flag
  // only decides which one a press opens.
  const transactionDrawer = useTransactionDetailDrawer(wireId);
  const title = t('account-detail-title-wire-details', 'Wire details');
  const wireDrawer = useWireDetailDrawer({ title, wireId, showActionButtons: false });
  // If the chosen hook gives no drawer, the press does nothing.
  return () => (hasTransactionPage ? transactionDrawer : wireDrawer)?.open();
}

/**
 * Extends the touch area only up and down, as there is nothing to gain at the sides of a
 * full-width row.
 */
const ROW_HIT_SLOP = { top: 8, bottom: 8, left: 0, right: 0 };
/**
 * Together with the line height of 15, the 17 above and 12 below make the small status button 44
 * high to touch.
 */
const HIT_SLOP = { top: 17, bottom: 12, left: 12, right: 20 };

/**
 * The amount never shrinks, so a long beneficiary name gives way to it. The automatic left margin
 * keeps the amount at the right edge, even on a wrapped line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  // With a large font size, the texts don't fit side by side.
  wrapped: { flexWrap: 'wrap' },
  text: { flexShrink: 1, fontFamily: Fonts.REGULAR, fontSize: 16, lineHeight: 20, color: Colors.DARK_GREY },
  date: { marginTop: 2 },
  smallText: { fontFamily: Fonts.REGULAR, fontSize: 12, lineHeight: 15, color: Colors.MEDIUM_GREY },
  status: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end' },
  // The status is a button, which can't be nested in the row's button, so it is positioned over the row.
  besideDate: { position: 'absolute', right: 0, bottom: 0 },
  right: { flexShrink: 0, marginLeft: 'auto', paddingLeft: 12 },
});
