/*
 * Pairs requests with the store actions that take their replies, and provides a hook that turns
 * such a pair into a function that sends the request. The pairs are module constants, so their
 * functions keep their identity between renders. No state is held here: replies go straight to the
 * store.
 */
import { formatISO } from 'date-fns/formatISO';
import { subMonths } from 'date-fns/subMonths';
import { useCallback } from 'react';
import {
  type Action,
  dualApprovalsActions,
  fedwireTemplatesActions,
  paramsToQuery,
  recipientsActions,
  useRequestWithFeedback,
  wiresActions,
} from '@/library';
import { actions as cardActions } from '@/store/slices/cardControls';
import { actions as messagingActions } from '@/store/slices/messaging';
import { useStoreDispatch } from '@/store/useStoreDispatch';

type StoreAction = Parameters<ReturnType<typeof useStoreDispatch>>[0];

interface Fetch<Reply> {
  /**
   * A function and not a value, so that the request is built anew for each send.
   */
  getAction(): Action;
  /** The slice that takes the reply also checks it. */
  receive(reply: Reply): StoreAction;
}

/** Gives a function that asks for something and stores what comes. A failure changes nothing and is told nobody. */
export function useBackgroundFetch<Reply>({ getAction, receive }: Fetch<Reply>) {
  const dispatch = useStoreDispatch();
  const { send } = useRequestWithFeedback();
  // Stays the same function only while all four dependencies do. A pair written inline in a
  // component would give a new function on each render.
  return useCallback(() => {
    send({
      action: getAction(),
      onData: (reply: Reply) => {
        dispatch(receive(reply));
      },
    });
  }, [dispatch, send, getAction, receive]);
}

export const SETTLED_DUAL_APPROVALS = {
  getAction: () => ({ url: 'responded_approval_requests' }),
  receive: dualApprovalsActions.receive,
};

/**
 * Uses the same receiving action as the settled approvals, so both replies end up in one slice.
 */
export const UNSETTLED_DUAL_APPROVALS = {
  getAction: () => ({ url: 'approval_requests/' }),
  receive: dualApprovalsActions.receive,
};

const MONTHS_OF_THREADS = 3;

export const THREADS = {
  getAction: () => {
    // Computed at each send, so the period moves along while the application stays open. If a
    // month is too short, subMonths takes its last day: from 31 May it goes back to the end of
    // February.
    const start_date = formatISO(subMonths(new Date(), MONTHS_OF_THREADS));
    return { url: `threads/?${paramsToQuery({ order_by: 'updated_at', offset: 0, limit: 20, start_date })}` };
  },
  receive: messagingActions.upsertManyThreads,
};

export const SUPPORT_TEAMS = {
  getAction: () => ({ url: 'teams/' }),
  receive: messagingActions.setSupportTeams,
};

export const CARDS = {
  getAction: () => ({ url: 'cards/', options: { customHeaders: { 'API-Version': '0017' } } }),
  // The list is wrapped in `results` here, while the action takes the bare list.
  receive: ({ results }: { results: Parameters<typeof cardActions.receive>[0] }) => cardActions.receive(results),
};

export const WIRE_TEMPLATES = {
  getAction: () => ({ url: 'fedwire_templates/' }),
  receive: ({ results }: { results: Parameters<typeof fedwireTemplatesActions.upsertAll>[0] }) =>
    fedwireTemplatesActions.upsertAll(results),
};

export const WIRE_RECIPIENTS = {
  getAction: () => ({ url: 'wire_recipients/' }),
  receive: wiresActions.receiveWireRecipients,
};

export const RECIPIENTS = {
  getAction: () => ({ url: 'recipients/' }),
  receive: ({ results }: { results: Parameters<typeof recipientsActions.setMany>[0] }) =>
    recipientsActions.setMany(results),
};
