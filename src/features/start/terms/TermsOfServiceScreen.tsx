/*
 * Lays out the disclosure links, the acknowledgement checkbox and the Agree button, while
 * `useTermsOfService` holds the state and the handlers. Agree stays enabled with an unticked
 * checkbox on purpose of the flow: such a press sends nothing, but raises `untickedTries`, which
 * is handed to `ScrollIntoView` and makes the checkbox show its error. With a ticked checkbox the
 * press sends the acceptance, and `loading` disables the links, the checkbox and the button until
 * the request ends. There is no navigation here after a success, because the navigator reacts to
 * the updated user.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { ScrollIntoView } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { DisclosureLink } from './DisclosureLink';
import { useTermsOfService } from './useTermsOfService';

/** The institution's latest disclosures, which the member must accept to continue. */
export function TermsOfServiceScreen() {
  const { t } = useL10n();
  // `openEsignDisclosure` is null if the institution doesn't include that link, and the row is
  // then left out. The other two links are shown even without an address, and pressing them does
  // nothing in that case. The name is renamed here so that `institutionLongName` can hold the
  // version with a fallback.
  const { loading, institutionLongName: knownName, openEsignDisclosure, ...terms } = useTermsOfService();
  // The institution may not be loaded yet, and the accessibility hint would then read "undefined".
  // The fallback is translated separately because it is inserted into the hint as a parameter.
  // `??` replaces a missing name but keeps an empty one.
  const institutionLongName = knownName ?? t('terms-of-service-label-institution', 'your institution');

  return (
    <SafeAreaView
      edges={['top', 'left', 'right']}
      role="dialog"
      aria-modal
      accessibilityLabel={t('terms-of-service-label-screen', 'Terms and conditions screen')}
      accessibilityHint={t(
        'terms-of-service-hint-screen',
        `Review and accept ${institutionLongName}'s updated disclosures on this page`,
        { institutionLongName },
      )}
      style={styles.screen}
    >
      <FormScreen
        footer={
          <Button
            label={t('terms-of-service-button-label', 'Agree')}
            accessibilityLabel={t('terms-of-service-button-verbose-label', 'Accept the updated disclosures')}
            accessibilityHint={t(
              'terms-of-service-button-hint',
              'Press this button to accept the updated disclosures.',
            )}
            disabled={loading}
            loading={loading}
            centeredSpinner
            onPress={terms.acceptTerms}
            testID="terms-of-service-agree-button"
          />
        }
      >
        <ScreenTitle
          title={t('terms-of-service-title', 'Review updated disclosures')}
          testID="terms-of-service-header-title"
        />
        <TextComponent p1 style={styles.description}>
          {t(
            'terms-of-service-description',
            'Before continuing, you must review and accept the updated disclosures posted here:',
          )}
        </TextComponent>
        {openEsignDisclosure && (
          <DisclosureLink
            accessibilityLabel={t('terms-of-service-esign-verbose-link', 'Review latest E-sign disclosure')}
            disabled={loading}
            onPress={openEsignDisclosure}
          >
            {t('terms-of-service-esign-link', 'E-sign Disclosure')}
          </DisclosureLink>
        )}
        <DisclosureLink
          accessibilityLabel={t('terms-of-service-terms-verbose-link', 'Review latest terms of service')}
          disabled={loading}
          onPress={terms.openTermsOfService}
          testID="terms-of-service-link"
        >
          {t('terms-of-service-terms-link', 'Terms of Service')}
        </DisclosureLink>
        <DisclosureLink
          accessibilityLabel={t('terms-of-service-privacy-verbose-link', 'Review latest privacy policy')}
          disabled={loading}
          onPress={terms.openPrivacyPolicy}
        >
          {t('terms-of-service-privacy-link', 'Privacy Policy')}
        </DisclosureLink>
        <ScrollIntoView calls={terms.untickedTries} style={styles.acknowledgement}>
          <Checkbox
            id="terms-of-service-acknowledgement-checkbox"
            label={t(
              'terms-of-service-acknowledgement',
              'By checking this box, you agree that you have read and accept the disclosures above.',
            )}
            iconSize={24}
            selected={terms.isAcknowledged}
            disabled={loading}
            error={terms.showCheckError ? t('terms-of-service-error-acknowledgement', 'Required') : ''}
            onChange={terms.toggleAcknowledgementCheckbox}
          />
        </ScrollIntoView>
      </FormScreen>
    </SafeAreaView>
  );
}

/**
 * The screen needs `flex: 1` to fill the height around the form and its footer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  description: { marginTop: 12, marginBottom: 16 },
  acknowledgement: { marginTop: 28 },
});
