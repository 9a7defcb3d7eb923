import { type Account, FREQUENCIES, formatUtils, getFirstDay, modules } from '@/library';
import type { useTransferFundsTranslations } from './useTransferFundsTranslations';

/** "Everyday Checking - 3817". A long name is cut, its number never. */
export function describeAccount(account: Account | undefined, maxNameLength = Number.POSITIVE_INFINITY): string {
  const parts = account && [formatUtils.truncate(account.getName(), maxNameLength), account.getMaskedNumber()];
  return parts?.filter(Boolean).join(' - ') ?? '';
}

/** How the money travels, and how long that takes. Between accounts of the institution it always arrives at once. */
export function useDeliverySpeed(texts: ReturnType<typeof useTransferFundsTranslations>) {
  const isInstant = modules.transfers.useIsInstantTransfer();
  const isStandard = modules.transfers.useIsExternalTransfer() && !isInstant;
  return {
    kind: isStandard ? texts.achTransferLabel : texts.instantTransferLabel,
    speed: isStandard ? texts.labelAchSpeedShort : texts.labelInstant,
  };
}

/** How often the transfer is made, in English, and when first. */
export function getFrequencyAndFirstDay({ frequency, date }: { frequency?: string; date?: string }) {
  const name = Object.entries(FREQUENCIES).find(([key]) => key === frequency)?.[1];
  return { name, firstDay: date && getFirstDay(name, modules.transfers.getEarliestTransferDay(date)) };
}
