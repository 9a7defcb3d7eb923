/*
 * Polls for pending requests and announces those that the member could decide on, without putting
 * them in the store. The reply is turned into a Redux action that waits in the toast's link.
 * Tapping the link dispatches it, which adds the requests to the store, and a listener recognizes
 * that same action and reports the ids.
 */
import { addListener, type UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY } from '@/constants';
import { useCallAndKeepUpToDate } from '@/hooks/useCallAndKeepUpToDate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { entities, useIsBusinessUser, useReferenceTo, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useSelectDecidableApprovals } from './useSelectDecidableApprovals';

const { API, actions, reducers } = entities.dualApprovals;

/**
 * Shows a toast when a colleague has submitted a payment for approval. The list only changes when the member taps
 * "Show", so that no row moves under their finger. `onShow` then receives the ids of the new requests.
 */
export function useNewApprovalToast(onShow: (ids: readonly string[]) => void): void {
  const { t } = useL10n();
  const { getState } = useStore<RootState>();
  const { throwToast } = useToasts();
  const selectApprovalsToGive = useSelectDecidableApprovals();
  // Ids from the latest reply that the member could decide on. They keep the next poll from
  // announcing the same requests again.
  const told = useRef<string[]>([]);
  const latestOnShow = useReferenceTo(onShow);
  const dispatch = useStoreDispatch();
  // The action of the latest toast with its ids. Both are replaced together, so the ids always
  // belong to the action that the listener waits for.
  const notice = useRef<{ action: UnknownAction; ids: readonly string[] }>(undefined);
  // Dispatching `addListener` returns a function that unsubscribes, and the effect returns it as
  // its cleanup. Listeners run after the reducers, so the new requests are in the store before
  // `onShow` is called.
  useEffect(
    () =>
      dispatch(
        addListener({
          // Compares by identity, because other actions of the same type must not count as a tap
          // on "Show".
          predicate: (action) => action === notice.current?.action,
          effect: () => latestOnShow.current(notice.current?.ids ?? []),
        }),
      ),
    [dispatch, latestOnShow],
  );
  const { send } = useStoredRequest({ action: API.fetchPendingDualApprovals });
  const look = () =>
    send({
      onData(reply: Parameters<typeof actions.receive>[0]) {
        const state = getState();
        const { byId } = state.dualApprovals;
        const approval_requests = actions.receive(reply).payload.filter(({ uuid }) => !(uuid in byId));
        // With `arePending`, the reducer doesn't overwrite decisions that were made before the member tapped "Show".
        const news = { ...actions.receive({ approval_requests }), meta: { arePending: true, areAll: false } };
        // Runs the reducer on its initial state to get a slice with nothing but the new requests.
        // The selector below then judges them in a copy of the state, and the real store stays as
        // it is.
        const dualApprovals = reducers.dualApprovals(undefined, news);
        const ids = selectApprovalsToGive({ ...state, dualApprovals }).map(({ id }) => id);
        // One unknown id is enough. After A was announced, a reply with A alone stays silent,
        // while A and B raise a toast whose link adds both.
        if (ids.some((id) => !told.current.includes(id))) {
          notice.current = { action: news, ids };
          throwToast({
            kind: 'info',
            uniqueId: 'new-approvals',
            message: t('dual-approvals-toast-new', 'A colleague has asked for another approval.'),
            link: { label: t('dual-approvals-button-show', 'Show'), action: news },
          });
        }
        // Replaced rather than extended, so an id that is missing from one reply can be announced
        // again later.
        told.current = ids;
      },
    });
  useCallAndKeepUpToDate({
    callback: look,
    interrupt: !useIsBusinessUser(),
    config: { interval: BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY },
  });
}
