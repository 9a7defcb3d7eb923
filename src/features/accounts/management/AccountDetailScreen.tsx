/*
 * Shows the data of one account, lets the member rename it and, if it is external, unlink it. The
 * screen looks the account up by the id in the route and hands it to the sections as a prop, so
 * they can rely on its presence. The nickname form keeps its own draft and sends it on submission.
 * When the stored name changes, the screen renders again and the header takes over the new name.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { EMPTY_STRING, useL10n } from '@/l10n';
import { type Account, formatUtils, useAccount, useInstitution, useUpdateAccount, utils } from '@/library';
import { copySensitiveText } from '@/platform/clipboard';
import { bindField, Form, type SubmitCallback } from '@/ui/boundForm';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { KATextInput } from '@/ui/keyboard';
import { useActionSheet } from '@/ui/layers/ActionSheets';
import { DetailRow } from '@/ui/money/DetailRow';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Details } from '@/ui/sections/Details';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { useUnlinkExternalAccount } from './useUnlinkExternalAccount';

/**
 * Merges the route into the shared parameter list, which types both `route.params` here and the
 * calls that navigate to this screen.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * A given title stands in for the account's name in the header until that name changes.
     */
    AccountExternal: { id: string; title?: string };
  }
}

/** Details of an external account. */
export function AccountDetailScreen({ route }: ScreenProps<'AccountExternal'>) {
  const { id, title } = route.params;
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const account = useAccount(id);
  // The hooks below also run while there is no account, so they need a string in any case.
  const name = account?.getName() ?? '';
  // Without a setter, this state keeps the name from the first render for as long as the screen is
  // mounted. After a change from "MY SAVINGS" to "trip FUND" the two names differ, so the header
  // shows "trip FUND" exactly as it was entered and ignores the route's title.
  const [openedName] = useState(name);
  // The name is converted from capitals to title case, unless the member has just changed it.
  const headerTitle = name === openedName ? formatUtils.titlecaseUnlessMixedCase(title ?? name) : name;
  // Must stay above the early return, because React needs the same hooks on each render. As a
  // layout effect it sets the title before the screen is painted.
  useLayoutEffect(() => setOptions({ headerTitle }), [setOptions, headerTitle]);
  if (!account) {
    return null;
  }
  return (
    <FormScreen keyboardShouldPersistTaps="handled">
      <Details
        summary={t('account-management-title-information', 'Information & Details')}
        showBorder
        style={styles.section}
      >
        <Information account={account} />
      </Details>
      <Details
        summary={t('account-management-title-preferences', 'Account preferences')}
        showBorder
        style={styles.section}
      >
        <Nickname account={account} />
      </Details>
      {account.isExternal() && <UnlinkAccountButton account={account} />}
    </FormScreen>
  );
}

function Information({ account }: { account: Account }) {
  const { t } = useL10n();
  const isMicrHidden = useInstitution()?.has_check_micr_hidden_from_external_accounts;
  // Six entries are taken out so that `metadata` holds just those for the generic rows. Account
  // number, routing number and check MICR have rows of their own, filled from the account itself;
  // available credit, minimum payment and APR are not displayed here. An entry added to the
  // formatted metadata appears as a row without further changes.
  const { accountNumber, routingNumber, checkMicr, availableCredit, minimumPayment, apr, ...metadata } =
    account.formattedMetadata();
  const { number, routing, check_micr } = account;
  // The number of an external account gets an asterisk, so "1234" becomes "*1234". A missing
  // number stays empty rather than turning into a lone asterisk, which lets the rendering below
  // skip the row. Hiding the MICR works the same way, by an undefined value.
  const rows = [
    {
      label: t('account-detail-account-number', 'Account number'),
      value: number && account.isExternal() ? `*${number}` : number,
    },
    { label: t('account-detail-routing-number', 'Routing number'), value: routing },
    { label: t('account-detail-check-micr', 'Check MICR'), value: isMicrHidden ? undefined : check_micr },
    ...Object.values(metadata).map(({ label, value }) => ({
      label: t(`account-detail-${kebabify(label)}`, label),
      value,
    })),
  ];
  // Rows without a value are left out. The label is also the key, so two rows must not have the
  // same label.
  return <View>{rows.map(({ label, value }) => value && <Definition key={label} label={label} value={value} />)}</View>;
}

/**
 * A tap doesn't copy at once: the action sheet and the value go to the shared copy action. It
 * receives `copySensitiveText` as its clipboard writer, which must stay in place for account and
 * routing numbers.
 */
function Definition({ label, value }: { label: string; value: string }) {
  const { t } = useL10n();
  const sheet = useActionSheet();
  return (
    <VTouchableOpacity
      accessibilityHint={t('account-management-hint-copy', 'Offers to copy it')}
      onPress={() => utils.copyAction(sheet, { setString: copySensitiveText }, value)}
      style={styles.definition}
    >
      <DetailRow pad={false} label={label} value={value} />
    </VTouchableOpacity>
  );
}

function Nickname({ account }: { account: Account }) {
  const { t } = useL10n();
  // The account's name is read for the first render only. Later changes to the stored name don't
  // overwrite what the member is typing.
  const [form, setForm] = useState({ name: account.getName() });
  const { send } = useUpdateAccount();
  // Both outcomes have to call `endSubmission`, since that is how the form learns that the request
  // is over.
  const save = (endSubmission: SubmitCallback) => {
    Keyboard.dismiss();
    send(account.id, form, {
      messaging: {
        toast: {
          success: t('account-management-toast-success-nickname', 'The account has been updated'),
          // The form shows the server's error message, so the toast is generic.
          error: () => t('account-management-toast-error-nickname', 'Error updating account, please try again.'),
        },
      },
      // The wrapper keeps the arguments of `onSuccess` away from `endSubmission`. On failure the
      // error is passed on, so that the form can show it.
      onSuccess: () => endSubmission(),
      onError: endSubmission,
    });
  };
  return (
    <Form
      data={form}
      onChange={(patch) => setForm((known) => ({ ...known, ...patch }))}
      actions={{ label: t('account-management-button-nickname', 'Change nickname'), onSubmit: save }}
      style={styles.nickname}
    >
      <KATextInput {...bindField('name', { label: t('account-management-label-nickname', 'Nickname') })} />
      <TextComponent p2 mediumGrey style={styles.explanation}>
        {t('account-management-description-nickname', 'We’ll use this nickname as the description for this account.')}
      </TextComponent>
    </Form>
  );
}

function UnlinkAccountButton({ account }: { account: Account }) {
  const { t } = useL10n();
  // The second argument takes the member back from this screen, which has nothing left to show
  // without the account. The form for pending accounts omits it, as it sits inside a list.
  const unlink = useUnlinkExternalAccount(account.id, useGoBackIfFocused());
  // The default text is a marker for "no translation". If it comes back unchanged, the paragraph
  // below the button is left out.
  const disclosure = t('detail-screen-external-account-remove-disclosure', EMPTY_STRING, {
    accountName: account.getName(),
  });
  return (
    <View style={styles.unlinking}>
      <Form
        actions={{
          label: t('detail-screen-external-account-remove-confirm', 'Unlink account'),
          type: 'warning',
          noValidation: true,
          onSubmit: unlink,
        }}
      />
      {disclosure !== EMPTY_STRING && (
        <TextComponent p2 mediumGrey>
          {disclosure}
        </TextComponent>
      )}
    </View>
  );
}

/**
 * The minimum height of 44 keeps short rows large enough to tap.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: 8 },
  definition: { minHeight: 44, justifyContent: 'center' },
  nickname: { gap: 8, paddingTop: 8, paddingBottom: 16 },
  explanation: { marginBottom: 8 },
  unlinking: { gap: 12, marginTop: 24 },
});
