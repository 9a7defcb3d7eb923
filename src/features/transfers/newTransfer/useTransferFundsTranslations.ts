/*
 * Supplies the translated texts of the transfer flow as one object, so that components read
 * `texts.labelMemo` instead of repeating message ids. Fixed messages come from a table of ids and
 * English texts, and messages with an amount, account or percentage are functions that translate
 * when called. The hook takes the current `t`, looks for an object already built with it, and
 * builds and stores one if there is none. That cache is shared by all callers in the module.
 */
import { type Translate, useL10n } from '@/l10n';

/** The id and the English text of each message in the flow. */
const TEXTS = {
  headerTransferDetails: ['header-transfer-details', 'Transfer details'],
  headerTransferDetailsCaps: ['header-transfer-details-caps', 'TRANSFER DETAILS'],
  headerDeliverySpeed: ['header-delivery-speed', 'Delivery speed'],
  labelDeliverySpeed: ['label-delivery-speed', 'Delivery speed'],
  labelNew: ['label-new', 'New'],
  labelNoFee: ['label-no-fee', 'No fee'],
  labelAccounts: ['label-accounts', 'Accounts'],
  labelFrom: ['transfer-form-label-from', 'From'],
  labelTo: ['transfer-form-label-to', 'To'],
  labelInstantSpeed: ['label-instant-speed', 'Arrives instantly'],
  labelInstant: ['label-instant', 'Instant'],
  labelAchSpeed: ['label-ach-speed', 'Arrives in 1-3 business days'],
  labelAchSpeedShort: ['label-ach-speed-short', '1-3 business days'],
  labelDate: ['transfer-form-label-date', 'Date'],
  labelFee: ['label-fee', 'Fee'],
  labelPaymentId: ['label-payment-id', 'Payment ID'],
  labelTransferRejected: ['label-transfer-rejected', 'Rejected'],
  labelTransferUnderWay: ['label-transfer-under-way', 'In progress'],
  headerTransferAdditionalDetails: ['header-transfer-additional-details', 'Additional details'],
  labelMemo: ['label-memo', 'Memo'],
  labelMemoOptional: ['label-memo-optional', 'Memo (optional)'],
  headerTransferReceipt: ['header-transfer-receipt', 'Transfer receipt'],
  headerTransferRejected: ['header-transfer-rejected', 'Transfer rejected'],
  headerTransferUnderWay: ['header-transfer-under-way', 'Transfer in progress'],
  labelSendMoney: ['label-send-money', 'Send money'],
  labelDepositTo: ['label-deposit-to', 'Deposit to'],
  labelMakeAnotherTransfer: ['label-make-another-transfer', 'Make another transfer'],
  headerReviewYourTransfer: ['header-review-your-transfer', 'Review your transfer'],
  noFeeDisclosure: ['no-fee-disclosure', 'No fee.'],
  headerTransfersDisclosuresAch: ['header-transfers-disclosures-ach', 'ACH'],
  headerTransfersDisclosuresInstant: ['header-transfers-disclosures-instant', 'Instant push'],
  headerTransfersPricingAndFees: ['header-transfers-pricing-and-fees', 'Pricing and fees'],
  labelViewPricingAndFees: ['label-view-pricing-and-fees', 'View pricing and fees'],
  tooltipTransfersMemoIncluded: [
    'tooltip-transfers-memo-included',
    'This information will be included with the transfer',
  ],
  labelContinue: ['label-transfer-continue', 'Continue'],
  labelCancel: ['transfer-label-cancel', 'Cancel'],
  labelFrequency: ['transfer-label-frequency', 'Frequency'],
  instantTransferLabel: ['transfer-instant-transfer', 'Instant transfer'],
  achTransferLabel: ['transfer-ach-transfer', 'Standard ACH transfer'],
  labelAmount: ['transfer-form-label-amount', 'Amount'],
  errorNsfLimits: [
    'transfers-error-nsf-limits',
    'Transfer exceeds your available balance or remaining transfer limits.',
  ],
} as const satisfies Record<string, readonly [id: string, english: string]>;

/**
 * Maps each key of `TEXTS` to a string, so a message added to the table is typed here without
 * further changes, and a misspelled name fails to compile.
 */
type PlainTexts = { [Name in keyof typeof TEXTS]: string };

/**
 * Translates the whole table at once with the given `t`. `Object.entries` and `Object.fromEntries`
 * lose the exact names, which is why the result needs the cast to `PlainTexts`.
 */
function translateTexts(t: Translate) {
  const texts = Object.entries(TEXTS).map(([name, [id, english]]) => [name, t(id, english)]);
  return {
    ...(Object.fromEntries(texts) as PlainTexts),
    // The amount must already be formatted, as it is inserted unchanged: "$1.50" gives "$1.50 fee"
    // in English.
    feeOf: (amount: string) => t('label-fee-amount', `${amount} fee`, { amount }),
    toAccount: (account: string) => t('label-to-account', `To ${account}`, { account }),
    fixedFeeDisclosure: (amount: string) =>
      t('fixed-fee-disclosure', `Fixed fee of ${amount} per instant transfer.`, { amount }),
    // `percent` comes without its sign, because the text adds it, while both fees need their
    // currency symbol. For example, "1.5", "$1" and "$10" give "Fee of 1.5% of transfer amount
    // with a minimum of $1 and maximum of $10."
    percentFeeDisclosure: (percent: string, minFee: string, maxFee: string) =>
      t(
        'percent-fee-disclosure',
        `Fee of ${percent}% of transfer amount with a minimum of ${minFee} and maximum of ${maxFee}.`,
        { percent, minFee, maxFee },
      ),
  };
}

/** Caches the texts for each language, because every component of the flow uses them. */
const translated = new WeakMap<Translate, ReturnType<typeof translateTexts>>();

export function useTransferFundsTranslations() {
  const { t } = useL10n();
  // The cache is keyed by the identity of `t`, so it relies on `t` being a different function
  // after the language changes. The weak keys let the texts of a discarded `t` be garbage
  // collected.
  const texts = translated.get(t) ?? translateTexts(t);
  translated.set(t, texts);
  return texts;
}
