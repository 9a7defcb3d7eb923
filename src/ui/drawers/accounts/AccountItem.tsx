/*
 * Draws one row of the account list, with a description, a balance if there is one, and a check
 * mark if it is selected. The row looks the account up by id but leaves the selection to its
 * parent: `isSelected` comes in, and `onPress` goes out without saying which account it was.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useL10n } from '@/l10n';
import { useBAccount } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface AccountItemProps {
  accountId: string;
  isSelected: boolean;
  onPress(): void;
  testID?: string;
}

export function AccountItem({ accountId, isSelected, onPress, testID }: AccountItemProps) {
  const { t } = useL10n();
  const account = useBAccount(accountId);
  // Without a primary balance, the row shows the description alone.
  const balance = account.balances.primary;
  // Where this limit cuts the text, the ellipsis is in the middle, so the start and end of the
  // description stay readable.
  const lineLimit = useLineLimitUnlessLargeText(1);
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected }}
      // Browsers don't support `aria-selected` on buttons.
      aria-current={isSelected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <TextComponent numberOfLines={lineLimit} ellipsizeMode="middle" black>
          {account.getShortDescription()}
        </TextComponent>
        {balance ? (
          <TextComponent p3 mediumGrey>
            {t('account-item-label-balance', `Balance: ${balance}`, { balance })}
          </TextComponent>
        ) : null}
      </View>
      {isSelected && <Icon aria-hidden icon="check" size={20} color={Colors.PRIMARY} />}
    </TouchableOpacity>
  );
}

/**
 * `texts` can shrink, so a long description gives way to the check mark instead of pushing it out
 * of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    paddingVertical: 12,
    paddingHorizontal: 20,
  },
  texts: { flexShrink: 1, gap: 4 },
});
