const STYLES = {
  currency: { style: 'currency', currency: 'USD', currencyDisplay: 'narrowSymbol' },
  percent: { style: 'percent' },
} as const satisfies Record<string, Intl.NumberFormatOptions>;

// Caches each Intl.NumberFormat, because creating one is far slower than using it.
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

function shiftDecimalPoint(number: number, places: number): number {
  const [digits, exponent = 0] = String(number).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/**
 * Rounds a number by its decimal notation: 0.05125 becomes 0.0513. `Intl.NumberFormat` rounds the binary value, which
 * can be slightly lower.
 */
export function roundDecimal(number: number, fractionDigits: number): number {
  return (
    Math.sign(number) *
    shiftDecimalPoint(Math.round(shiftDecimalPoint(Math.abs(number), fractionDigits)), -fractionDigits)
  );
}

/** Formats dollars, or a fraction as a percentage. Only whole numbers have no decimals: $12, $12.50, 5.50%. */
export function formatNumber(value: number | string, style: keyof typeof STYLES = 'currency'): string {
  if (!STYLES[style]) {
    const styles = JSON.stringify(Object.keys(STYLES));
    throw new Error(`formatNumber: invalid style argument. Must be one of: ${styles}`);
  }
  const number = Number.parseFloat(String(value));
  return Number.isInteger(number)
    ? getFormatter(style, 0).format(number)
    : getFormatter(style, 2).format(roundDecimal(number, style === 'percent' ? 4 : 2));
}
