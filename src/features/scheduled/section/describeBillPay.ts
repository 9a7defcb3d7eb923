import type { Translate } from '@/l10n';

/** To whom a bill is paid. The payee may be gone. */
export function describeBillPay(payeeName: string | undefined, t: Translate): string {
  return payeeName === undefined
    ? t('account-detail-label-bill-pay-to-deleted', 'Bill pay to deleted payee')
    : t('account-detail-label-bill-pay-to', `Bill pay to ${payeeName}`, { payeeName });
}
