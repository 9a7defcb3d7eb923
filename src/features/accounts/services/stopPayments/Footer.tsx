/*
 * Ends a stop payment form with the disclaimers and the submit button. It keeps no state of its
 * own: the surrounding form passes in the submit handler and the loading flag, and only the
 * institution's text comes from the store.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { selectInstitution } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';

interface FooterProps {
  handleSubmit(): void;
  loading: boolean;
}

/** Disclaimers and submit button, shared by the forms for a single check and for a range of checks. */
export function Footer({ handleSubmit, loading }: FooterProps) {
  const { t } = useL10n();
  // Missing as long as the store has no institution, or if the institution has no such text. The
  // second paragraph is then left out.
  const info = useSelector(selectInstitution)?.stoppayment_info;
  return (
    <View style={styles.footer}>
      <TextComponent p2 mediumGrey>
        {t(
          'account-service-disclaimer-stop-check',
          "We can't stop payment on a check that's in process or that has already been deposited or cashed.",
        )}
      </TextComponent>
      {info && (
        <TextComponent p2 mediumGrey>
          {info}
        </TextComponent>
      )}
      <Button
        label={t('account-service-button-stop-check-cta', 'Request stop payment')}
        loading={loading}
        centeredSpinner
        onPress={handleSubmit}
      />
    </View>
  );
}

const styles = StyleSheet.create({ footer: { gap: 16, marginTop: 8 } });
