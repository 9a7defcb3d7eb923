import { StyleSheet, View } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { useAppLoading } from './useAppLoading';

/** Screen behind the logo at each cold start, until the data for the first screen has been fetched. */
export function AppLoading() {
  useAppLoading();
  return <View style={styles.screen} />;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.PRIMARY_GROUND } });
