/*
 * Draws the word "Zelle" as one stroked SVG path at a chosen height, and presents it to screen
 * readers as a single image.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useL10n } from '@/l10n';

/**
 * Size of the view box, in the units of the path's coordinates rather than in points.
 */
const WIDTH = 1568.63;
const HEIGHT = 678.02;

/** The path of the word "Zelle". */
const LETTERS =
  'M50 155H465L50 520H475M262 25V155M262 520V653M555 370H855A150 150 0 1 0 815 472M960 80V555M1095 80V555M1200 370H1500A150 150 0 1 0 1460 472';

/** The Zelle logo. `size` is its height in points. */
export const ZelleLogo = memo(function ZelleLogo({ size = 20 }: { size?: number }) {
  const { t } = useL10n();
  // Keeps the proportions of the view box: the default height of 20 gives 20 * 1568.63 / 678.02,
  // or about 46.3.
  const width = (size * WIDTH) / HEIGHT;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel="Zelle"
      accessibilityHint={t('zelle-hint-logo', 'Zelle logo')}
    >
      <Svg aria-hidden width={width} height={size} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
        <Path d={LETTERS} stroke="#333" strokeWidth={80} strokeLinejoin="round" fill="none" />
      </Svg>
    </View>
  );
});
