/*
 * Draws a payment as a read-only card: title and subtitle on top, a tinted panel with the headline
 * amount and the labelled rows, and a description below. The data only flows down, from ReviewCard
 * through Section to Row, and no payment state is kept here. Labels double as React keys, so they
 * have to be distinct within a section, as do the titles of sections.
 */
import { StyleSheet, View } from 'react-native';
import { formatUtils } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { useAmountSize } from '@/ui/money/useAmountSize';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { Tooltip } from '@/ui/tooltip';
import type { ReviewCardContent, ReviewRow, ReviewSection } from './TransferReviewParams';

/**
 * In milliseconds, so a tooltip closes by itself after five seconds.
 */
const TOOLTIP_MS = 5000;

/** Summary of a payment before or after it is sent. */
export function ReviewCard({
  title,
  subtitle,
  description,
  amount,
  sections,
  titleRightContent,
  headerContent,
  testID = 'review-card',
}: ReviewCardContent & { testID?: string }) {
  // The amount is compared with undefined because zero is a valid amount and has to be shown. A
  // title bar with only right-hand content gets an empty title.
  return (
    <View {...testProperties(testID)} style={styles.container}>
      {(title || titleRightContent) && (
        <ScreenTitle title={title ?? ''} style={styles.head}>
          {titleRightContent}
        </ScreenTitle>
      )}
      {subtitle ? (
        <TextComponent p1 dark style={styles.subtitle}>
          {subtitle}
        </TextComponent>
      ) : null}
      <View style={styles.card}>
        <View style={styles.panel}>
          {headerContent}
          {amount !== undefined && <Amount text={formatUtils.currency(amount)} />}
          {sections.map((section, index) => (
            <Section key={section.title ?? index} section={section} isFirst={index === 0} />
          ))}
        </View>
      </View>
      {description ? (
        <TextComponent p2 mediumGrey style={styles.description}>
          {description}
        </TextComponent>
      ) : null}
    </View>
  );
}
ReviewCard.displayName = 'Card';

/**
 * A component of its own because useAmountSize is a hook: ReviewCard shows the amount
 * conditionally, and a hook must not be called conditionally. The size depends on the formatted
 * text, not on the number.
 */
function Amount({ text }: { text: string }) {
  return (
    <ToastFreeArea ifPossible>
      <TextComponent testID="headline-value" style={[styles.amount, useAmountSize(text)]}>
        {text}
      </TextComponent>
    </ToastFreeArea>
  );
}

/**
 * Draws the separator above every section but the first, so three sections have two lines between
 * them.
 */
function Section({ section: { title, rows }, isFirst }: { section: ReviewSection; isFirst: boolean }) {
  return (
    <View>
      {!isFirst && <ItemSeparator style={styles.rule} />}
      <View style={styles.rows}>
        {title && (
          <TextComponent p1 bold black accessibilityRole="header">
            {title}
          </TextComponent>
        )}
        {rows.map((row) => (row[1] ? <Row key={row[0]} row={row} /> : null))}
      </View>
    </View>
  );
}

/**
 * The value may shrink, so a long one wraps beside its label. When stacked, the later style wins:
 * the direction becomes a column, the gap falls from 20 to 2, and the value is no longer
 * right-aligned.
 */
function Row({ row: [label, value, tooltip] }: { row: ReviewRow }) {
  // With a large font size, the label and the value don't fit next to each other.
  const isStacked = useIsLargeText();
  return (
    <View style={[styles.row, isStacked && styles.stacked]}>
      <View style={styles.label}>
        <TextComponent p1 dark>
          {label}
        </TextComponent>
        {tooltip && <Tooltip text={tooltip} autocloseMs={TOOLTIP_MS} />}
      </View>
      <TextComponent p1 semiBold black right={!isStacked} style={styles.value}>
        {value}
      </TextComponent>
    </View>
  );
}

/**
 * The card carries the shadow and the panel the tint. Both need the same radius, or the panel's
 * square corners would stick out of the card's round ones.
 */
const styles = StyleSheet.create({
  container: { paddingHorizontal: 20 },
  head: { marginBottom: 0 },
  subtitle: { marginTop: 8 },
  card: {
    marginTop: 20,
    borderRadius: 12,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 2px 12px rgba(51, 51, 51, 0.12)',
  },
  panel: { padding: 20, borderRadius: 12, backgroundColor: Colors.PRIMARY_10 },
  amount: {
    marginBottom: 20,
    fontFamily: Fonts.MATIERE.BOLD,
    color: Colors.NEVER_RED,
  },
  rule: { marginVertical: 20, borderBottomColor: Colors.MEDIUM_GREY },
  rows: { gap: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 20 },
  stacked: { flexDirection: 'column', gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center' },
  value: { flexShrink: 1 },
  description: { marginTop: 20 },
});
