export {
  DepositInsurer,
  LanguagePreferenceType,
  SpecialtyOwnershipStakeholderRole,
  SpecialtyOwnershipStructureType,
  TaxIdType,
  TrustType,
} from './accountOpening';
export { utils } from './applicationUtils';
export { RESERVED_BANKING_WORD_LIST } from './bankingWords';
export { countBackBusinessDays } from './businessDays';
export { type DateValue, setDateL10n } from './dates';
export { formatUtils } from './formatUtils';
export { masks } from './masks';
export { miscUtils } from './miscUtils';
export {
  type Cents,
  cents,
  centsToDollars,
  currencyToCents,
  type Dollars,
  dollars,
  dollarsToCents,
  sanitizeTextCurrency,
  zeroCents,
  zeroDollars,
} from './money';
export { formatPhoneNumber, isForeignPhoneNumber, phoneFormatter } from './phoneNumbers';
export { toPlainText, withPlainApostrophes } from './plainText';
export { formatAddress, formatZipCode, PO_BOX_REGEX } from './postalAddresses';
export { getInForm } from './records';
export {
  FREQUENCIES,
  generateFrequencyString,
  generateRecurrenceRuleString,
  getFirstOccurrence,
  getFrequencyLabel,
  getTotalCountFromRecurrenceString,
  TransferFrequency,
} from './recurrence';
export { abaRoutingNumberIsValid } from './routingNumbers';
export { TemplateSetting } from './TemplateSetting';
