import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { isSameDay } from 'date-fns/isSameDay';
import {
  createDeepEqualSelector,
  createRecordReader,
  keepEqual,
  removeRecords,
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
  thread_id: string;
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
}

interface ReceivedMessages {
  threadId: string;
  messages: SupportMessage[];
  /** These take the place of the thread's stored messages. */
  overwrite?: boolean;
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
      thread_id: 'id',
      'body?': 'text',
      'author?': createRecordReader<{ id?: string }>({ 'id?': 'id' }),
      created_at: 'label',
    }),
  ],
  'overwrite?': 'flag',
});

const readTeams = createRecordReader<{ results: SupportTeam[] }>({
  results: [createRecordReader<SupportTeam>({ uuid: 'id', name: 'text' })],
});

const initialState: MessagingState = { threads: {}, messages: {}, supportTeams: [], isLoaded: false };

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
    markThreadRead({ threads }, { payload: id }: PayloadAction<string>) {
      const thread = threads[id];
      if (thread) {
        thread.is_read = true;
      }
    },
    upsertManyMessages: {
      prepare: (received: ReceivedMessages) => ({ payload: readMessages(received) }),
      reducer(state, { payload: { threadId, messages, overwrite } }: PayloadAction<ReceivedMessages>) {
        state.isLoaded = true;
        if (overwrite) {
          const ids = new Set(messages.map(({ id }) => id));
          removeRecords(state.messages[threadId] ?? {}, ({ id }) => !ids.has(id));
        }
        for (const message of messages) {
          const thread = state.messages[message.thread_id] ?? {};
          storeRecords(thread, [message]);
          state.messages[message.thread_id] = thread;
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
        state.supportTeams = keepEqual(state.supportTeams, payload.results);
      },
    },
  },
});

export const { actions, reducer } = slice;

function newestFirst<Item>(items: Item[], getTime: (item: Item) => string): Item[] {
  const read = (item: Item) => Date.parse(getTime(item)) || 0;
  return items.sort((one, other) => read(other) - read(one));
}

/** The messages of a thread, the newest first, each with what stands around it. */
export function createDisplayMessages(
  messages: Record<string, SupportMessage>,
  user: Pick<UserRecord, 'id'> | null,
): DisplayMessage[] {
  const ordered = newestFirst(Object.values(messages), ({ created_at }) => created_at);
  const sidesShown = new Set<boolean>();
  let previous: SupportMessage | undefined;
  const oldestFirst = ordered.reverse().map((message): DisplayMessage => {
    const isNewDate = !previous || !isSameDay(previous.created_at, message.created_at);
    if (isNewDate) {
      sidesShown.clear();
    }
    previous = message;
    const isSelf = Boolean(user) && message.author?.id === user?.id;
    const showSender = !sidesShown.has(isSelf);
    sidesShown.add(isSelf);
    return { ...message, isSelf, showSender, ...(isNewDate && { newDate: true }) };
  });
  return oldestFirst.reverse();
}

interface StateWithMessaging {
  messaging: MessagingState;
}

const selectAllThreads = (state: StateWithMessaging) => state.messaging.threads;

/** Older threads have been silent for so many months or more. */
const MONTHS_RECENT = 3;

const NO_MESSAGES: Record<string, SupportMessage> = {};

export const selectors = {
  selectIsLoaded: (state: StateWithMessaging) => state.messaging.isLoaded,

  selectThreads: createDeepEqualSelector(
    [selectAllThreads, (_state: StateWithMessaging, tab: 'recent' | 'older') => tab],
    (threads, tab) => {
      const now = new Date();
      const isInTab = ({ updated_at }: SupportThread) =>
        differenceInMonths(now, updated_at || now) < MONTHS_RECENT === (tab === 'recent');
      return newestFirst(Object.values(threads).filter(isInTab), ({ updated_at }) => updated_at);
    },
  ),

  selectThread: (state: StateWithMessaging, id?: string | null): SupportThread | undefined =>
    id ? selectAllThreads(state)[id] : undefined,

  selectMessages: createDeepEqualSelector(
    [
      (state: StateWithMessaging, threadId?: string | null) =>
        (threadId && state.messaging.messages[threadId]) || NO_MESSAGES,
      (state: { session: SessionState }) => selectUser(state),
    ],
    createDisplayMessages,
  ),

  selectHasUnreadThreads: createDeepEqualSelector([selectAllThreads], (threads) =>
    Object.values(threads).some(({ is_read }) => is_read === false),
  ),

  selectSupportTeamOptions: createDeepEqualSelector(
    [(state: StateWithMessaging) => state.messaging.supportTeams],
    (teams) => teams.map(({ name, uuid }) => ({ label: name, value: uuid })),
  ),
};
