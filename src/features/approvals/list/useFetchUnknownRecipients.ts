import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { type DualApproval, entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectRecipientId } from '../selectPaymentOfApproval';

/** Fetches the recipients if one of them isn't in the store, whenever the screen gains focus or the list changes. */
export function useFetchUnknownRecipients(approvals: readonly DualApproval[]): void {
  const { send } = entities.recipients.useFetchRecipients();
  const unknownIds = useSelector((state: RootState) =>
    approvals
      .map((approval) => selectRecipientId(state, approval))
      .filter((id) => id && !entities.recipients.selectOneRecipient(state, id))
      .join(),
  );
  useFocusEffect(
    useCallback(() => {
      if (unknownIds) {
        send();
      }
    }, [unknownIds, send]),
  );
}
