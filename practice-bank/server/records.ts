import type { Bank } from '../bank.ts';
import { createHttpError } from './refusals.ts';

/**
 * Records that each belong to a member, an account or an organisation, under whose id they are given. Whoever is signed in
 * finds their own and those of what they share; to everybody else there are none.
 *
 * `createRecords(bank, 'card', { 'member-ada': [{ id: 'card-ada-debit', … }] })`
 */
export function createRecords<Item extends { id: string }>(
  bank: Bank,
  name: string,
  seeds: Record<string, Item[]> = {},
) {
  const owned = new Set(
    Object.entries(seeds).flatMap(([owner, items]) => items.map((item) => ({ owner, item: structuredClone(item) }))),
  );

  function findAll(memberId: string) {
    const organization = bank.members.get(memberId)?.user.org_uuid;
    return [...owned].filter(
      ({ owner }) => owner === memberId || owner === organization || bank.accounts.find(memberId, owner),
    );
  }

  function find(memberId: string, id: string) {
    const found = findAll(memberId).find(({ item }) => item.id === id);
    if (!found) {
      throw createHttpError(404, `${name}_not_found`, `There is no such ${name}.`);
    }
    return found;
  }

  return {
    /** In the order in which they came. */
    list: (memberId: string): Item[] => findAll(memberId).map(({ item }) => item),
    /** Whoever's they are. */
    listAll: (): Item[] => [...owned].map(({ item }) => item),
    /** The record itself, to read or to change. */
    get: (memberId: string, id: string): Item => find(memberId, id).item,
    add(owner: string, item: Item): Item {
      owned.add({ owner, item });
      return item;
    },
    remove(memberId: string, id: string): void {
      owned.delete(find(memberId, id));
    },
  };
}
