import { StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Stands for every screen that isn't built yet. No member sees it: their builds don't know those screens. */
export function NotAvailableYet({ route }: { route: { name: string } }) {
  return (
    <View style={styles.screen}>
      <TextComponent h3 black role="heading">
        Not available yet
      </TextComponent>
      <TextComponent p1>{route.name}</TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 8, backgroundColor: Colors.WHITE },
});
