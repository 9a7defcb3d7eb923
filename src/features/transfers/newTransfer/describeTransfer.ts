import { type Account, FREQUENCIES, formatUtils, getFirstOccurrence, modules } from '@/library';
import type { useTransferFundsTranslations } from './useTransferFundsTranslations';

/** Returns the account's name and masked number, such as "Everyday Checking - 3817". Only the name is truncated. */
export function describeAccount(account: Account | undefined, maxNameLength = Number.POSITIVE_INFINITY): string {
  const parts = account && [formatUtils.truncate(account.getName(), maxNameLength), account.getMaskedNumber()];
  return parts?.filter(Boolean).join(' - ') ?? '';
}

/** Returns the labels for the transfer method and its delivery time. Internal transfers are always instant. */
export function useDeliverySpeedLabel(texts: ReturnType<typeof useTransferFundsTranslations>) {
  const isInstant = modules.transfers.useIsInstantTransfer();
  const isStandard = modules.transfers.useIsExternalTransfer() && !isInstant;
  return {
    kind: isStandard ? texts.achTransferLabel : texts.instantTransferLabel,
    speed: isStandard ? texts.labelAchSpeedShort : texts.labelInstant,
  };
}

/** Returns the English name of the frequency, and the date of the first transfer. */
export function getFrequencyAndFirstDay({ frequency, date }: { frequency?: string; date?: string }) {
  const name = Object.entries(FREQUENCIES).find(([key]) => key === frequency)?.[1];
  return { name, firstDay: date && getFirstOccurrence(name, modules.transfers.replacePastDate(date)) };
}
