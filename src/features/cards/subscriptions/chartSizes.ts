interface ChartSize {
  /** The narrowest window that it is for. */
  minWidth: number;
  height: number;
  barWidth: number;
  labelSize: number;
  /** Whether there is room for "Sept" below a bar, in place of "S". */
  hasMonthNames: boolean;
}

/** From the largest down. */
const CHART_SIZES: readonly ChartSize[] = [
  { minWidth: 768, height: 200, barWidth: 70, labelSize: 18, hasMonthNames: true },
  { minWidth: 480, height: 180, barWidth: 28, labelSize: 18, hasMonthNames: false },
];

const SMALLEST: ChartSize = { minWidth: 0, height: 150, barWidth: 20, labelSize: 12, hasMonthNames: false };

export function getChartSize(windowWidth: number): ChartSize {
  return CHART_SIZES.find(({ minWidth }) => windowWidth >= minWidth) ?? SMALLEST;
}
