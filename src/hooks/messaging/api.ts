import { type Action, paramsToQuery } from '@/library';

export interface ThreadsQuery {
  startDate?: string;
  endDate?: string;
  /** As many as the bank likes when absent. */
  limit?: number;
  searchQuery?: string;
}

export interface MessagesQuery {
  threadId: string;
  limit: number;
  /** How many of the newest are left out. */
  offset: number;
}

export interface NewMessage {
  body: string;
  /** Where its attachment is stored. */
  url?: string;
}

export interface NewThread extends NewMessage {
  subject: string;
  supportTeamId?: string;
}

export interface FileToStore {
  filename: string;
  /** Such as "image/jpeg". */
  type: string;
}

/** The conversations of a window of time, the newest first. */
export function buildThreadsUrl({ startDate, endDate, limit, searchQuery }: ThreadsQuery): string {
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
  fetchThreadPolicies: ({ filename, type }: FileToStore): Action => ({
    url: 'thread_files/policies/',
    options: post({ name: filename, type }),
  }),
  fetchSupportTeams: (): Action => ({ url: 'teams/' }),
};
