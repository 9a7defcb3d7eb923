/*
 * Draws a swatch for each color in four groups of the theme and a cell for each icon. Both grids
 * are built from the theme and the icon list, so an entry added to one of them appears here by
 * itself, while a new color group has to be added by hand. The two grids share one cell style and
 * one label component.
 */
import { StyleSheet, View } from 'react-native';
import { iconList } from '@/ui/icon/glyphs';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ComponentExample, Page } from '../ComponentExample';

const COLORS = {
  'The institution’s': { ...Colors.FI },
  'For messages': Colors.MESSAGING,
  'For texts': Colors.TEXT,
  'For grounds': Colors.BACKGROUND,
};

export function Icons() {
  // Cells grow from 80 to 136 when the text is large, so that the names have room.
  const cell = [styles.cell, { width: useIsLargeText() ? 136 : 80 }];
  // The icon list is copied before sorting, because sort works in place and would reorder the
  // shared list.
  return (
    <Page>
      <ComponentExample name="Colors">
        {Object.entries(COLORS).map(([group, colors]) => (
          <View key={group} style={styles.group}>
            <TextComponent bold>{group}</TextComponent>
            <View style={styles.grid}>
              {Object.entries(colors).map(([name, backgroundColor]) => (
                <View key={name} style={cell}>
                  <View style={[styles.swatch, { backgroundColor }]} />
                  <Name>{name}</Name>
                </View>
              ))}
            </View>
          </View>
        ))}
      </ComponentExample>
      <ComponentExample name="Icon">
        <View style={styles.grid}>
          {[...iconList].sort().map((name) => (
            <View key={name} style={cell}>
              <Icon icon={name} size={24} color={Colors.PRIMARY} />
              <Name>{name}</Name>
            </View>
          ))}
        </View>
      </ComponentExample>
    </Page>
  );
}

function Name({ children }: { children: string }) {
  // The names get their own limited font size, since they have to fit into narrow cells.
  const fontSize = useLimitedSize(12, 1.75);
  // Makes constant names readable: 'BORDER_GREY' becomes "border grey". Hyphens stay, as in
  // "file-text".
  return (
    <TextComponent p3 centered style={[styles.name, { fontSize }]}>
      {children.replaceAll('_', ' ').toLowerCase()}
    </TextComponent>
  );
}

/**
 * A radius of 22 is half of 44, which makes the swatch a circle. Its border keeps very light
 * colors visible.
 */
const styles = StyleSheet.create({
  group: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, rowGap: 20 },
  cell: { alignItems: 'center', gap: 8 },
  name: { maxWidth: '100%' },
  swatch: { width: 44, height: 44, borderRadius: 22, borderWidth: 1, borderColor: Colors.BORDER_GREY },
});
