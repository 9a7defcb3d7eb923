import type { Bank } from '../../bank.ts';
import { findAccountGrant } from '../../server/rights.ts';
import type { BankAccount } from '../accounts/ledger.ts';
import { removeAccountReferences } from '../accounts/removeAccountReferences.ts';
import { type Member, ORGANISATION, PRACTICE_PASSWORD } from '../members/records.ts';
import type { Colleague } from './records.ts';

/** Returns all accounts that these people can access, including external accounts. */
export function findAccounts(bank: Bank, people: Colleague[]) {
  return new Set(people.flatMap(({ user_uuid }) => (user_uuid ? bank.accounts.findAll(user_uuid) : [])));
}

/** Returns the person's member record, or creates one with the email address as username. */
function findMember(bank: Bank, person: Colleague): Member {
  person.user_uuid ??= `member-${person.uuid}`;
  const { user_uuid: id, first_name, last_name, email = id } = person;
  const known = bank.members.get(id);
  if (known) {
    return known;
  }
  const phone = person.phone ? { number: person.phone } : undefined;
  const described = { id, username: email.toLowerCase(), first_name, last_name, email, phone, ...ORGANISATION };
  const member = { user: { ...described, has_accepted_latest_terms: true }, password: PRACTICE_PASSWORD, devices: [] };
  bank.members.set(id, member);
  return member;
}

/** True if this is an external account of the deactivated member that no active colleague can access. */
function isOnlyUser(bank: Bank, memberId: string, { record, holders }: BankAccount): boolean {
  const activeIds = [...holders.keys()].filter((id) => !bank.members.get(id)?.isDisabled);
  return record.source !== 'institution' && holders.has(memberId) && activeIds.length === 0;
}

/** Applies the permissions, limits and account access of a colleague's role. */
export function enforceRole(bank: Bank, people: Colleague[], person: Colleague): void {
  const accounts = findAccounts(bank, people);
  const member = findMember(bank, person);
  const { user } = member;
  member.isDisabled = person.status === 'Inactive';
  const grants = member.isDisabled ? [] : (person.role.permissions ?? []);
  const isWriting = grants.some(({ model_str, operation }) => model_str === 'merlow.Account' && operation !== 'read');
  user.org_role = person.role.name ?? (isWriting ? 'Collaborator' : 'Viewer');
  user.business_permissions = grants;
  bank.limits.restrict(user.id, person.role.limits);
  if (member.isDisabled) {
    // Deactivated colleagues keep access to the accounts, in case they are reactivated. Only scheduled transfers with
    // their own external accounts are cancelled.
    for (const { record } of [...accounts].filter((account) => isOnlyUser(bank, user.id, account))) {
      bank.transfers.cancelFor(user.id, record.id);
    }
    return;
  }
  for (const account of accounts) {
    const { record, holders } = account;
    if (!findAccountGrant(grants, account)) {
      holders.delete(user.id);
      removeAccountReferences(bank, user.id, record.id);
    } else if (!holders.has(user.id)) {
      holders.set(user.id, {});
    }
  }
}
