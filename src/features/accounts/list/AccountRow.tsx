/*
 * Shows the name and primary balance of one account. A tap opens the account, or selects and
 * deselects it in the edit mode, where the row becomes a checkbox with a star or an eye.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useNavigateToAccount } from '@/hooks/transactions/useNavigateToAccount';
import { useBAccount } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { EditMode } from './editing/changes';
import { useEditMode } from './editing/EditModeContext';

/**
 * There is no entry for `EditMode.NONE`, so the mode has to be checked before the lookup.
 */
const ICONS = {
  [EditMode.FAVORITE]: { selected: 'star-filled', others: 'star', size: 19 },
  [EditMode.HIDE]: { selected: 'eye-off', others: 'eye', size: 20 },
};

/** Row with its own padding, so that the whole width of the list can be tapped. */
export function AccountRow({ id }: { id: string }) {
  const openAccount = useNavigateToAccount();
  // The row reads the account by its id, so a new balance reaches it without new props from the
  // list.
  const account = useBAccount(id);
  // A name that is too long is shortened in the middle, which keeps the digits of the account
  // number at its end visible.
  const lineLimit = useLineLimitUnlessLargeText(1);
  // With a large font size, the name and the balance don't fit side by side.
  const isStacked = useIsLargeText();
  // `isSelected` is the unsaved choice if there is one, and otherwise the value stored for the
  // account.
  const { mode, isSelected, press } = useEditMode(account, () => openAccount(id));
  // An undefined icon also means that the row is not being edited. It then has the role of a
  // button and no checked state.
  const icon = mode === EditMode.NONE ? undefined : ICONS[mode];
  return (
    <TouchableOpacity
      accessibilityRole={icon ? 'checkbox' : 'button'}
      aria-checked={icon && isSelected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={press}
      testID="account-row"
      style={[styles.row, isStacked && styles.stacked]}
    >
      <View style={styles.nameRow}>
        {icon && (
          <Icon
            aria-hidden
            icon={isSelected ? icon.selected : icon.others}
            size={icon.size}
            color={isSelected ? Colors.PRIMARY : Colors.DARK_GREY}
          />
        )}
        <TextComponent
          p1
          dark
          bold={icon && isSelected}
          numberOfLines={lineLimit}
          ellipsizeMode="middle"
          style={styles.name}
        >
          {account.getShortDescription()}
        </TextComponent>
      </View>
      <TextComponent p1 black style={styles.balance}>
        {account.balances.primary}
      </TextComponent>
    </TouchableOpacity>
  );
}

/**
 * The name and its container can both shrink, so a long name gives way to the balance instead of
 * pushing it out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 16,
    paddingHorizontal: 20,
  },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
  nameRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  balance: { textAlign: 'right' },
});
