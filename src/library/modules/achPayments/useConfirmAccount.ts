import isEqual from 'fast-deep-equal';
import { useStore } from 'react-redux';
import { type RecipientRecord, selectOneRecipient, useReadRecipients } from '../../entities/recipients';
import { useLibrary } from '../../provider/useLibrary';

const readAccount = ({ ach_destination }: RecipientRecord) => [
  ach_destination?.account_number,
  ach_destination?.routing_number,
];

/**
 * Gives the function that finds out whether a payment still goes into the account that was reviewed. When a colleague has
 * changed it, the member is told so and finds the new one on the screen.
 */
export function useConfirmAccount() {
  const { getState } = useStore<Parameters<typeof selectOneRecipient>[0]>();
  const readRecipients = useReadRecipients();
  const { throwToast } = useLibrary('toasts');
  const translations = useLibrary('translations');

  const tell = (id: string, english: string) =>
    throwToast({ kind: 'error', message: translations.getString(id, null, english) });

  return async (reviewed: RecipientRecord): Promise<boolean> => {
    const reply = await readRecipients({
      onError: () =>
        tell('ach-payment-account-unknown', 'We could not check the recipient’s account. Please try again.'),
    }).catch(() => undefined);
    const newest = reply && selectOneRecipient(getState(), reviewed.id);
    if (!newest || isEqual(readAccount(reviewed), readAccount(newest))) {
      return newest !== undefined;
    }
    tell(
      'ach-payment-account-changed',
      'Somebody else has just changed the recipient’s account. Please check it and try again.',
    );
    return false;
  };
}
