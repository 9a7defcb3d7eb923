/*
 * Lists an institution's contact details as rows that open a chat, an email, a call or a web page,
 * or that copy a value. A hook turns the institution's settings into plain row objects, and the
 * screen draws them in array order with separators between them. Some rows are left out when their
 * value is missing, while the phone, routing number and website rows stay and merely lose their
 * press action.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { formatPhoneNumber, useInstitution, utils } from '@/library';
import { copyToClipboard } from '@/platform/clipboard';
import { institutionUrl } from '@/store/older/selectors';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Icon } from '@/ui/icon/Icon';
import { useActionSheet } from '@/ui/layers/ActionSheets';
import { ItemCell } from '@/ui/lists/ItemCell';
import { COLUMN } from '@/ui/screens/page';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { Colors } from '@/ui/theme/Colors';
import { useOpenContactLinks } from './useOpenContactLinks';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    UnauthenticatedInstitution: undefined;
  }
}

interface ContactRow {
  /**
   * Also serves as the React key on the screen, so two rows must not have the same title.
   */
  title: string;
  icon: string;
  subtitle?: string;
  onPress?: () => void;
  testID?: string;
}

/** The institution's contact details. This screen doesn't require a session. */
export function InstitutionContact() {
  const bottomPadding = useDefaultBottomPadding();
  // useContactRows is a hook although it is called inside the JSX, so it must stay unconditional.
  // The separator goes above each row but the first: 4 rows get 3 separators.
  return (
    <ScrollView style={styles.screen} contentContainerStyle={[COLUMN, bottomPadding]}>
      {useContactRows().map(({ title, icon, subtitle, onPress, testID }, index) => (
        <Fragment key={title}>
          {index > 0 && <ItemSeparator style={styles.separator} />}
          <ItemCell
            noBorder
            icon={<Icon aria-hidden icon={icon} size={22} color={Colors.PRIMARY} style={styles.icon} />}
            subtitle={subtitle}
            onPress={onPress}
            containerStyle={styles.row}
            testID={testID}
          >
            {title}
          </ItemCell>
        </Fragment>
      ))}
    </ScrollView>
  );
}

function useContactRows(): ContactRow[] {
  const { t } = useL10n();
  // The empty object keeps the destructuring below from throwing when there is no institution.
  // Each field is then undefined, and the optional rows drop out.
  const institution = useInstitution() ?? {};
  const { chat_url, help_email, help_phone, routing_number, main_domain } = institution;
  const { address_1 = '', address_2, address_3, facebook, linkedin, twitter, instagram } = institution;
  // The website row opens this address but shows main_domain as its subtitle, so text and target
  // come from separate values and either can be missing alone.
  const websiteUrl = useSelector(institutionUrl);
  const { call, write, visit } = useOpenContactLinks();
  const sheet = useActionSheet();
  const copy = (text: string) => utils.copyAction(sheet, { setString: copyToClipboard }, text);

  // Missing second and third lines are removed so they leave no blank line: "1 Main St",
  // undefined, "Springfield" becomes two lines. With no lines at all the result is "", which
  // rowFor treats as missing.
  const address = [address_1, address_2, address_3].filter((line, index) => index === 0 || line).join('\n');
  // Returns an array of one row or none, so that the caller can spread it into the list. An empty
  // string counts as missing, and createRow receives a value already narrowed to string.
  const rowFor = (value: string | undefined, createRow: (value: string) => ContactRow) =>
    value ? [createRow(value)] : [];
  // For rows that stay visible without a value: it returns undefined instead of a handler, so the
  // row can't call, copy or open anything undefined.
  const press = (value: string | undefined, open: (value: string) => void) => (value ? () => open(value) : undefined);
  // The page title defaults to the row title. The chat row passes a shorter one, since its row
  // text is an invitation rather than a heading.
  const page = (title: string, icon: string, url: string | undefined, pageTitle = title) =>
    rowFor(url, (uri) => ({ title, icon, onPress: () => visit(uri, pageTitle) }));

  const visitTitle = t('contact-title-visit', 'Visit us online');
  return [
    ...page(t('contact-title-chat', 'Chat with us'), 'message-square', chat_url, t('contact-title-chat-page', 'Chat')),
    ...rowFor(help_email, (email) => ({
      title: t('contact-title-email', 'Email us'),
      icon: 'mail',
      subtitle: allowAddressLineBreaks(email),
      // Passes on the original address, not the subtitle, which has been altered for line
      // breaking.
      onPress: () => write(email),
    })),
    {
      title: t('contact-title-call', 'Call us'),
      icon: 'phone',
      subtitle: help_phone && formatPhoneNumber(help_phone),
      onPress: press(help_phone, call),
    },
    {
      title: t('contact-title-routing-number', 'Routing number'),
      icon: 'bank',
      subtitle: routing_number,
      onPress: press(routing_number, copy),
    },
    {
      title: visitTitle,
      icon: 'monitor',
      subtitle: main_domain && allowAddressLineBreaks(main_domain),
      onPress: press(websiteUrl, (url) => visit(url, visitTitle)),
      testID: 'webInstitutionMainDomain',
    },
    ...rowFor(address, (text) => ({
      title: t('contact-title-address', 'Address'),
      icon: 'business',
      subtitle: text,
      // Copies the joined address with its line breaks, just as the row shows it.
      onPress: () => copy(text),
    })),
    ...page('Facebook', 'facebook', facebook),
    ...page('LinkedIn', 'linkedin', linkedin, 'Linkedin'),
    ...page('Twitter', 'twitter', twitter),
    ...page('Instagram', 'instagram', instagram),
  ];
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  icon: { marginHorizontal: 20 },
  row: { paddingVertical: 6, paddingRight: 20 },
  separator: { marginVertical: 0, marginHorizontal: 20 },
});
