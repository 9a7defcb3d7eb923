import { StyleSheet } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { FormScreen } from '@/ui/screens/FormScreen';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useReferral } from './useReferral';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ReferAMember: undefined;
  }
}

export function ReferAMemberScreen() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { referral_offer_text, referral_additional_offer_text, referral_terms_url } = useInstitution() ?? {};
  const { referralCode, isFetching, hasFailed, reload, copy, share } = useReferral();
  return (
    <FormScreen footer={<Button label={t('refer-a-member-button-share', 'Share your code')} onPress={share} />}>
      <ScreenTitle title={t('refer-a-member-title', 'Refer a Member!')} style={styles.head}>
        <Icon aria-hidden icon="gift" size={60} color={Colors.PRIMARY} />
      </ScreenTitle>
      {referral_offer_text && (
        <TextComponent p1 dark style={styles.text}>
          {referral_offer_text}
        </TextComponent>
      )}
      {referral_additional_offer_text && (
        <TextComponent p1 dark style={styles.text}>
          {referral_additional_offer_text}
        </TextComponent>
      )}
      {referral_terms_url && (
        <Button
          type="plain"
          accessibilityRole="link"
          label={t('refer-a-member-button-terms', '*Terms and Conditions apply')}
          onPress={() =>
            navigate('Webview', {
              uriParams: { uri: referral_terms_url },
              title: t('refer-a-member-title-terms', 'Terms'),
            })
          }
          style={styles.terms}
        />
      )}
      <TextComponent p1 bold black accessibilityRole="header" style={styles.label}>
        {t('refer-a-member-label-code', 'Your referral code:')}
      </TextComponent>
      {hasFailed && !referralCode ? (
        <ErrorBanner
          visible
          message={t('refer-a-member-error-code', 'We cannot load your referral code. Please tap to try again.')}
          reload={reload}
        />
      ) : (
        <VTouchableOpacity onPress={copy} style={styles.box}>
          <TextComponent p1 semiBold black style={styles.code}>
            {referralCode}
          </TextComponent>
          {isFetching ? (
            <BouncingDots size={20} color={Colors.MEDIUM_GREY} />
          ) : (
            <TextComponent p1 semiBold primary>
              {t('refer-a-member-button-copy', 'Copy')}
            </TextComponent>
          )}
        </VTouchableOpacity>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  // Aligned at the top, the title has the same position as on other screens, despite the high icon.
  head: { alignItems: 'flex-start' },
  text: { marginBottom: 12 },
  terms: { alignSelf: 'flex-start', marginBottom: 28 },
  label: { marginBottom: 8 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 52,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
  },
  code: { flexShrink: 1 },
});
