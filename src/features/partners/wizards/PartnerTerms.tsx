import { StyleSheet } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { useOpenPartnerPage } from './useOpenPartnerPage';

interface PartnerTermsProps {
  /** Leads to the links. */
  before: string;
  after: string;
  termsUrl?: string;
  privacyUrl?: string;
}

/** What the member agrees to, with links to both texts of the partner. */
export function PartnerTerms({ before, after, termsUrl, privacyUrl }: PartnerTermsProps) {
  const openPage = useOpenPartnerPage();
  return (
    <TextComponent p2 style={styles.text}>
      {`${before}\u00a0`}
      <TextComponent p2 link semiBold accessibilityRole="link" onPress={() => openPage(termsUrl, 'Terms')}>
        Terms
      </TextComponent>
      {' and '}
      <TextComponent p2 link semiBold accessibilityRole="link" onPress={() => openPage(privacyUrl, 'Privacy')}>
        Privacy Policy.
      </TextComponent>
      {`\u00a0${after}`}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ text: { marginVertical: 12 } });
