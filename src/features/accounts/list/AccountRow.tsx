import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useOpenAccount } from '@/hooks/transactions/useOpenAccount';
import { useBAccount } from '@/library';
import { TouchArea } from '@/ui/buttons/TouchArea';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useLineLimit } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { EditMode } from './editing/changes';
import { useEditMode } from './editing/EditModeContext';

/** The room around a row, which belongs to it when it is touched. */
const HIT_SLOP = { top: 16, bottom: 16, left: 20, right: 20 };

const ICONS = {
  [EditMode.FAVORITE]: { selected: 'star-filled', others: 'star', size: 19 },
  [EditMode.HIDE]: { selected: 'eye-off', others: 'eye', size: 20 },
};

export function AccountRow({ id }: { id: string }) {
  const openAccount = useOpenAccount();
  const account = useBAccount(id);
  const lineLimit = useLineLimit(1);
  // Large texts don't fit beside each other.
  const isStacked = useIsLargeText();
  const { mode, isSelected, press } = useEditMode(account, () => openAccount(id));
  const icon = mode === EditMode.NONE ? undefined : ICONS[mode];
  return (
    <TouchableOpacity
      accessibilityRole={icon ? 'checkbox' : 'button'}
      aria-checked={icon && isSelected}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      onPress={press}
      testID="account-row"
      style={[styles.row, isStacked && styles.stacked]}
    >
      <TouchArea hitSlop={HIT_SLOP} />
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
  nameRow: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  balance: { textAlign: 'right' },
});
