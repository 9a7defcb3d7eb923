/*
 * Renders one account as a button that opens the statements of that account on the external site.
 * The container hook turns the account number into a request, and useDocumentsSite does the
 * fetching, opening and error reporting. Its loading flag disables the row and replaces the
 * chevron with dots.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import type { AccountRecord } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { API, useDocumentsSite } from './useDocumentsSite';

/**
 * A missing number becomes an empty string, because the action builder needs a string to encode.
 * Each row calls this hook itself, so a running request marks only its own row as busy.
 */
function useAccountRowContainer({ number }: AccountRecord) {
  const { t } = useL10n();
  return useDocumentsSite({
    action: API.fetchSSODataForAccount(number ?? ''),
    errorMessage: t('statements-toast-error-account', 'Statements are not available at this time.'),
    report: 'accountStatementsSSO',
    eventName: 'tap_sso_account_statements',
  });
}

export function AccountRow({ account }: { account: AccountRecord }) {
  const { onPress, loading } = useAccountRowContainer(account);
  return (
    <VTouchableOpacity disabled={loading} aria-busy={loading} onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <TextComponent p1 black>
          {account.name}
        </TextComponent>
        <TextComponent p3 mediumGrey>
          {account.number}
        </TextComponent>
      </View>
      {loading ? (
        <BouncingDots color={Colors.MEDIUM_GREY} size={18} />
      ) : (
        <Icon aria-hidden icon="chevron-right" size={18} color={Colors.MEDIUM_GREY} />
      )}
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  texts: { flex: 1, gap: 2 },
});
