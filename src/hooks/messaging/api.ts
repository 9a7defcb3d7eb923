/*
 * Describes the messaging requests as plain `Action` objects and sends nothing itself. Thread
 * queries go through `buildThreadsUrl`, which leaves out unset filters, while the writes share
 * `post`. Ids that become part of a path are encoded, so that a special character can't change the
 * route.
 */
import { type Action, paramsToQuery } from '@/library';

export interface ThreadsQuery {
  startDate?: string;
  endDate?: string;
  /** If undefined, the bank chooses the page size. */
  limit?: number;
  searchQuery?: string;
}

export interface MessagesQuery {
  threadId: string;
  limit: number;
  /** Number of newest messages to skip. */
  offset: number;
}

export interface NewMessage {
  body: string;
  /** URL of the attachment. */
  url?: string;
}

export interface NewThread extends NewMessage {
  subject: string;
  supportTeamId?: string;
}

export interface FileToStore {
  filename: string;
  /** MIME type, such as "image/jpeg". */
  type: string;
}

/** Returns the URL for the threads of a period, newest first. */
export function buildThreadsUrl({ startDate, endDate, limit, searchQuery }: ThreadsQuery): string {
  // The offset stays 0, so a caller reaches older threads by moving `endDate` back. An empty date
  // or a limit of 0 is left out like an undefined one, but an empty search text is still passed on
  // as `filter`.
  const query = paramsToQuery({
    order_by: 'updated_at',
    offset: 0,
    ...(limit && { limit }),
    ...(startDate && { start_date: startDate }),
    ...(endDate && { end_date: endDate }),
    ...(searchQuery !== undefined && { filter: searchQuery }),
  });
  return `threads/?${query}`;
}

const post = (payload: object) => ({ method: 'POST', payload });

export const API = {
  fetchThreads: (query: ThreadsQuery): Action => ({ url: buildThreadsUrl(query) }),
  // With a limit of 20 and an offset of 40, the request skips the 40 newest messages and asks for
  // the next 20.
  fetchMessages: ({ threadId, limit, offset }: MessagesQuery): Action => ({
    url: `threads/${encodeURIComponent(threadId)}/messages/?${paramsToQuery({ limit, offset })}`,
    options: { method: 'GET' },
  }),
  markThreadRead: (threadId: string): Action => ({
    url: `threads/${encodeURIComponent(threadId)}/mark_read`,
    options: { method: 'PUT', payload: {}, isJsonResponse: false },
  }),
  sendMessage: (threadId: string, { body, url }: NewMessage): Action => ({
    url: `threads/${encodeURIComponent(threadId)}/messages/`,
    options: post({ body, url }),
  }),
  createThread: ({ subject, body, url, supportTeamId }: NewThread): Action => ({
    url: 'threads/',
    options: post({ subject, body, url, team_uuid: supportTeamId }),
  }),
  // Only the name and type of the file are sent here, not its content.
  fetchThreadPolicies: ({ filename, type }: FileToStore): Action => ({
    url: 'thread_files/policies/',
    options: post({ name: filename, type }),
  }),
  fetchSupportTeams: (): Action => ({ url: 'teams/' }),
};
