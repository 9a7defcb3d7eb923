import { COUNT } from './schemas.ts';

/** Query parameters of a paginated list: `fields({ type: TEXT }, PAGE)`. */
export const PAGE = { offset: COUNT, limit: COUNT };

export function paginate<Item>(list: Item[], { offset = '0', limit }: { offset?: string; limit?: string }, size = 20) {
  return list.slice(Number(offset), Number(offset) + Number(limit ?? size));
}
