import { Account } from '../../models/Account';

/** The accounts from which money can move to the chosen destination, or to any when none is chosen. */
export function getValidTransferSources(
  accounts: Account[],
  destinationId?: string | null,
  areInternalTransfersAllowed = true,
  isAchPullAllowed = true,
): Account[] {
  const destination = Account.getAccountFromId(destinationId, accounts);
  return accounts.filter(
    (account) =>
      // Money comes from another institution by a pull only.
      (isAchPullAllowed || account.isInternal()) &&
      account.isValidTransferSourceForDestination(destination, areInternalTransfersAllowed),
  );
}

/** The accounts to which money can move from the chosen source, or from any when none is chosen. */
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
      // Money reaches another institution by a push only.
      (isAchPushAllowed || account.isInternal()) &&
      account.isValidTransferDestinationForSource(
        source,
        isAchPushAllowed,
        areInternalTransfersAllowed,
        areLoansAllowed,
      ),
  );
}
