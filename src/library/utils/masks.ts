interface DestinationAccount {
  accountNumber: string;
  destinationInstitution: string;
}

const getLastFour = (accountNumber: string) => accountNumber.slice(-4);

/** Account numbers as they may be shown. */
export const masks = {
  getLastFour,
  /** First Bank **6789 */
  getDestinationAccountPreview: ({ accountNumber, destinationInstitution }: DestinationAccount) =>
    [destinationInstitution, accountNumber && `**${getLastFour(accountNumber)}`].filter(Boolean).join(' '),
};
