import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { useAppLoading } from './useAppLoading';

/** Stands behind the logo at every cold start, until what the first screen needs has been fetched. */
export function AppLoading() {
  useAppLoading();
  return <View style={styles.screen} />;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.PRIMARY_GROUND } });
