/*
 * Turns a fee record into one sentence, choosing between a fixed fee, a percentage with its
 * bounds, and no fee.
 */
import { type Dollars, type entities, formatUtils } from '@/library';
import type { useTransferFundsTranslations } from '../useTransferFundsTranslations';

type Texts = Pick<
  ReturnType<typeof useTransferFundsTranslations>,
  'noFeeDisclosure' | 'fixedFeeDisclosure' | 'percentFeeDisclosure'
>;

const formatFee = (fee: Dollars) => formatUtils.currency(fee, { hasDecimal: true });

/** Returns a sentence with the fee for instant transfers. An incomplete fee record means that they are free. */
export function describeInstantFee(fees: entities.transfers.InstantFeeRecord | undefined, texts: Texts): string {
  const { kind, percent, min, max } = fees ?? {};
  // A fixed fee is read from `max`. An amount of 0 is falsy and falls through to the sentence for
  // no fee.
  if (kind === 'fixed' && max) {
    return texts.fixedFeeDisclosure(formatFee(max));
  }
  if (kind === 'percent' && typeof percent === 'number' && typeof min === 'number' && typeof max === 'number') {
    // `percent` is a fraction, so 0.015 becomes "1.50". The type checks let a minimum of 0
    // through, which a check for truthiness would not.
    return texts.percentFeeDisclosure((percent * 100).toFixed(2), formatFee(min), formatFee(max));
  }
  return texts.noFeeDisclosure;
}
