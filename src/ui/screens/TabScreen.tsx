import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/ui/theme/Colors';

interface TabScreenProps {
  backgroundColor?: string;
}

/** Container of a screen below a header or in a tab. A tab has no header, so it needs padding for the status bar. */
export function TabScreen({ backgroundColor = Colors.WHITE, children }: PropsWithChildren<TabScreenProps>) {
  const { top } = useSafeAreaInsets();
  const isTab = useNavigation().getState()?.type === 'tab';
  return <View style={[styles.screen, { backgroundColor, paddingTop: isTab ? top : 0 }]}>{children}</View>;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
