/*
 * Fetches what instant transfers need: whether the destination can receive them, their fees, and
 * the state of a submitted payment. Eligibility and fees are requested only for an external
 * destination with the feature enabled. Responses go to the `transfers` slice, from which the
 * hooks for eligibility, fees and the receipt read them. Store state is read when a function is
 * called and again where a late response could belong to something else.
 */
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { selectOneAccount } from '../../entities/accounts/selectors';
import { useFeature } from '../../entities/features/hooks';
import {
  actions,
  type FedNowPaymentRecord,
  type InstantEligibilityReply,
  type InstantFeeRecord,
} from '../../entities/transfers/slice';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { combineRunProps, type SendOptions } from '../../requests/sendOptions';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { API } from './api';
import { TransferForm } from './form';
import type { StateWithTransfers } from './hooks';

/**
 * `action` is left out, so a caller can add options but not choose another request.
 */
export type RunProps<Data> = Partial<Omit<SendOptions<Data>, 'action'>>;

type StateWithAccounts = Parameters<typeof selectOneAccount>[0];

/** Returns a function that finds the destination account, if it is external and instant transfers are enabled. */
function useFindExternalDestination() {
  const form = TransferForm.useForm();
  const store = useStore<StateWithAccounts>();
  const isOffered = useFeature().featureEnabled('fednow_send');
  return useCallback(() => {
    const destination = selectOneAccount(store.getState(), form.values.toAccount);
    return isOffered && destination?.isExternal() ? destination : undefined;
  }, [form, store, isOffered]);
}

/** Ignores the response if the member has selected another account since. */
export function useCheckDestinationInstantEligibility() {
  const { dispatch } = useStore();
  const { send, loading } = useRequestWithFeedback({ whileBusy: 'keepNewest' });
  const findDestination = useFindExternalDestination();
  const checkDestinationInstantEligibility = useCallback(
    (runProps: RunProps<InstantEligibilityReply> = {}) => {
      const destination = findDestination();
      if (!destination) {
        // An internal or missing destination, or a disabled feature, is a definite no that needs
        // no request.
        dispatch(actions.resetEligible(false));
        return;
      }
      // Looks the destination up again when the response arrives. A late answer for account A must
      // not be stored as the answer for account B.
      const isCurrent = () => findDestination()?.id === destination.id;
      // Clears the previous account's answer while the new one is on its way.
      dispatch(actions.resetEligible());
      const own: SendOptions<InstantEligibilityReply> = {
        action: API.checkInstantEligible({ routing_number: destination.routing ?? '' }),
        onData: (reply) => isCurrent() && dispatch(actions.eligible(reply)),
        onError: () => isCurrent() && dispatch(actions.resetEligible(false)),
      };
      send(combineRunProps(own, runProps));
    },
    [dispatch, findDestination, send],
  );
  return useObjectMemo({ checkDestinationInstantEligibility, loading });
}

export function useGetInstantTransferFees() {
  const { dispatch } = useStore();
  const { send, loading } = useRequestWithFeedback();
  const findDestination = useFindExternalDestination();
  const getInstantTransferFees = useCallback(
    (runProps: RunProps<InstantFeeRecord> = {}) => {
      if (findDestination()) {
        dispatch(actions.awaitFees());
        const own: SendOptions<InstantFeeRecord> = {
          action: API.getInstantTransferFees(),
          // Needs no check of the destination, because the request isn't about a particular
          // account.
          onData: (fees) => dispatch(actions.setFees(fees)),
          onError: () => dispatch(actions.failFees()),
        };
        send(combineRunProps(own, runProps));
      }
    },
    [dispatch, findDestination, send],
  );
  return useObjectMemo({ getInstantTransferFees, loading });
}

export function useGetDownstreamInstantPayment() {
  const store = useStore<StateWithTransfers>();
  const { send, loading } = useRequestWithFeedback();
  const getInstantPayment = useCallback(
    (runProps: RunProps<FedNowPaymentRecord> = {}) => {
      const getId = () => store.getState().transfers.paymentIdentification;
      const paymentIdentification = getId();
      // Without an id, no instant payment is known, and nothing is requested.
      if (paymentIdentification) {
        // Drops the response if the stored id has changed since, or an earlier payment could
        // complete the wrong receipt.
        const onData = (payment: FedNowPaymentRecord) =>
          getId() === paymentIdentification && store.dispatch(actions.setFedNowPayment(payment));
        send(combineRunProps({ action: API.getFedNowPayment({ paymentIdentification }), onData }, runProps));
      }
    },
    [store, send],
  );
  return useObjectMemo({ getInstantPayment, loading });
}
