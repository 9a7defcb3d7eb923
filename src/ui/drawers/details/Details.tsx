/*
 * Draws rows of titles and details in a scrollable drawer page. `Details` places the rows and the
 * rules between them, `Detail` chooses the layout of one row, and `DetailValue` draws the value as
 * a link or as text. The layout depends on the text size, the separator and the kind of value:
 * title and detail usually share a row, but large text without a separator puts them below each
 * other.
 */
import { Fragment } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { useLinking } from '@/ui/markdown';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

export interface DetailProps {
  title: string;
  /** A URL is shown as a "View" link. */
  detail?: string;
  subtitle?: string;
  description?: string;
  /** Text between the title and the detail. Without it, the detail is at the right end of the row. */
  titleSeparator?: string;
  /**
   * Makes the detail bold instead of semibold. It has no effect on a link, which is bold already.
   */
  highlightDetail?: boolean;
  /**
   * "loose" adds 4 above the title, the separator and the detail alike, which keeps them aligned,
   * and widens the gap above the subtitle from 4 to 8.
   */
  padding?: 'tight' | 'loose';
}

interface DetailValueProps {
  value?: string;
  /**
   * Applies to text only. A link keeps its own style.
   */
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export function DetailValue({ value, style, testID }: DetailValueProps) {
  const { t } = useL10n();
  const openLink = useLinking();
  // Without a value, nothing is drawn, so a row can consist of a title and a description.
  if (!value) {
    return null;
  }
  if (/^https?:/i.test(value)) {
    return (
      <Button
        type="plain"
        label={t('details-button-view', 'View')}
        testID={testID}
        onPress={() => openLink(value)}
        textStyle={styles.link}
      />
    );
  }
  // The member can select and copy the text. It is cut off after five lines.
  return (
    <TextComponent selectable numberOfLines={5} testID={testID} style={style}>
      {value}
    </TextComponent>
  );
}

export function Detail({
  title,
  detail,
  subtitle,
  description,
  titleSeparator,
  highlightDetail = false,
  padding = 'tight',
}: DetailProps) {
  const isLoose = padding === 'loose';
  // A separator belongs between the title and the detail, so such a row is never stacked, even
  // with large text.
  const isStacked = useIsLargeText() && !titleSeparator;
  // True if the detail contains no letter of any script: "$1,250.00" and "12/31" match, "5 days"
  // does not. An absent detail gives false, because `+` needs at least one character.
  const isNumber = /^[^\p{L}]+$/u.test(detail ?? '');
  // Later styles in an array win, so `whole` has to follow `detailColumn` to replace its flexible
  // width. The title column then takes the space that the number leaves.
  return (
    <View testID="drawer-item" style={styles.item}>
      <View
        testID="drawer-item-title-row"
        style={[styles.row, !titleSeparator && styles.spread, isStacked && styles.stacked]}
      >
        <View
          testID="drawer-item-title-container"
          style={[titleSeparator || isStacked ? styles.packed : styles.titleColumn, isLoose && styles.looseTop]}
        >
          <TextComponent testID="drawer-item-title" numberOfLines={3} style={styles.title}>
            {title}
          </TextComponent>
        </View>
        {titleSeparator && (
          <TextComponent numberOfLines={1} style={[styles.title, styles.separator, isLoose && styles.looseTop]}>
            {titleSeparator}
          </TextComponent>
        )}
        <View
          style={[
            titleSeparator || isStacked ? styles.packed : styles.detailColumn,
            !isStacked && isNumber && styles.whole,
            isLoose && styles.looseTop,
          ]}
        >
          <DetailValue
            value={detail}
            testID={`drawer-item-detail-${title}`}
            style={[styles.detail, isStacked && styles.ownLine, highlightDetail && styles.highlighted]}
          />
        </View>
      </View>
      {subtitle && (
        <TextComponent p3 mediumGrey style={isLoose ? styles.looseSubtitle : styles.tightSubtitle}>
          {subtitle}
        </TextComponent>
      )}
      {description && (
        <TextComponent mediumGrey style={isLoose && styles.looseDescription}>
          {description}
        </TextComponent>
      )}
    </View>
  );
}

/** Not virtualised, because the drawer adapts to the total height of the rows. */
export function Details({ details }: { details: readonly DetailProps[] }) {
  // The rule belongs to the row below it, so three rows have two rules, and none follows the last
  // row.
  return (
    <ScrollViewWithScrollContext bounces={false}>
      {details.map((detail, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows can be identical, and they never change order
        <Fragment key={index}>
          {index > 0 && <View style={styles.rule} />}
          <Detail {...detail} />
        </Fragment>
      ))}
    </ScrollViewWithScrollContext>
  );
}

/**
 * Side by side, the title gets 5.5 of 10 parts of the width and a text detail 4.5. If 320 remain
 * after the padding and the margin of 12, that is 176 and 144.
 */
const styles = StyleSheet.create({
  item: { paddingHorizontal: 20, paddingVertical: 12, backgroundColor: Colors.WHITE },
  row: { flexDirection: 'row' },
  spread: { justifyContent: 'space-between' },
  // For large font sizes, at which numbers would wrap in the middle.
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  packed: { flexShrink: 1 },
  titleColumn: { flex: 5.5 },
  detailColumn: { flex: 4.5, alignItems: 'flex-end', marginLeft: 12 },
  // A number stays on one line, and the title wraps instead.
  whole: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
  title: { fontSize: 16, fontFamily: Fonts.SEMIBOLD, color: Colors.DARK_GREY },
  detail: { fontSize: 16, fontFamily: Fonts.SEMIBOLD, color: Colors.DARK_GREY, textAlign: 'right' },
  ownLine: { textAlign: 'left' },
  highlighted: { fontFamily: Fonts.BOLD },
  separator: { marginHorizontal: 4 },
  link: { fontSize: 16, fontFamily: Fonts.BOLD },
  rule: { marginHorizontal: 20, borderBottomWidth: 1, borderBottomColor: Colors.LIGHT_GREY },
  looseTop: { marginTop: 4 },
  tightSubtitle: { marginTop: 4 },
  looseSubtitle: { marginTop: 8 },
  looseDescription: { marginTop: 8, marginBottom: 4 },
});
