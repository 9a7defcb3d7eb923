/*
 * Connects components to the payment limits in the store. One hook requests limits by type and
 * stores each usable reply, and the others calculate maximum amounts from whatever is stored at
 * the time.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import { useReferenceTo } from '../../memo/useReferenceTo';
import { isOutcomeUnknown } from '../../requests/ResponseError';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useManyRequestsWithFeedback } from '../../requests/useManyRequestsWithFeedback';
import { API } from './api';
import {
  getMaximumIncomingAmount,
  getMaximumInstantOutgoingAmount,
  getMaximumOutgoingAmount,
  selectAllLimits,
} from './selectors';
import { actions } from './slice';

type LimitsReply = Parameters<typeof actions.receive>[0];

const ALL_TYPES: readonly string[] = ['all'];

/**
 * Fetches the limits of several types, or all limits in one request. If a request fails, the stored limits are kept.
 */
export function useFetchMultipleLimitsRequest(types: readonly string[] = []) {
  const dispatch = useAppDispatch();
  const asked = useReferenceTo(types.length > 0 ? types : ALL_TYPES);
  // An empty list still leads to one request, the one for 'all', hence the minimum of 1.
  const { sendAll: sendRequests, requests, loading } = useManyRequestsWithFeedback(types.length || 1);
  const sendAll = useCallback(() => {
    // Replies are matched to types by index, so the list is captured here in case `types` changes
    // before they arrive.
    const sent = asked.current;
    sendRequests({
      actions: sent.map(API.fetch),
      onData: (replies) => {
        for (const [index, type] of sent.entries()) {
          const reply = replies[index] as LimitsReply | null;
          // A type without a reply must not be settled: that would store `{}`, which means "no
          // limits" instead of "unknown".
          if (reply) {
            dispatch(actions.receive(reply));
            dispatch(actions.settle(type));
          }
        }
      },
    });
  }, [dispatch, sendRequests, asked]);
  // A 4xx response isn't a failure: a bank may reject the request for a type without limits.
  const hasFailed = !loading && requests.some(({ status, error }) => status === 'error' && isOutcomeUnknown(error));
  return useObjectMemo({ sendAll, loading, hasFailed });
}

/**
 * Returns the limits of all types, so the hooks below are recalculated when any of them changes.
 */
export const useLimits = () => useSelector(selectAllLimits);
export const useMaximumAvailablePushAmount = () => getMaximumOutgoingAmount(useLimits());
export const useMaximumAvailableInstantPushAmount = () => getMaximumInstantOutgoingAmount(useLimits());
export const useMaximumAvailablePullAmount = () => getMaximumIncomingAmount(useLimits());
