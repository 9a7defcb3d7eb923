/*
 * Once activated, rotates the lists and fields of a response by a count kept for its URL, query
 * string included.
 */
import type { FastifyInstance } from 'fastify';

function rotate<Entry>(list: Entry[], times: number): Entry[] {
  // `Math.max` prevents a remainder by zero, which is NaN, for empty lists. With three entries and
  // `times` 4, `start` is 1, so a, b, c becomes b, c, a.
  const start = times % Math.max(list.length, 1);
  return [...list.slice(start), ...list.slice(0, start)];
}

function reorder(value: unknown, times: number): unknown {
  if (Array.isArray(value)) {
    return rotate(value, times).map((entry) => reorder(entry, times));
  }
  return typeof value === 'object' && value !== null
    ? Object.fromEntries(rotate(Object.entries(value), times).map(([name, member]) => [name, reorder(member, times)]))
    : value;
}

/** Returns a function that activates the reordering. Each response then has a new order of lists and fields. */
export function reorderLists(server: FastifyInstance): () => void {
  const replies = new Map<string, number>();
  let isActive = false;
  server.addHook('preSerialization', async ({ url }, _reply, payload) => {
    if (!isActive || url.startsWith('/control/')) {
      return payload;
    }
    // Starts at 1, because a rotation by 0 would leave the first response unchanged.
    const times = (replies.get(url) ?? 0) + 1;
    replies.set(url, times);
    return reorder(payload, times);
  });
  return () => {
    isActive = true;
  };
}
