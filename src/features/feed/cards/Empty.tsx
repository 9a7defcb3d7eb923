/*
 * Renders a title with a smaller grey description 4 points below it. `RowsCard` shows this pair
 * once loading has ended without an error and there are no rows to list.
 */
import { StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

export function Empty({ title, description }: { title: string; description: string }) {
  return (
    <View>
      <TextComponent style={styles.title}>{title}</TextComponent>
      <TextComponent style={styles.description}>{description}</TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.MEDIUM, fontSize: 16, lineHeight: 20, color: Colors.TEXT.BLACK },
  description: { marginTop: 4, fontFamily: Fonts.REGULAR, fontSize: 14, lineHeight: 18, color: Colors.TEXT.DARK_GREY },
});
