import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/ui/theme/Colors';

interface TabScreenProps {
  backgroundColor?: string;
}

/** The frame of a screen that stands below a header or, as a tab, without one. There it keeps clear of the phone's clock. */
export function TabScreen({ backgroundColor = Colors.WHITE, children }: PropsWithChildren<TabScreenProps>) {
  const { top } = useSafeAreaInsets();
  const isTab = useNavigation().getState()?.type === 'tab';
  return <View style={[styles.screen, { backgroundColor, paddingTop: isTab ? top : 0 }]}>{children}</View>;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
