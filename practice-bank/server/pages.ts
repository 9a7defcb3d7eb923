import { COUNT } from './schemas.ts';

/** The part of a query that asks for one page of a list: `fields({ type: TEXT }, PAGE)`. */
export const PAGE = { offset: COUNT, limit: COUNT };

export function paginate<Item>(list: Item[], { offset = '0', limit }: { offset?: string; limit?: string }, size = 20) {
  return list.slice(Number(offset), Number(offset) + Number(limit ?? size));
}
