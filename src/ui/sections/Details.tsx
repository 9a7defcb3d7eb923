/*
 * Shows a pressable title row with a chevron and, while open, the children below it. The open
 * state lives in the component and changes only when the row is pressed. Closing unmounts the
 * children, so any state inside them is lost, unlike in `Collapsible`.
 */
import { type PropsWithChildren, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface DetailsProps extends PropsWithChildren {
  /** Title of the section. "Details" by default. */
  summary?: string;
  /**
   * Only sets the initial state. A later change of this prop has no effect.
   */
  defaultOpen?: boolean;
  showBorder?: boolean;
  /**
   * Applied after `titleStyle`, so it wins over a colour given there.
   */
  textColor?: string;
  chevronColor?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Older collapsible section. The border and the colours can't be changed after the first render. */
export function Details({ summary, defaultOpen = false, titleStyle, style, children, ...look }: DetailsProps) {
  const { t } = useL10n();
  const [isOpen, setIsOpen] = useState(defaultOpen);
  // `look` collects the props that aren't destructured by name. `useState` keeps the object from
  // the first render and ignores the later ones.
  const [{ showBorder, textColor, chevronColor }] = useState(look);
  return (
    <View style={[style, showBorder && styles.border]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.row}
      >
        <View style={styles.title}>
          <TextComponent style={[styles.titleText, titleStyle, textColor !== undefined && { color: textColor }]}>
            {summary ?? t('details-title', 'Details')}
          </TextComponent>
        </View>
        <Icon icon={isOpen ? 'chevron-up' : 'chevron-down'} size={24} color={chevronColor} style={styles.chevron} />
      </TouchableOpacity>
      {isOpen && children}
    </View>
  );
}

/**
 * The title's 92% leaves 8% of the row for the chevron, which is 24 wide: a row of 360 leaves
 * 28.8.
 */
const styles = StyleSheet.create({
  border: { borderBottomWidth: 1, borderBottomColor: Colors.BORDER_GREY, borderLeftWidth: 0, borderRightWidth: 0 },
  row: { width: '100%', minHeight: 44, paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
  title: { width: '92%' },
  titleText: { fontSize: 16, fontFamily: Fonts.SEMIBOLD, textTransform: 'none' },
  // Aligns the chevron to the right edge of the row.
  chevron: { marginLeft: 'auto' },
});
