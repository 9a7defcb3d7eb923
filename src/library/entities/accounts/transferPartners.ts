import { Account } from '../../models/Account';

/** Returns the possible sources of a transfer to the destination, or to any account if none is given. */
export function getValidTransferSources(
  accounts: Account[],
  destinationId?: string | null,
  areInternalTransfersAllowed = true,
  isAchPullAllowed = true,
): Account[] {
  const destination = Account.getAccountFromId(destinationId, accounts);
  return accounts.filter(
    (account) =>
      // A transfer from another institution is always an ACH pull.
      (isAchPullAllowed || account.isInternal()) &&
      account.isValidTransferSourceForDestination(destination, areInternalTransfersAllowed),
  );
}

/** Returns the possible destinations of a transfer from the source, or from any account if none is given. */
export function getValidTransferDestinations(
  accounts: Account[],
  isAchPushAllowed: boolean,
  sourceId?: string | null,
  areInternalTransfersAllowed = true,
  areLoansAllowed = true,
): Account[] {
  const source = Account.getAccountFromId(sourceId, accounts);
  return accounts.filter(
    (account) =>
      // A transfer to another institution is always an ACH push.
      (isAchPushAllowed || account.isInternal()) &&
      account.isValidTransferDestinationForSource(
        source,
        isAchPushAllowed,
        areInternalTransfersAllowed,
        areLoansAllowed,
      ),
  );
}
