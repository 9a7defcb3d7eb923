/*
 * Places the transfer button and the details button below the account's summary, side by side or,
 * with large text, stacked at full width. The parent sets the widths, and each button receives its
 * share through `style`.
 */
import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { DetailsDrawerButton } from './DetailsDrawerButton';
import { TransferButton } from './TransferButton';

export function AccountActions({ accountId }: { accountId: string }) {
  const isLarge = useIsLargeText();
  const buttonStyle = isLarge ? styles.wholeRow : styles.halfRow;
  return (
    <View testID="account-actions" style={[styles.actions, isLarge && styles.stacked]}>
      <TransferButton accountId={accountId} style={[buttonStyle, !isLarge && styles.first]} />
      <DetailsDrawerButton accountId={accountId} style={buttonStyle} />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 20, paddingTop: 6, paddingBottom: 14 },
  // With a large font size, the buttons don't fit side by side.
  stacked: { flexDirection: 'column' },
  halfRow: { flex: 1, maxWidth: '50%' },
  wholeRow: { width: '100%' },
  first: { marginRight: 18 },
});
