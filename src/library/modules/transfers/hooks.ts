/*
 * Derives what a transfer screen shows and allows from the values in `TransferForm` and the
 * `transfers` part of the Redux store. The member's choice of an instant transfer counts once the
 * store confirms eligibility, and scheduling, the instant limit and the receipt build on that
 * combined answer. Hooks must run in the same order on each render, so values are gathered before
 * an early return.
 */
import { useSelector } from 'react-redux';
import { createBootstrap } from '../../bootstraps/createBootstrap';
import { useAccount } from '../../entities/accounts/hooks';
import { useFeature } from '../../entities/features/hooks';
import {
  useMaximumAvailableInstantPushAmount,
  useMaximumAvailablePullAmount,
  useMaximumAvailablePushAmount,
} from '../../entities/limits/hooks';
import type { slice } from '../../entities/transfers/slice';
import { toTransferOutcome } from '../../entities/transfers/transferState';
import type { Account } from '../../models/Account';
import { centsToDollars, type Dollars } from '../../utils/money';
import { isScheduled, TransferForm } from './form';
import { calculateInstantFee } from './instantFee';

export interface StateWithTransfers {
  transfers: ReturnType<typeof slice.reducer>;
}

export const bootstrap = createBootstrap('accounts', 'institution');

export function useTransfersPermission(): boolean {
  return useFeature().featureEnabled({ and: ['transfers_redesign', 'transfers'] });
}

export const useSelectedSourceAccount = () => useAccount(TransferForm.useForm().values.fromAccount);
export const useSelectedDestinationAccount = () => useAccount(TransferForm.useForm().values.toAccount);

export function useIsExternalTransfer(): boolean {
  const accounts: (Account | undefined)[] = [useSelectedSourceAccount(), useSelectedDestinationAccount()];
  return accounts.some((account) => account?.isExternal());
}

/** True if the destination supports instant transfers and their fee is known. Undefined while loading. */
export function selectIsInstantEligible({ transfers }: StateWithTransfers): boolean | undefined {
  const { destinationInstantEligible, fees } = transfers;
  // Eligibility that is false or undefined is returned as it is. Otherwise the fees decide:
  // undefined gives undefined, null gives false, and a record gives true.
  return destinationInstantEligible && (fees === undefined ? undefined : fees !== null);
}

export const useIsInstantEligible = () => useSelector(selectIsInstantEligible);

/** True if the member has selected an instant transfer and the destination supports it. */
export function useIsInstantTransfer(): boolean {
  // Undefined counts as no here, so a transfer isn't treated as instant while its eligibility is
  // loading.
  const isEligible = useIsInstantEligible() === true;
  return TransferForm.useForm().values.instant && isEligible;
}

export function useIsScheduledTransfer(): boolean {
  const { values } = TransferForm.useForm();
  // Replaces the form's `instant`, so that a date still counts if instant is ticked but the
  // destination doesn't support it.
  return isScheduled({ ...values, instant: useIsInstantTransfer() });
}

export const useSubmittedTransferState = () =>
  useSelector((state: StateWithTransfers) => state.transfers.transferState);
export const useSubmittedTransferId = () =>
  useSelector((state: StateWithTransfers) => state.transfers.paymentIdentification);
export const useFedNowPayment = () => useSelector((state: StateWithTransfers) => state.transfers.fednowPayment);
/**
 * Null fees become undefined, for which `calculateInstantFee` returns 0.
 */
export const useTransferFees = () => useSelector((state: StateWithTransfers) => state.transfers.fees ?? undefined);

export function useCalculateInstantTransferFee(): Dollars {
  return calculateInstantFee(useTransferFees(), TransferForm.useForm().values.amount);
}

/** True if the amount is within the transfer limits. The server checks the account balance. */
export function useBasicBalanceLimitCheck(): boolean {
  const [source, destination] = [useSelectedSourceAccount(), useSelectedDestinationAccount()];
  const [maximumPush, maximumPull] = [useMaximumAvailablePushAmount(), useMaximumAvailablePullAmount()];
  const amount = centsToDollars(TransferForm.useForm().values.amount);
  // Without both accounts, the limit that applies can't be chosen.
  if (!source || !destination) {
    return false;
  }
  if (source.isInternal() && destination.isInternal()) {
    return true;
  }
  // An external destination is checked against the push limit, even if the source is external too.
  // Otherwise the source is external, and the pull limit applies. An amount equal to the limit
  // passes.
  return amount <= (destination.isExternal() ? maximumPush : maximumPull);
}

/** True if the amount is within the limit, or the transfer isn't instant. */
export function useIsWithinInstantLimit(): boolean {
  const maximum = useMaximumAvailableInstantPushAmount();
  const amount = centsToDollars(TransferForm.useForm().values.amount);
  return !useIsInstantTransfer() || amount <= maximum;
}

/** True once the receipt can be shown. An instant transfer must first be completed or rejected by the bank. */
export function useReceiptReady(): boolean {
  const isInstant = useIsInstantTransfer();
  const [state, paymentIdentification, payment] = [
    useSubmittedTransferState(),
    useSubmittedTransferId(),
    useFedNowPayment(),
  ];
  if (!state) {
    return false;
  }
  // There is a payment to wait for only if the bank gave an id for it. A transfer rejected at
  // once, such as one with the state "declined", has its receipt immediately.
  const isFollowed = isInstant && Boolean(paymentIdentification) && toTransferOutcome(state) !== 'rejected';
  return !isFollowed || toTransferOutcome(payment?.state) !== 'underWay';
}
