import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { formatUtils, type WireRecord } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useDetailsDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useWireLabels } from './useWireLabels';

interface WireRowProps {
  wire: WireRecord;
  isBusiness: boolean;
}

/** To whom a wire went, how much, when, and what became of it. */
export function WireRow({ wire, isBusiness }: WireRowProps) {
  const { t } = useL10n();
  const { beneficiary_name = '', amount, created_at, display_state } = wire;
  const { status, legendTitle, legend } = useWireLabels(display_state ?? '', isBusiness);
  const legendDrawer = useDetailsDrawer({ title: legendTitle, details: legend });
  const lineStyle = [styles.line, useIsLargeText() && styles.wrapped];
  return (
    <View testID="wire-row">
      <View style={lineStyle}>
        <TextComponent style={styles.text}>
          {t('account-detail-label-wire-to', `Wire to ${beneficiary_name}`, { destinationAccount: beneficiary_name })}
        </TextComponent>
        <TextComponent style={[styles.text, styles.right]}>{formatUtils.currency(amount)}</TextComponent>
      </View>
      <View style={[lineStyle, styles.secondLine]}>
        <TextComponent style={styles.smallText}>{formatUtils.longMonthDayYear(created_at)}</TextComponent>
        {status && (
          <VTouchableOpacity hitSlop={HIT_SLOP} onPress={legendDrawer.open} style={[styles.status, styles.right]}>
            <TextComponent style={styles.smallText}>{status} </TextComponent>
            <Icon icon="info" size={12} color={Colors.MEDIUM_GREY} />
          </VTouchableOpacity>
        )}
      </View>
    </View>
  );
}

const HIT_SLOP = { top: 16, bottom: 12, left: 12, right: 20 };

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  // Large texts don't fit beside each other.
  wrapped: { flexWrap: 'wrap' },
  text: { flexShrink: 1, fontFamily: Fonts.REGULAR, fontSize: 16, lineHeight: 20, color: Colors.DARK_GREY },
  secondLine: { marginTop: 2 },
  smallText: { fontFamily: Fonts.REGULAR, fontSize: 12, lineHeight: 15, color: Colors.MEDIUM_GREY },
  status: { flexDirection: 'row', alignItems: 'center' },
  right: { flexShrink: 0, marginLeft: 'auto', paddingLeft: 12 },
});
