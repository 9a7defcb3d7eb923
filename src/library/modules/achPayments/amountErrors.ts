/*
 * Decides whether an ACH amount can be paid, by comparing it first with the lower of two remaining
 * limits and then with the balance of the source account. The first failed check determines the
 * message, so an amount above both shows the limit. All comparisons are in dollars, although the
 * form holds cents.
 */
import type { LimitTypeRecord } from '../../entities/limits/slice';
import type { Account } from '../../models/Account';
import type { LibraryTranslations } from '../../provider/useLibrary';
import { centsToDollars } from '../../utils/money';
import { currency } from '../../utils/moneyText';
import type { ACHPaymentFormValues } from './form';

interface PaymentContext {
  translations: LibraryTranslations;
  limits: Record<string, LimitTypeRecord | undefined>;
  accounts: readonly Account[];
  values: Pick<ACHPaymentFormValues, 'amount' | 'fromAccount'>;
  isOneTimePaymentForToday: boolean;
  /** True if the account must already cover a scheduled payment when the member schedules it. */
  achUseAvailableBalanceForScheduledPush?: boolean;
  isBusinessUser: boolean;
}

/**
 * Returns an error message or an empty string. Limits apply only to one-time payments for today. Without a known limit,
 * the balance isn't checked.
 */
export function getValidateACHPushTransferErrorMessage({
  translations,
  limits,
  accounts,
  values,
  isOneTimePaymentForToday,
  achUseAvailableBalanceForScheduledPush = false,
  isBusinessUser,
}: PaymentContext): string {
  // A missing limit counts as infinite, so `Math.min` ignores it: 1200.5 and 1250 give 1200.5,
  // while 200 and no own limit give 200.
  const sharedLimit = limits.unverified_ach_push?.amount_available ?? Number.POSITIVE_INFINITY;
  const ownLimit = limits.organization_user_unverified_ach_push?.amount_available ?? Number.POSITIVE_INFINITY;
  const limit = Math.min(sharedLimit, ownLimit);
  const amount = centsToDollars(values.amount);
  if (limit === Number.POSITIVE_INFINITY) {
    return '';
  }
  if (isOneTimePaymentForToday && amount > limit) {
    const left = currency(limit, { hasDecimal: true });
    // If both limits are equal, a business user sees the company's message.
    return isBusinessUser && limit === sharedLimit
      ? translations.getString(
          'ach-payment-error-company-limit',
          { left },
          `This amount exceeds your company's remaining ACH payment limit of ${left}.`,
        )
      : translations.getString(
          'ach-payment-error-limit',
          { left },
          `This amount exceeds your remaining ACH payment limit of ${left}.`,
        );
  }
  // If no account has the selected id, `source` is undefined and no balance error is returned.
  const source = accounts.find(({ id }) => id === values.fromAccount);
  const isBalanceNeeded = isOneTimePaymentForToday || achUseAvailableBalanceForScheduledPush;
  return isBalanceNeeded && source && amount > source.transferableBalanceAsFloat()
    ? translations.getString(
        'ach-payment-error-balance',
        null,
        "Transfer amount cannot exceed source account's available balance.",
      )
    : '';
}
