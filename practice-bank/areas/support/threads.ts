/*
 * Keeps support conversations and imitates a support team that replies after ten seconds. Messages
 * are stored oldest first, and the last one decides both when a thread was updated and whether a
 * reply is due. Replies are added while threads are read, so reading through `list` or `get` can
 * change a thread. The describing functions turn threads and messages into the shapes that the app
 * receives.
 */
import { randomUUID } from 'node:crypto';
import type { SupportMessage, SupportThread } from '@/store/slices/messaging';
import type { Bank } from '../../bank.ts';
import { DAY_MS } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';

interface Message {
  id: string;
  author: string;
  at: Date;
  body: string;
  /** Storage key of the attachment. Undefined if the message has none. */
  fileKey?: string;
}

interface Thread {
  id: string;
  subject: string;
  is_read: boolean;
  messages: Message[];
}

const SUPPORT = 'support';
const ANSWER = 'Thank you for your message. We are looking into it.';
/** Time until the institution replies to a message. */
const ANSWER_MS = 10 * 1000;

export function createThreads(bank: Bank) {
  const { clock } = bank;
  const write = (author: string, at: Date, body: string, fileKey?: string): Message => ({
    id: randomUUID(),
    author,
    at,
    body,
    fileKey,
  });
  // The minutes move the time forward again: `daysAgo(200, 15)` is a quarter of an hour after
  // `daysAgo(200)`.
  const daysAgo = (days: number, minutes = 0) => new Date(clock.now().getTime() - days * DAY_MS + minutes * 60 * 1000);

  // The sample times count back from the moment the store is created. The long thread has 2000
  // messages, six hours apart, from 501 days ago to 1.25 days ago. Odd indexes are replies, so it
  // ends with one and gets no automatic answer.
  const records = createRecords<Thread>(bank, 'thread', {
    'member-ada': [
      {
        id: 'thread-ada-card',
        subject: 'A new card',
        is_read: true,
        messages: [
          write('member-ada', daysAgo(21), 'My card is scratched. Can I have a new one?'),
          write(SUPPORT, daysAgo(20), 'Of course. It will be with you within a week.'),
        ],
      },
      {
        id: 'thread-ada-rate',
        subject: 'Mortgage rate',
        is_read: true,
        messages: [
          write('member-ada', daysAgo(200), 'What would a mortgage cost me today?'),
          write(SUPPORT, daysAgo(200, 15), 'Six and a half percent for thirty years. Shall we call you?'),
        ],
      },
    ],
    'member-rita': [
      {
        id: 'thread-rita-orders',
        subject: 'Coins for the till',
        is_read: true,
        messages: Array.from({ length: 2000 }, (_, index) =>
          write(
            index % 2 === 0 ? 'member-rita' : SUPPORT,
            daysAgo(1 + (2000 - index) / 4),
            index % 2 === 0 ? `Order ${index / 2 + 1}: ten rolls of quarters, please.` : 'They are ready for you.',
          ),
        ),
      },
    ],
  });

  /** Adds the institution's reply if it is due. The bank has no timer, so this happens whenever a thread is read. */
  function answer(thread: Thread): Thread {
    const last = thread.messages.at(-1);
    const due = new Date((last?.at.getTime() ?? 0) + ANSWER_MS);
    // Once the reply is added, support is the last author, so reading again doesn't add another. A
    // thread without messages gets none.
    if (last && last.author !== SUPPORT && due <= clock.now()) {
      // Dated to when it was due, not to when it was read: a message from 12:00:00 is answered at
      // 12:00:10, even if the thread is opened an hour later.
      thread.messages.push(write(SUPPORT, due, ANSWER));
      thread.is_read = false;
    }
    return thread;
  }

  // Replies are added before sorting, since a new reply changes a thread's position.
  return {
    /** Returns the member's threads, newest first. */
    list: (memberId: string): Thread[] =>
      records
        .list(memberId)
        .map(answer)
        .sort((one, other) => getTime(other) - getTime(one)),
    get: (memberId: string, id: string): Thread => answer(records.get(memberId, id)),
    // The thread starts without messages; the caller adds the first one with `say`.
    add: (memberId: string, subject: string): Thread =>
      records.add(memberId, { id: randomUUID(), subject, is_read: true, messages: [] }),
    say(thread: Thread, memberId: string, body: string, fileKey?: string): void {
      thread.messages.push(write(memberId, clock.now(), body, fileKey));
    },
  };
}

/**
 * A thread without messages counts as the oldest possible, at the start of 1970.
 */
function getTime({ messages }: Thread): number {
  return messages.at(-1)?.at.getTime() ?? 0;
}

export function describeThread(thread: Thread): SupportThread {
  const { id, subject, is_read } = thread;
  return { id, subject, is_read, updated_at: new Date(getTime(thread)).toISOString() };
}

/** `getLink` returns a signed URL for an attachment. */
export function describeMessages({ id, messages }: Thread, getLink: (fileKey: string) => string): SupportMessage[] {
  // Newest first for the app. `toReversed` makes a copy, so the stored order, on which the last
  // message depends, is kept.
  return messages.toReversed().map(({ id: messageId, author, at, body, fileKey }) => ({
    id: messageId,
    thread_id: id,
    body: fileKey ? `${body}\n[attachment](${getLink(fileKey)})` : body,
    author: { id: author },
    created_at: at.toISOString(),
  }));
}
