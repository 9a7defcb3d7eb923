/*
 * Shows the regulatory notices below the sign-in form. `useDisclaimerContainer` derives the texts
 * from the institution, `Disclaimer` puts them in a row, and `Disclosure` adds the FDIC banner and
 * the bottom padding.
 */
import { StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { FDICBanner } from '@/ui/sections/FDICBanner';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** `disclaimer` is empty until the institution has loaded. Without a `type`, banks are recognised by their insurer. */
function useDisclaimerContainer() {
  const { t } = useL10n();
  const institution = useInstitution();
  // A `type` takes precedence over the insurer, so a credit union insured by 'FDIC' still gets the
  // NCUA text. An institution with neither gets it too.
  const isBank = institution?.type ? institution.type === 'bank' : institution?.deposit_insurer === 'FDIC';
  const regulator = isBank
    ? t('disclaimer-regulator-bank', 'Member FDIC')
    : t('disclaimer-regulator-cu', 'Federally insured by NCUA');
  // An institution that hasn't loaded would count as a credit union above, so its text is replaced
  // with an empty string here.
  return {
    disclaimer: institution ? regulator : '',
    lender: t('disclaimer-equal-housing-lender', 'Equal Housing Lender'),
  };
}

/**
 * While the disclaimer is empty, the bar is left out with it, and the lender's text is centred on
 * its own.
 */
export function Disclaimer() {
  const { disclaimer, lender } = useDisclaimerContainer();
  return (
    <View style={styles.row}>
      {disclaimer !== '' && (
        <>
          <TextComponent p3 mediumGrey right style={styles.text}>
            {disclaimer}
          </TextComponent>
          <View style={styles.bar} />
        </>
      )}
      <TextComponent p3 mediumGrey centered={!disclaimer} style={styles.text}>
        {lender}
      </TextComponent>
    </View>
  );
}

/** The legally required notices at the bottom of the screen. */
export function Disclosure() {
  return (
    <View style={useDefaultBottomPadding()}>
      <FDICBanner dark />
      <Disclaimer />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, paddingTop: 12 },
  text: { flexShrink: 1 },
  bar: { width: 1, height: 12, marginHorizontal: 8, backgroundColor: Colors.LIGHT_GREY },
});
