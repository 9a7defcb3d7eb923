/*
 * Shows a drawn logo beside a localized notice, depending on the insurer of the current
 * institution.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Localized } from '@/l10n';
import { useInstitution } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/** The notice that FDIC-insured institutions are required to display. Renders nothing for other institutions. */
export const FDICBanner = memo(function FDICBanner({ dark = false }: { dark?: boolean }) {
  // The comparison is exact. If there is no institution, optional chaining gives undefined, which
  // counts as another insurer, as "NCUA" does.
  if (useInstitution()?.deposit_insurer !== 'FDIC') {
    return null;
  }
  // The logo is hidden from screen readers, because the text beside it already starts with "FDIC".
  return (
    <View style={[styles.banner, dark && styles.dark]}>
      <View style={styles.row}>
        <Svg aria-hidden width={38} height={16} viewBox="0 0 38 16" style={styles.logo}>
          <Path d={LETTERS} fill="#003256" fillRule="evenodd" />
        </Svg>
        <Localized id="fdic-banner-logo-text">
          <TextComponent p3 style={styles.text}>
            FDIC-Insured - Backed by the full faith and credit of the U.S. Government
          </TextComponent>
        </Localized>
      </View>
    </View>
  );
});

/** Path of the letters "FDIC". */
const LETTERS =
  'M0 1h8v2.8H3.2v3.1h4.3v2.8H3.2V15H0zM10 1h4.5a7 7 0 0 1 0 14H10zM13.2 3.8v8.4h1.3a4.2 4.2 0 0 0 0-8.4zM23.3 1h3.2v14h-3.2zM38 1.6A7 7 0 1 0 38 14.4V10.9A4 4 0 1 1 38 5.1z';

/**
 * The logo keeps its size and the text shrinks, so a long translation wraps beside the logo. In a
 * width of 375, the paddings take 140 and the logo with its margin 46, which leaves 189 for the
 * text.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center', paddingHorizontal: 12 },
  dark: { marginTop: 12, backgroundColor: Colors.SMOKE_GREY },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingHorizontal: 58 },
  logo: { flexShrink: 0, marginRight: 8 },
  text: { flexShrink: 1, fontFamily: Fonts.ITALIC.LIGHT },
});
