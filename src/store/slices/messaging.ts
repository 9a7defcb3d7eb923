import { createSlice, type PayloadAction, weakMapMemoize } from '@reduxjs/toolkit';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { startOfDay } from 'date-fns/startOfDay';
import {
  createDeepEqualSelector,
  createRecordReader,
  removeRecords,
  reuseEqualParts,
  storeRecords,
  type UserRecord,
} from '@/library';
import { type SessionState, selectUser } from './session';

/** A conversation between the member and the institution. */
export interface SupportThread {
  id: string;
  subject?: string;
  updated_at: string;
  is_read?: boolean;
}

export interface SupportMessage {
  id: string;
  thread_id?: string;
  /** Text of the message. Attachments are included as links: [file name](URL). */
  body?: string | null;
  author?: { id?: string } | null;
  created_at: string;
}

/** A support team that can receive a new conversation. */
export interface SupportTeam {
  uuid: string;
  name: string;
}

export interface DisplayMessage extends SupportMessage {
  /** True if the signed-in member wrote the message. */
  isSelf: boolean;
  /** True for the first message of the member, or of the institution, on each day. */
  showSender: boolean;
  /** Set on the first message of each day. */
  newDate?: true;
}

interface MessagingState {
  threads: Record<string, SupportThread>;
  /** Messages by thread id, then by message id. */
  messages: Record<string, Record<string, SupportMessage>>;
  supportTeams: SupportTeam[];
  isLoaded: boolean;
  /** By thread id, the newest message that was marked as read on the server. */
  readUntil: Record<string, string>;
}

interface ReceivedMessages {
  threadId: string;
  messages: SupportMessage[];
  /** Replaces the stored messages of the thread. */
  overwrite?: boolean;
  /** Number of newer messages that precede this page. */
  offset?: number;
}

export const readThread = createRecordReader<SupportThread>({
  id: 'id',
  'subject?': 'text',
  updated_at: 'label',
  'is_read?': 'flag',
});

export const readThreads = createRecordReader<{ threads: SupportThread[] }>({ threads: [readThread] });

const readMessages = createRecordReader<ReceivedMessages>({
  threadId: 'id',
  messages: [
    createRecordReader<SupportMessage>({
      id: 'id',
      'thread_id?': 'id',
      'body?': 'text',
      'author?': createRecordReader<{ id?: string }>({ 'id?': 'id' }),
      created_at: 'label',
    }),
  ],
  'overwrite?': 'flag',
  'offset?': 'number',
});

const readTeams = createRecordReader<{ results: SupportTeam[] }>({
  results: [createRecordReader<SupportTeam>({ uuid: 'id', name: 'text' })],
});

const initialState: MessagingState = { threads: {}, messages: {}, supportTeams: [], isLoaded: false, readUntil: {} };

const slice = createSlice({
  name: 'messaging',
  initialState,
  reducers: {
    upsertManyThreads: {
      prepare: (reply: { threads: SupportThread[] }) => ({ payload: readThreads(reply) }),
      reducer(state, { payload }: PayloadAction<{ threads: SupportThread[] }>) {
        state.isLoaded = true;
        storeRecords(state.threads, payload.threads);
      },
    },
    markThreadRead: {
      prepare: (id: string, messageId?: string) => ({ payload: id, meta: { messageId } }),
      reducer(
        { threads, readUntil },
        { payload: id, meta }: PayloadAction<string, string, { messageId: string | undefined }>,
      ) {
        const thread = threads[id];
        if (thread) {
          thread.is_read = true;
        }
        if (meta.messageId !== undefined) {
          readUntil[id] = meta.messageId;
        }
      },
    },
    upsertManyMessages: {
      prepare: (received: ReceivedMessages) => ({ payload: readMessages(received) }),
      reducer(state, { payload }: PayloadAction<ReceivedMessages>) {
        const { threadId, messages, overwrite, offset = 0 } = payload;
        state.isLoaded = true;
        // The thread was reloaded after this page was requested, so the page would leave a gap.
        if (offset > Object.keys(state.messages[threadId] ?? {}).length) {
          return;
        }
        if (overwrite) {
          const ids = new Set(messages.map(({ id }) => id));
          removeRecords(state.messages[threadId] ?? {}, ({ id }) => !ids.has(id));
        }
        for (const message of messages) {
          const { thread_id = threadId } = message;
          const thread = state.messages[thread_id] ?? {};
          storeRecords(thread, [message]);
          state.messages[thread_id] = thread;
        }
      },
    },
    /** Moves a thread to the top of the list after the member has sent a message. */
    touchThread: {
      prepare: (id: string) => ({ payload: { id, now: new Date().toISOString() } }),
      reducer({ threads }, { payload: { id, now } }: PayloadAction<{ id: string; now: string }>) {
        const thread = threads[id];
        if (thread) {
          thread.updated_at = now;
        }
      },
    },
    setSupportTeams: {
      prepare: (reply: { results: SupportTeam[] }) => ({ payload: readTeams(reply) }),
      reducer(state, { payload }: PayloadAction<{ results: SupportTeam[] }>) {
        state.supportTeams = reuseEqualParts(state.supportTeams, payload.results);
      },
    },
  },
});

export const { actions, reducer } = slice;

/** Sorts by time, then by numeric id, because a message and its photo may have the same time. */
function newestFirst<Item extends { id: string }>(items: Item[], getTime: (item: Item) => number): Item[] {
  return items.sort((one, other) => getTime(other) - getTime(one) || Number(other.id) - Number(one.id) || 0);
}

const parseTime = (time: string) => Date.parse(time) || 0;

const getMessageMoment = weakMapMemoize(({ created_at }: SupportMessage) => ({
  time: parseTime(created_at),
  day: startOfDay(created_at).getTime(),
}));

const addDisplayFields = weakMapMemoize(
  (message: SupportMessage, isSelf: boolean, showSender: boolean, isNewDate: boolean): DisplayMessage => ({
    ...message,
    isSelf,
    showSender,
    ...(isNewDate && { newDate: true }),
  }),
);

/** Returns the messages of a thread, newest first, with the fields that depend on the previous message. */
export function createDisplayMessages(
  messages: Record<string, SupportMessage>,
  user: Pick<UserRecord, 'id'> | null,
): DisplayMessage[] {
  const ordered = newestFirst(Object.values(messages), (message) => getMessageMoment(message).time);
  const sidesShown = new Set<boolean>();
  let previousDay: number | undefined;
  const oldestFirst = ordered.reverse().map((message) => {
    const { day } = getMessageMoment(message);
    const isNewDate = day !== previousDay;
    if (isNewDate) {
      sidesShown.clear();
    }
    previousDay = day;
    const isSelf = Boolean(user) && message.author?.id === user?.id;
    const showSender = !sidesShown.has(isSelf);
    sidesShown.add(isSelf);
    return addDisplayFields(message, isSelf, showSender, isNewDate);
  });
  return oldestFirst.reverse();
}

interface StateWithMessaging {
  messaging: MessagingState;
}

const selectAllThreads = (state: StateWithMessaging) => state.messaging.threads;

/** Threads without a new message for this many months are listed as older. */
export const MONTHS_RECENT = 3;

const NO_MESSAGES: Record<string, SupportMessage> = {};

type StateWithMessages = StateWithMessaging & { session: SessionState };

const selectMessages = createDeepEqualSelector(
  [
    (state: StateWithMessages, threadId?: string | null) =>
      (threadId && state.messaging.messages[threadId]) || NO_MESSAGES,
    (state: StateWithMessages) => selectUser(state),
  ],
  createDisplayMessages,
);

export const selectors = {
  selectIsLoaded: (state: StateWithMessaging) => state.messaging.isLoaded,

  selectThreads: createDeepEqualSelector(
    [selectAllThreads, (_state: StateWithMessaging, tab: 'recent' | 'older') => tab],
    (threads, tab) => {
      const now = new Date();
      const isInTab = ({ updated_at }: SupportThread) =>
        differenceInMonths(now, updated_at || now) < MONTHS_RECENT === (tab === 'recent');
      return newestFirst(Object.values(threads).filter(isInTab), ({ updated_at }) => parseTime(updated_at));
    },
  ),

  selectThread: (state: StateWithMessaging, id?: string | null): SupportThread | undefined =>
    id ? selectAllThreads(state)[id] : undefined,

  selectMessages,

  /** Returns the id of the newest message, or undefined if the thread is already marked as read on the server. */
  selectMessageToMarkRead: (state: StateWithMessages, threadId: string): string | undefined => {
    const { threads, readUntil } = state.messaging;
    const newestId = selectMessages(state, threadId)[0]?.id;
    return newestId === readUntil[threadId] && threads[threadId]?.is_read !== false ? undefined : newestId;
  },

  selectHasUnreadThreads: createDeepEqualSelector([selectAllThreads], (threads) =>
    Object.values(threads).some(({ is_read }) => is_read === false),
  ),

  selectSupportTeamOptions: createDeepEqualSelector(
    [(state: StateWithMessaging) => state.messaging.supportTeams],
    (teams) => teams.map(({ name, uuid }) => ({ label: name, value: uuid })),
  ),
};
