/*
 * Draws a month navigator above a card with two totals and a row of bars. The chart data comes
 * from the caller and holds the selected month, so nothing here keeps state. The arrow buttons and
 * the bars all report a month through the same callback, and the new selection returns as changed
 * chart data, which updates the title, totals and highlighted bar together.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useL10n } from '@/l10n';
import { type Dollars, formatUtils, modules } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { getChartSize } from './chartSizes';

const { getMonthName } = modules.subscriptions;

/**
 * The hook may return nothing while there is no data. The caller has to handle that case before it
 * renders the chart.
 */
type ChartData = NonNullable<ReturnType<typeof modules.subscriptions.useSubscriptionsChartData>>;

/** Bar chart of a card's recurring payments per month. */
export function SubscriptionsChart({ chartData }: { chartData: ChartData }) {
  const { t } = useL10n();
  const { prevMonth, nextMonth, selectedMonthFullName, year, onMonthChange } = chartData;
  return (
    <View style={styles.column}>
      <View style={styles.navigator}>
        <MonthButton direction="left" month={prevMonth} onPress={onMonthChange} />
        <TextComponent p1 bold primary centered shrink accessibilityRole="header" aria-live="polite">
          {t('card-subscriptions-chart-title-month', `${selectedMonthFullName} ${year}`, {
            month: selectedMonthFullName,
            year,
          })}
        </TextComponent>
        <MonthButton direction="right" month={nextMonth} onPress={onMonthChange} />
      </View>
      <View style={styles.card}>
        <Totals {...chartData} />
        <Bars {...chartData} />
      </View>
    </View>
  );
}

interface MonthButtonProps {
  direction: 'left' | 'right';
  /**
   * Null if there is no month to go to in this direction.
   */
  month: string | null;
  onPress(month: string): void;
}

function MonthButton({ direction, month, onPress }: MonthButtonProps) {
  const { t } = useL10n();
  // The icon is hidden from screen readers, so these labels are what they announce for the button.
  const labels =
    direction === 'left'
      ? {
          accessibilityLabel: t('card-subscriptions-chart-label-previous', 'Previous month'),
          accessibilityHint: t('card-subscriptions-chart-hint-previous', 'Go back to previous month'),
        }
      : {
          accessibilityLabel: t('card-subscriptions-chart-label-next', 'Next month'),
          accessibilityHint: t('card-subscriptions-chart-hint-next', 'Go to next month'),
        };
  // An empty view of the same size keeps the month's name in position.
  if (!month) {
    return <View style={styles.monthButton} />;
  }
  return (
    <VTouchableOpacity {...labels} hitSlop={HIT_SLOP} onPress={() => onPress(month)} style={styles.monthButton}>
      <Icon aria-hidden icon={`chevron-${direction}`} size={22} color={Colors.DARK_GREY} />
    </VTouchableOpacity>
  );
}

/**
 * The yearly total stays on the left and the monthly total on the right until the text is large.
 * The row may also wrap if both don't fit.
 */
function Totals({ prev12MonthsTotal, monthTotal, selectedMonthFullName, isSelectedThisMonth }: ChartData) {
  const { t } = useL10n();
  const isLarge = useIsLargeText();
  const write = (amount: Dollars) => formatUtils.currency(amount, { hasDecimal: true });
  return (
    <View style={styles.totals}>
      <View style={styles.yearTotal}>
        <TextComponent bold black style={styles.total}>
          {write(prev12MonthsTotal)}
        </TextComponent>
        <TextComponent p3 mediumGrey>
          {t('card-subscriptions-chart-label-year', 'over the last 12 months')}
        </TextComponent>
      </View>
      <View style={[styles.monthTotal, isLarge && styles.below]}>
        <TextComponent bold black style={styles.total}>
          {write(monthTotal)}
        </TextComponent>
        <TextComponent p3 mediumGrey>
          <TextComponent p3 bold mediumGrey>
            {selectedMonthFullName}
          </TextComponent>
          {isSelectedThisMonth && ` ${t('card-subscriptions-chart-label-this-month', '(This month)')}`}
        </TextComponent>
      </View>
    </View>
  );
}

/** Hidden from screen readers, which use the buttons for the previous and next month instead. */
function Bars({ data, selectedMonth, onMonthChange }: ChartData) {
  // The window's width decides the height, bar width and label size, and the hook renders the bars
  // again when the device is rotated.
  const { height, barWidth, labelSize, hasMonthNames } = getChartSize(useWindowDimensions().width);
  const fontSize = useLimitedSize(labelSize, 1);
  // The tallest bar sets the scale, so heights compare the months with each other and don't stand
  // for fixed amounts.
  const highest = Math.max(...data.map(({ total }) => total));
  return (
    <View aria-hidden style={[styles.bars, { height }]}>
      {data.map(({ month, total }) => {
        const color = month === selectedMonth ? Colors.PRIMARY : Colors.LIGHT_GREY;
        // With a highest total of 120, a month with 30 gets a share of 0.25 and a bar of 25%
        // height. If the highest total is 0, the check avoids dividing 0 by 0, which would give
        // NaN as a height.
        const share = highest > 0 ? total / highest : 0;
        // The whole column reacts, including the space above a short bar, so months without
        // payments can be selected too. The selection changes when the finger goes down, not when
        // it lifts.
        return (
          <Pressable
            key={month}
            accessible={false}
            tabIndex={-1}
            onPressIn={() => onMonthChange(month)}
            testID={`month-${month}`}
            style={styles.month}
          >
            <View style={styles.barSpace}>
              <View style={[styles.bar, { height: `${share * 100}%`, maxWidth: barWidth, backgroundColor: color }]} />
            </View>
            <TextComponent
              mediumGrey={month !== selectedMonth}
              primary={month === selectedMonth}
              style={{ fontSize, lineHeight: fontSize * 1.5 }}
            >
              {getMonthLabel(month, hasMonthNames)}
            </TextComponent>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Shortens March to "M" on narrow windows and to "Mar" on wide ones. September is the exception
 * with four letters, "Sept".
 */
function getMonthLabel(month: string, isNamed: boolean): string {
  const name = getMonthName(month);
  if (!isNamed) {
    return name.slice(0, 1).toUpperCase();
  }
  return name === 'September' ? 'Sept' : name.slice(0, 3);
}

/**
 * Extends the button of 24 by 10 on each side, to a touch area of 44 by 44.
 */
const HIT_SLOP = { top: 10, bottom: 10, left: 10, right: 10 };

/**
 * The bar's percentage height refers to the bar space, which fills what the label leaves of the
 * chart's height. Its content is aligned to the end, so bars grow upwards from a common baseline.
 * A bar is as wide as its column allows, up to the maximum width set in the render.
 */
const styles = StyleSheet.create({
  column: { gap: 16 },
  navigator: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 10 },
  monthButton: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  card: {
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  totals: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
  total: { fontSize: 18, lineHeight: 24 },
  yearTotal: { flexShrink: 1 },
  monthTotal: { flexShrink: 1, alignItems: 'flex-end' },
  // With a large font size, the monthly total is below the yearly total, so both are aligned left.
  below: { alignItems: 'flex-start' },
  bars: { flexDirection: 'row' },
  month: { flex: 1, alignItems: 'center', gap: 4 },
  barSpace: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: 2 },
  bar: { width: '100%', borderRadius: 3 },
});
