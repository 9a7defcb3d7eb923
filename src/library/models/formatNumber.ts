const STYLES = {
  currency: { style: 'currency', currency: 'USD', currencyDisplay: 'narrowSymbol' },
  percent: { style: 'percent' },
} as const satisfies Record<string, Intl.NumberFormatOptions>;

// Making a formatter takes a phone far longer than using it.
const formatters = new Map<string, Intl.NumberFormat>();

function getFormatter(style: keyof typeof STYLES, fractionDigits: number): Intl.NumberFormat {
  const key = `${style} ${fractionDigits}`;
  const known = formatters.get(key);
  if (known) {
    return known;
  }
  const digits = { minimumFractionDigits: fractionDigits, maximumFractionDigits: fractionDigits };
  const formatter = new Intl.NumberFormat('en-US', { ...STYLES[style], ...digits });
  formatters.set(key, formatter);
  return formatter;
}

/** Writes dollars, or a fraction as a percentage. Whole numbers get no decimals, others two: $12, $12.50, 5.50%. */
export function formatNumber(value: number | string, style: keyof typeof STYLES = 'currency'): string {
  if (!STYLES[style]) {
    const styles = JSON.stringify(Object.keys(STYLES));
    throw new Error(`formatNumber: invalid style argument. Must be one of: ${styles}`);
  }
  const number = Number.parseFloat(String(value));
  return getFormatter(style, Number.isInteger(number) ? 0 : 2).format(number);
}
