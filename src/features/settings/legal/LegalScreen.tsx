/*
 * Builds a list of links from the document URLs in the institution record and opens the pressed
 * one in the `Webview` screen under its own title. Documents without a URL are dropped before
 * anything is rendered, so the rows, their keys and the separators depend only on what the
 * institution has supplied. The disclaimer stands below the rows even when no link is left.
 */
import { Fragment } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Disclaimer } from '@/features/auth';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

declare module '@/hooks/navigation/routes' {
  // Adds both routes to the shared route types by declaration merging; `undefined` means that they
  // take no parameters.
  interface ScreenParameters {
    Legal: undefined;
    UnauthenticatedLegal: undefined;
  }
}

/** The links to the institution's legal documents. This screen doesn't require a session. */
export function LegalScreen() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // The empty object keeps the destructuring from throwing while there is no institution. All four
  // URLs are then undefined and the list is empty.
  const { terms_url, privacy_url, rdc_terms_url, esign_url } = useInstitution() ?? {};
  const documents = [
    { title: t('legal-link-terms', 'Terms of Service'), uri: terms_url },
    { title: t('legal-link-privacy', 'Privacy Policy'), uri: privacy_url },
    { title: t('legal-link-rdc-terms', 'Photo Check Deposit Terms'), uri: rdc_terms_url },
    { title: t('legal-link-esign', 'Esign Agreement'), uri: esign_url },
  ].flatMap(({ title, uri }) => (uri ? { title, uri } : []));
  // Since `documents` is already filtered, `index > 0` puts separators only between visible rows:
  // with just the privacy and esign URLs there are two rows and one separator.
  return (
    <FormScreen title={t('screen-title-legal', 'Legal')}>
      {documents.map(({ title, uri }, index) => (
        <Fragment key={title}>
          {index > 0 && <ItemSeparator style={styles.separator} />}
          <TouchableOpacity
            accessibilityRole="link"
            onPress={() => navigate('Webview', { uriParams: { uri }, title })}
            style={styles.row}
          >
            <TextComponent p1 black style={styles.label}>
              {title}
            </TextComponent>
            <Icon aria-hidden icon="chevron-right" size={18} color={Colors.MEDIUM_GREY} />
          </TouchableOpacity>
        </Fragment>
      ))}
      <View style={styles.foot}>
        <Disclaimer />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  separator: { marginVertical: 0 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: 12 },
  label: { flex: 1 },
  foot: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 24 },
});
