import { addSeconds } from 'date-fns/addSeconds';
import { formatISO } from 'date-fns/formatISO';
import { subMonths } from 'date-fns/subMonths';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import { type Messaging, useObjectMemo, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import {
  actions,
  MONTHS_RECENT,
  readThread,
  readThreads,
  type SupportMessage,
  type SupportThread,
  selectors,
} from '@/store/slices/messaging';
import { runWhenIdle } from '../runWhenIdle';
import { useIntervalCallback } from '../useIntervalCallback';
import { useSmartTimer } from '../useSmartTimer';
import { API, type FileToStore, type MessagesQuery, type NewMessage, type NewThread } from './api';
import { startsWithText, useSendWithoutDuplicates } from './useSendWithoutDuplicates';

/** Page size for threads and messages. */
export const PAGE_LIMIT = 20;
const BG_REFRESH_LIMIT = 5;
const BG_REFRESH_INTERVAL = 5000;

export type ThreadTabName = 'recent' | 'older';

/** Returns the date after which a thread counts as recent. */
export function timeCutoff(): string {
  return formatISO(subMonths(new Date(), MONTHS_RECENT));
}

function useFetchThreadsTimeframe() {
  return useStoredRequest({ action: API.fetchThreads, store: actions.upsertManyThreads });
}

/**
 * Each `send` fetches the next page of threads, newest first, until `isComplete` is true. `send` is a new function
 * after each page.
 */
export function useFetchAllThreads() {
  const { send: sendRequest, loading, status } = useFetchThreadsTimeframe();
  const [endDate, setEndDate] = useState<string>();
  const [isComplete, setIsComplete] = useState(false);
  const send = useCallback(() => {
    const onSuccess = (reply: { threads: SupportThread[] }) => {
      const oldest = readThreads(reply).threads.findLast(({ updated_at }) => Date.parse(updated_at));
      // `formatISO` drops fractions of a second. One second is added, so that the next page can't miss a thread.
      const nextEndDate = oldest && formatISO(addSeconds(oldest.updated_at, 1));
      const hasOlder = nextEndDate !== undefined && nextEndDate !== endDate;
      if (!hasOlder) {
        setIsComplete(true);
      } else {
        setEndDate(nextEndDate);
      }
    };
    sendRequest({ endDate }, { onSuccess });
  }, [sendRequest, endDate]);
  return useObjectMemo({ send, loading, status, isComplete });
}

export function usePrefetchThreads() {
  return useStoredRequest({
    action: () => API.fetchThreads({ startDate: timeCutoff(), limit: PAGE_LIMIT }),
    store: actions.upsertManyThreads,
  });
}

const timeRanges = {
  recent: {
    first: () => ({ startDate: timeCutoff(), limit: PAGE_LIMIT }),
    newerThan: (time: string) => ({ startDate: time }),
    olderThan: (time: string) => ({ startDate: timeCutoff(), endDate: time, limit: PAGE_LIMIT }),
  },
  older: {
    first: () => ({ endDate: timeCutoff(), limit: PAGE_LIMIT }),
    newerThan: (time: string) => ({ startDate: time, endDate: timeCutoff() }),
    olderThan: (time: string) => ({ endDate: time, limit: PAGE_LIMIT }),
  },
};

/** Returns the earliest update time of the threads. A thread without a valid time counts as new. */
const getOldestUpdateTime = (...threads: (SupportThread | undefined)[]) =>
  formatISO(Math.min(...threads.map((thread) => Date.parse(thread?.updated_at ?? '') || Date.now())));

/** Returns the requests for the threads of a tab: the first page, newer threads and older threads. */
export function useInfiniteListRequests(tab: ThreadTabName) {
  const initial = useFetchThreadsTimeframe();
  const newer = useFetchThreadsTimeframe();
  const older = useFetchThreadsTimeframe();
  const { addSmartTimeout } = useSmartTimer();
  const { first, newerThan, olderThan } = timeRanges[tab];
  // Newest thread in the latest response. The first thread in the list may be newer, because the member has just
  // replied to it. A request for threads after that reply would miss earlier updates.
  const newestLoaded = useRef<SupportThread>(undefined);
  const onSuccess = (reply: { threads: SupportThread[] }) => {
    newestLoaded.current = readThreads(reply).threads[0] ?? newestLoaded.current;
  };
  return {
    initial: {
      // The timeout avoids the request if the screen unmounts immediately.
      fetch: () => addSmartTimeout(() => initial.send(first(), { onSuccess }), 0),
      loading: initial.loading,
      status: initial.status,
    },
    moreTop: {
      fetch: (thread?: SupportThread) =>
        newer.send(newerThan(getOldestUpdateTime(thread, newestLoaded.current)), { onSuccess }),
      loading: newer.loading,
    },
    moreBottom: {
      fetch: (_count: number, thread: SupportThread) => older.send(olderThan(getOldestUpdateTime(thread))),
      loading: older.loading,
    },
  };
}

/** Searches threads on the server. The results aren't stored, so they don't appear in the tabs. */
export function useSearchThreads() {
  return useStoredRequest({
    action: (searchQuery: string) => API.fetchThreads({ searchQuery, limit: PAGE_LIMIT }),
    // If the member types during a request, the newest search text is sent afterwards instead of being dropped.
    whileBusy: 'keepNewest',
  });
}

/** Marks a thread as read on the server, unless it has already been marked since its newest message. */
export function useMarkThreadRead() {
  const { getState } = useStore<RootState>();
  const { send: sendRequest } = useStoredRequest({
    action: (threadId: string, _messageId: string) => API.markThreadRead(threadId),
    store: (_reply: unknown, [threadId, messageId]) => actions.markThreadRead(threadId, messageId),
  });
  const send = useCallback(
    (threadId: string) => {
      const messageId = selectors.selectMessageToMarkRead(getState(), threadId);
      if (messageId !== undefined) {
        sendRequest(threadId, messageId);
      }
    },
    [getState, sendRequest],
  );
  return { send };
}

interface MessagesReply {
  messages: SupportMessage[];
}

/** Fetches messages of a thread and marks it as read. */
export function useFetchMessages(messaging?: Messaging) {
  const { send: markRead } = useMarkThreadRead();
  const { sendAsync, loading, status, errorMessage } = useStoredRequest({
    action: (query: MessagesQuery, _isWhole: boolean) => API.fetchMessages(query),
    store: ({ messages }: MessagesReply, [{ threadId, offset }, overwrite]) =>
      actions.upsertManyMessages({ threadId, messages, overwrite, offset }),
    messaging,
  });
  const send = useCallback(
    /** `overwrite` replaces all stored messages of the thread. */
    ({ overwrite = false, ...query }: MessagesQuery & { overwrite?: boolean }) =>
      sendAsync(query, overwrite, { onSuccess: () => markRead(query.threadId) }).catch(() => undefined),
    [markRead, sendAsync],
  );
  return useObjectMemo({ send, loading, status, errorMessage });
}

/** Fetches the two newest messages: the one that the member has just sent, and possibly a quick reply. */
export function useFetchNewMessages() {
  const { t } = useL10n();
  const { send, errorMessage } = useFetchMessages({
    text: { error: t('messages-error-fetch', 'Sorry, there was an error fetching your messages.') },
  });
  return { send: (threadId: string) => send({ threadId, limit: 2, offset: 0 }), errorMessage };
}

export const createNewestPageQuery = (threadId: string): MessagesQuery => ({ threadId, limit: PAGE_LIMIT, offset: 0 });

/**
 * Prefetches the newest messages of a thread when the phone is idle, unless some are already stored. Doesn't mark the
 * thread as read.
 */
export function usePrefetchMessages(threadId?: string): void {
  const { getState } = useStore<RootState>();
  const { send } = useStoredRequest({
    action: API.fetchMessages,
    store: ({ messages }: MessagesReply, [query]) => actions.upsertManyMessages({ ...query, messages }),
  });
  useEffect(() => {
    if (threadId !== undefined && selectors.selectMessages(getState(), threadId).length === 0) {
      return runWhenIdle(() => send(createNewestPageQuery(threadId)));
    }
  }, [threadId, getState, send]);
}

/** Returns the requests that load a thread page by page, or an empty object for an unsent thread. */
export function useInfiniteMessageListRequests(threadId?: string) {
  const { send: sendInitial, ...initial } = useFetchMessages();
  const { send: sendNewer, ...newer } = useFetchMessages();
  const { send: sendOlder, ...older } = useFetchMessages();
  if (threadId === undefined) {
    return {};
  }
  const newest = { ...createNewestPageQuery(threadId), overwrite: true };
  return {
    initial: { fetch: () => sendInitial(newest), loading: initial.loading, status: initial.status },
    moreTop: { fetch: () => sendNewer(newest), loading: newer.loading },
    // The first response replaces all stored messages, so older messages are only loaded after it.
    moreBottom: initial.loading
      ? undefined
      : {
          fetch: (count: number) => sendOlder({ threadId, limit: PAGE_LIMIT, offset: count }),
          loading: older.loading,
        },
  };
}

/** Polls for new messages every few seconds while the thread is open. */
export function useBackgroundFetchMessages(threadId?: string): void {
  const { send, loading } = useFetchMessages();
  const { getState } = useStore<RootState>();
  const listKnown = () => selectors.selectMessages(getState(), threadId);
  const refresh = async () => {
    if (threadId === undefined) {
      return;
    }
    const [newest] = listKnown();
    await send({ threadId, limit: BG_REFRESH_LIMIT, offset: 0 });
    const latest = listKnown().slice(0, BG_REFRESH_LIMIT);
    // If the whole page is new, it may not contain all new messages, for example after the phone was asleep.
    if (latest.length === BG_REFRESH_LIMIT && latest.every(({ id }) => id !== newest?.id)) {
      await send({ ...createNewestPageQuery(threadId), overwrite: true });
    }
  };
  useIntervalCallback(refresh, { loading, start: threadId !== undefined }, { interval: BG_REFRESH_INTERVAL });
}

/** `send` resolves with true if the message was sent. */
export function useSendMessage() {
  const { getState, dispatch } = useStore<RootState>();
  const { send: fetchMessages } = useFetchMessages();
  const sendOnce = useSendWithoutDuplicates();
  const { sendAsync } = useStoredRequest({
    action: API.sendMessage,
    store: (_reply: unknown, [threadId]) => actions.touchThread(threadId),
  });
  const send = useCallback(
    (threadId: string, message: NewMessage) => {
      const sendNow = async () => {
        let isSent = false;
        // Any successful response means that the message was sent, even with an empty body.
        const onSuccess = () => {
          isSent = true;
        };
        await sendAsync(threadId, message, { onSuccess });
        return isSent;
      };
      return sendOnce({ threadId, ...message }, sendNow, async ({ since, messaging }) => {
        await fetchMessages({ threadId, limit: BG_REFRESH_LIMIT, offset: 0 });
        const known = messaging.messages[threadId] ?? {};
        const isStored = selectors
          .selectMessages(getState(), threadId)
          .some(
            ({ id, isSelf, body, created_at }) =>
              isSelf && !known[id] && startsWithText(body, message.body) && Date.parse(created_at) >= since,
          );
        if (isStored) {
          dispatch(actions.touchThread(threadId));
        }
        return isStored;
      });
    },
    [getState, dispatch, fetchMessages, sendAsync, sendOnce],
  );
  return { send };
}

/** Some banks don't return the subject or the time of a new thread. */
function readNewThread({ thread }: { thread: SupportThread }, sent: NewThread): SupportThread {
  const { subject = sent.subject, updated_at, ...others } = readThread(thread);
  return { ...others, subject, updated_at: updated_at || new Date().toISOString() };
}

/** `send` resolves with the new thread, or with null if it wasn't created. */
export function useCreateThread() {
  const { sendAsync: fetchThreads } = usePrefetchThreads();
  const sendOnce = useSendWithoutDuplicates();
  const { sendAsync } = useStoredRequest({
    action: API.createThread,
    store: (reply: { thread: SupportThread }, [newThread]) =>
      actions.upsertManyThreads({ threads: [readNewThread(reply, newThread)] }),
  });
  const send = useCallback(
    (newThread: NewThread) => {
      const sendNow = async () => {
        const reply = await sendAsync(newThread);
        return reply ? readNewThread(reply, newThread) : null;
      };
      return sendOnce(newThread, sendNow, async ({ since, messaging }) => {
        const reply = await fetchThreads().catch(() => undefined);
        const isStored = ({ id, subject, updated_at }: SupportThread) =>
          !messaging.threads[id] && startsWithText(subject, newThread.subject) && Date.parse(updated_at) >= since;
        return (reply && readThreads(reply).threads.find(isStored)) ?? null;
      });
    },
    [fetchThreads, sendAsync, sendOnce],
  );
  return { send };
}

/** Fetches the form fields for uploading an attachment. `send` resolves with undefined after an error. */
export function useFetchThreadPolicies() {
  const { sendAsync, loading } = useStoredRequest<[file: FileToStore], Record<string, unknown>>({
    action: API.fetchThreadPolicies,
  });
  const send = useCallback((file: FileToStore) => sendAsync(file).catch(() => undefined), [sendAsync]);
  return useObjectMemo({ send, loading });
}

export function useFetchSupportTeams() {
  return useStoredRequest({ action: API.fetchSupportTeams, store: actions.setSupportTeams });
}
