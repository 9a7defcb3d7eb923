import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { DetailsDrawerButton } from './DetailsDrawerButton';
import { TransferButton } from './TransferButton';

/** Moves money, and tells the rest that there is to know about the account. */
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
  // Large labels don't fit beside each other.
  stacked: { flexDirection: 'column' },
  halfRow: { flex: 1, maxWidth: '50%' },
  wholeRow: { width: '100%' },
  first: { marginRight: 18 },
});
