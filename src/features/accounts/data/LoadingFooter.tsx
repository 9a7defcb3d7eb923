import { StyleSheet, View } from 'react-native';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { DARK_GRAY } from '@/ui/theme/sharedStyles';
import { AccountLoading } from './AccountLoading';

/** List footer with a fixed height, so that the layout doesn't change when the spinner appears. */
export function Footer({ loading = false }: { loading?: boolean }) {
  return <View style={styles.footer}>{loading && <BouncingDots color={DARK_GRAY} size={40} />}</View>;
}

const REQUESTS = ['fetchMoreTransactions', 'fetchSettledTransactions'] as const;

export function LoadingFooter() {
  return <Footer loading={AccountLoading.useLoadingState(REQUESTS)} />;
}

const styles = StyleSheet.create({
  footer: { height: 40, marginBottom: 12, alignItems: 'center', justifyContent: 'center' },
});
