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

function shiftDecimalPoint(number: number, places: number): number {
  const [digits, exponent = 0] = String(number).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/** Rounds what is written, 0.05125 for instance. The binary number lies just below, by which the phones' formatter goes. */
export function roundDecimal(number: number, fractionDigits: number): number {
  return (
    Math.sign(number) *
    shiftDecimalPoint(Math.round(shiftDecimalPoint(Math.abs(number), fractionDigits)), -fractionDigits)
  );
}

/** Writes dollars, or a fraction as a percentage. Whole numbers get no decimals, others two: $12, $12.50, 5.50%. */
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
