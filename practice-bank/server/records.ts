import type { Bank } from '../bank.ts';
import { createHttpError } from './refusals.ts';

/**
 * Stores records by owner: a member, an account or an organisation. Members can access their own records and those of
 * their accounts and organisation.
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
    /** Returns all records that the member can access, oldest first. */
    list: (memberId: string): Item[] => findAll(memberId).map(({ item }) => item),
    listAll: (): Item[] => [...owned].map(({ item }) => item),
    /** Returns the stored object, not a copy. Changes to it are kept. */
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
