/**
 * Shortens account numbers to their last four characters, so that members can recognize an account
 * without seeing its full number.
 */
interface DestinationAccount {
  accountNumber: string;
  destinationInstitution: string;
}

/**
 * A number of up to four characters is returned whole.
 */
const getLastFour = (accountNumber: string) => accountNumber.slice(-4);

export const masks = {
  getLastFour,
  /** Returns a text such as "First Bank **6789". */
  getDestinationAccountPreview: ({ accountNumber, destinationInstitution }: DestinationAccount) =>
    [destinationInstitution, accountNumber && `**${getLastFour(accountNumber)}`].filter(Boolean).join(' '),
};
