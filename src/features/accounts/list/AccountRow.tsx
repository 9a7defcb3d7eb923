import { StyleSheet, TouchableOpacity } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useBAccount } from '@/library';
import { TouchArea } from '@/ui/buttons/TouchArea';
import { useIsLargeText, useLineLimit } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';

/** The room around a row, which belongs to it when it is touched. */
const HIT_SLOP = { top: 16, bottom: 16, left: 20, right: 20 };

export function AccountRow({ id }: { id: string }) {
  const { navigate } = useNavigate();
  const account = useBAccount(id);
  const lineLimit = useLineLimit(1);
  // Large texts don't fit beside each other.
  const isStacked = useIsLargeText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      onPress={() => navigate('Account', { id })}
      testID="account-row"
      style={[styles.row, isStacked && styles.stacked]}
    >
      <TouchArea hitSlop={HIT_SLOP} />
      <TextComponent p1 dark numberOfLines={lineLimit} ellipsizeMode="middle" style={styles.name}>
        {account.getShortDescription()}
      </TextComponent>
      <TextComponent p1 black style={styles.balance}>
        {account.balances.primary}
      </TextComponent>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 4 },
  name: { flexShrink: 1 },
  balance: { textAlign: 'right' },
});
