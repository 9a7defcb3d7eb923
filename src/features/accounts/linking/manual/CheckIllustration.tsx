/*
 * Draws the foot of a check as a scalable SVG with sample digits, using the labels of the transfer
 * form so that the picture and the inputs name the numbers alike. The wrapping view is a single
 * accessible image, so screen readers get its description instead of the separate labels and
 * digits.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Line, Path, Rect, Text } from 'react-native-svg';
import { useL10n } from '@/l10n';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useManualLinkingLabels } from './useManualLinkingLabels';

/**
 * Size of the drawing in viewBox units, not in screen points. The coordinates below are fixed
 * within it: the boxes span 16 to 152 and 164 to 324, which leaves a gap of 12.
 */
const WIDTH = 421;
const HEIGHT = 88;

/** Bottom edge of a check, which shows where to find the routing and account numbers. */
export function CheckIllustration() {
  const { t } = useL10n();
  const { routingNumber, accountNumber } = useManualLinkingLabels('transfer');
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t(
        'transfer-label-check-numbers',
        'At the foot of a check, the routing number comes first and the account number second.',
      )}
      style={styles.frame}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
        <Path d={`M1 ${HEIGHT} V9 a8 8 0 0 1 8 -8 H412 a8 8 0 0 1 8 8 V${HEIGHT}`} fill={Colors.PRIMARY_10} />
        <LabeledNumber x={16} width={136} label={routingNumber} digits="123456789" />
        <LabeledNumber x={164} width={160} label={accountNumber} digits="000123456789" />
        <Text x={340} y={70} fontSize={15} fontFamily={Fonts.REGULAR} fill={Colors.MEDIUM_GREY}>
          1234
        </Text>
      </Svg>
    </View>
  );
}

interface NumberFieldProps {
  x: number;
  width: number;
  label: string;
  digits: string;
}

function LabeledNumber({ x, width, label, digits }: NumberFieldProps) {
  // Label, line and digits are all centered here: x 16 and width 136 give 84. The line ends at y
  // 48, where the box begins.
  const middle = x + width / 2;
  return (
    <>
      <Text x={middle} y={26} textAnchor="middle" fontSize={14} fontFamily={Fonts.SEMIBOLD} fill={Colors.PRIMARY}>
        {label}
      </Text>
      <Line x1={middle} x2={middle} y1={33} y2={48} stroke={Colors.PRIMARY} />
      <Rect x={x} y={48} width={width} height={32} rx={4} fill={Colors.WHITE} stroke={Colors.PRIMARY} />
      <Text x={middle} y={70} textAnchor="middle" fontSize={15} fontFamily={Fonts.REGULAR} fill={Colors.BLACK}>
        {digits}
      </Text>
    </>
  );
}

/**
 * Keeps the viewBox's proportions at any width, so a frame 421 wide is 88 high.
 */
const styles = StyleSheet.create({ frame: { width: '100%', aspectRatio: WIDTH / HEIGHT } });
