import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';

/** Renders its children only if the NCUA insures the institution's deposits. */
export function DepositInsuranceLogoWrapper({ children }: PropsWithChildren) {
  return useInstitution()?.deposit_insurer === 'NCUA' ? children : null;
}

/** SVG path of the letters "NCUA". */
const LETTERS =
  'M95 238V104L185 238V104M346 124A68 68 0 1 0 346 218M398 104V186A50 50 0 0 0 498 186V104M540 238L592 104H598L650 238M560 196H630';

const PROPORTION = 342 / 725;

interface DepositInsuranceLogoProps {
  width?: number;
  style?: StyleProp<ViewStyle>;
}

/** Logo of the NCUA, which insures the deposits of credit unions. Hidden for other institutions. */
export function DepositInsuranceLogo({ width = 80, style }: DepositInsuranceLogoProps) {
  const { t } = useL10n();
  const height = width * PROPORTION;
  return (
    <DepositInsuranceLogoWrapper>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={t('deposit-insurance-label-logo', 'Insured by the NCUA')}
        style={[style, { width, height }]}
      >
        <Svg aria-hidden width={width} height={height} viewBox="0 0 725 342">
          <Rect x={8} y={8} width={709} height={326} rx={24} fill="none" stroke={INK} strokeWidth={16} />
          <Path d={LETTERS} fill="none" stroke={INK} strokeWidth={30} strokeLinecap="round" strokeLinejoin="round" />
        </Svg>
      </View>
    </DepositInsuranceLogoWrapper>
  );
}

const INK = '#003256';
