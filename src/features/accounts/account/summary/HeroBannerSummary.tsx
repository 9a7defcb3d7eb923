/*
 * Stacks headline balances in a tinted banner, each with a small title above a large amount. The
 * caller supplies translated titles and formatted values.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { LargeAmount } from './LargeAmount';

interface HeroLineProps {
  title: string;
  value: string;
}

/**
 * Titles serve as React keys, so they must differ within one banner. A rule precedes each line but
 * the first, so three headlines have two rules.
 */
export function HeroBannerSummary({ headlines }: { headlines: readonly HeroLineProps[] }) {
  return (
    <View style={styles.banner}>
      {headlines.map((headline, index) => (
        <Fragment key={headline.title}>
          {index > 0 && <View style={styles.rule} />}
          <HeroLine {...headline} />
        </Fragment>
      ))}
    </View>
  );
}

function HeroLine({ title, value }: HeroLineProps) {
  return (
    <View testID="headline" style={styles.line}>
      <TextComponent accessibilityRole="header" testID="headline-title" style={styles.title}>
        {title}
      </TextComponent>
      <LargeAmount size={32} testID="headline-value">
        {value || '--'}
      </LargeAmount>
    </View>
  );
}

/**
 * LargeAmount assumes that the banner's left and right padding total 40 when it computes the font
 * size that fits.
 */
const styles = StyleSheet.create({
  banner: { paddingHorizontal: 20, paddingVertical: 4, backgroundColor: Colors.PRIMARY_10 },
  line: { paddingVertical: 12 },
  rule: { height: 1, backgroundColor: Colors.PRIMARY_20 },
  title: { fontFamily: Fonts.SEMIBOLD, fontSize: 12, lineHeight: 15, color: Colors.PRIMARY_80, marginBottom: 2 },
});
