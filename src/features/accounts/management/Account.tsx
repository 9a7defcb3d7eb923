/*
 * Shows one external account, looked up by its id, in one of two shapes. A pending account gets
 * its name and the micro-deposit form, without a link to the details. An account in another state
 * becomes a touchable row that passes the id to the AccountExternal screen, which looks the
 * account up again by itself.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { formatUtils, useAccount } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { MicroDepositVerification } from './MicroDepositVerification';

interface AccountProps {
  accountId: string;
  style?: StyleProp<ViewStyle>;
}

/** Row of an external account. It opens the details or, if the account is pending, contains the verification form. */
export function Account({ accountId, style }: AccountProps) {
  const { navigate } = useNavigate();
  const { t } = useL10n();
  const account = useAccount(accountId);
  if (!account) {
    // Nothing is rendered for an id that has no account. The check comes after the hooks, which
    // must run in the same order on each render.
    return null;
  }
  if (account.state === 'pending') {
    return (
      <View style={style}>
        <TextComponent p2 mediumGrey>
          {t('account-management-label-pending', 'Pending external account')}
        </TextComponent>
        <TextComponent p1 semiBold black>
          {account.getName()}
        </TextComponent>
        <MicroDepositVerification account={account} />
      </View>
    );
  }
  const type = account.product?.type;
  // Stays empty without a product type. The filter below then drops it, so the line reads "1234"
  // instead of "1234 | "; with both parts it reads like "1234 | Savings".
  const product =
    type && t(`account-management-label-product-${kebabify(type)}`, formatUtils.titlecase(formatUtils.humanize(type)));
  return (
    <VTouchableOpacity onPress={() => navigate('AccountExternal', { id: accountId })} style={[styles.row, style]}>
      <View style={styles.texts}>
        <TextComponent p1 semiBold black>
          {account.getName()}
        </TextComponent>
        <TextComponent p2 mediumGrey>
          {[account.number, product].filter(Boolean).join(' | ')}
        </TextComponent>
      </View>
      <Icon aria-hidden icon="chevron-right" size={20} color={Colors.MEDIUM_GREY} />
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
});
