import { StyleSheet } from 'react-native';
import { Localized, useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { useOpenPartnerPage } from './useOpenPartnerPage';

interface PartnerTermsProps {
  /** English text before and after the links. */
  before: string;
  after: string;
  /** Id of the whole text. Its translation contains the links as `<termsLink>` and `<privacyLink>`. */
  id: string;
  termsUrl?: string;
  privacyUrl?: string;
}

/** Consent text with links to the partner's terms and privacy policy. */
export function PartnerTerms({ id, before, after, termsUrl, privacyUrl }: PartnerTermsProps) {
  const { t } = useL10n();
  const openPage = useOpenPartnerPage();
  const openTerms = () => openPage(termsUrl, t('partner-title-terms', 'Terms'));
  const openPrivacy = () => openPage(privacyUrl, t('partner-title-privacy', 'Privacy'));
  const termsLink = (
    <TextComponent p2 link semiBold accessibilityRole="link" onPress={openTerms}>
      Terms
    </TextComponent>
  );
  const privacyLink = (
    <TextComponent p2 link semiBold accessibilityRole="link" onPress={openPrivacy}>
      Privacy Policy.
    </TextComponent>
  );
  return (
    <Localized id={id} elems={{ termsLink, privacyLink }}>
      <TextComponent p2 style={styles.text}>
        {`${before}\u00a0`}
        {termsLink}
        {' and '}
        {privacyLink}
        {`\u00a0${after}`}
      </TextComponent>
    </Localized>
  );
}

const styles = StyleSheet.create({ text: { marginVertical: 12 } });
