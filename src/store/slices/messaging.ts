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
  /** An attachment comes as a link: [its name](its address). */
  body?: string | null;
  author?: { id?: string } | null;
  created_at: string;
}

/** Whom a new conversation can be addressed to. */
export interface SupportTeam {
  uuid: string;
  name: string;
}

export interface DisplayMessage extends SupportMessage {
  /** The signed-in member wrote it. */
  isSelf: boolean;
  /** The first of its side on its day. */
  showSender: boolean;
  /** On the first message of a day. */
  newDate?: true;
}

interface MessagingState {
  threads: Record<string, SupportThread>;
  /** By thread, then by message. */
  messages: Record<string, Record<string, SupportMessage>>;
  supportTeams: SupportTeam[];
  isLoaded: boolean;
  /** By thread, the newest message that the bank has been told of as read. */
  readUntil: Record<string, string>;
}

interface ReceivedMessages {
  threadId: string;
  messages: SupportMessage[];
  /** These take the place of the thread's stored messages. */
  overwrite?: boolean;
  /** How many newer ones there are. */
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
        // The thread was opened anew meanwhile, and those in between would be missing for good.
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
    /** A message was sent, so the thread is the newest. */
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

/** A text and its photo may have the same time. Numbers are given in order, and other ids say nothing. */
function newestFirst<Item extends { id: string }>(items: Item[], getTime: (item: Item) => number): Item[] {
  return items.sort((one, other) => getTime(other) - getTime(one) || Number(other.id) - Number(one.id) || 0);
}

const parseTime = (time: string) => Date.parse(time) || 0;

/** Each message is read once, however many more pages of its conversation come. */
const getMessageMoment = weakMapMemoize(({ created_at }: SupportMessage) => ({
  time: parseTime(created_at),
  day: startOfDay(created_at).getTime(),
}));

/** The same again as long as nothing around the message changes, so that a new page leaves the other rows alone. */
const addDisplayFields = weakMapMemoize(
  (message: SupportMessage, isSelf: boolean, showSender: boolean, isNewDate: boolean): DisplayMessage => ({
    ...message,
    isSelf,
    showSender,
    ...(isNewDate && { newDate: true }),
  }),
);

/** The messages of a thread, the newest first, each with what stands around it. */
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

/** Older threads have been silent for so many months or more. */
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

  /** The newest message of a thread, as long as the bank hasn't heard that the member has read it. */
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
