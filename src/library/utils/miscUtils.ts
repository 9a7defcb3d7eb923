/*
 * Gathers helper functions from nine sibling modules into one object and adds no logic of its own.
 */
import { getAge, isApplicantOverIraCatchupEligibilityAge } from './ages';
import { formatBankingWords } from './bankingWords';
import { formatCardNumber, isPossiblyADinersClubCardNumber, isPossiblyAnAmexCardNumber } from './cardNumbers';
import { dollarsToPennies, parseValueAsFloat } from './moneyText';
import { phoneFormatter, phoneUnformatter } from './phoneNumbers';
import { validateStreetAddress, validateStreetAddressTwo } from './postalAddresses';
import { arrayContainsDuplicates, deepCopy, shardArrayByChunkSize, sumObjArrayField } from './records';
import { appendQuerystringParam, getSignedUrl, preventBrowserBack } from './webAddresses';
import { escapeRegExp, vdsIconPrepend } from './wording';

/**
 * Shorthand properties make each key the name of its import, so renaming an import also renames
 * what callers of this object use. The object isn't frozen: replacing a property affects everyone
 * who reads it from here, but not code that imports the function directly.
 */
export const miscUtils = {
  phoneFormatter,
  phoneUnformatter,
  dollarsToPennies,
  parseValueAsFloat,
  formatBankingWords,
  validateStreetAddress,
  validateStreetAddressTwo,
  getAge,
  isApplicantOverIraCatchupEligibilityAge,
  isPossiblyAnAmexCardNumber,
  isPossiblyADinersClubCardNumber,
  formatCardNumber,
  vdsIconPrepend,
  getSignedUrl,
  appendQuerystringParam,
  sumObjArrayField,
  shardArrayByChunkSize,
  arrayContainsDuplicates,
  deepCopy,
  preventBrowserBack,
  escapeRegExp,
};
