import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import isEqual from 'fast-deep-equal';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { TransferFormValues } from '@/features/transfers';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useEditScheduledTransferRequest } from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { useL10n } from '@/l10n';
import { dollars, dollarsToCents, FREQUENCIES, type TransferSchedule, useDeepEqualMemo } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { days, useSimpleConfirmationDrawer } from '@/ui/drawers';
import { useDeserializedTransfer } from '../section/useDeserializedTransfer';

/** The day as the bank wrote it. */
function getStoredDay({ next_transfer_at }: TransferSchedule): string {
  return next_transfer_at?.slice(0, 'yyyy-MM-dd'.length) ?? '';
}

/** What the form shows of the fields that the member hasn't changed. */
function toFormValues(transfer: TransferSchedule): TransferFormValues {
  const [frequency = 'ONCE'] = Object.entries(FREQUENCIES).find(([, name]) => name === transfer.frequency) ?? [];
  return {
    amount: dollarsToCents(dollars(transfer.amount ?? 0)),
    sourceAccountId: transfer.from_account_id ?? '',
    destinationAccountId: transfer.to_account_id ?? '',
    frequency,
    date: getStoredDay(transfer) || days.tomorrow(),
    memo: transfer.memo ?? '',
  };
}

/** Asks before changes are lost, however the member leaves. */
function useConfirmDiscardChanges(transferId: string, hasChanges: boolean) {
  const { t } = useL10n();
  const navigation = useNavigation();
  const store = useStore<RootState>();
  // These change at once, where the state waits for the next drawing.
  const mayLeave = useRef(false);
  const wanted = useRef<NavigationAction>(undefined);

  const question = useSimpleConfirmationDrawer({
    title: t('edit-transfer-title-save-changes', 'Save changes?'),
    description: t(
      'edit-transfer-description-save-changes',
      'Are you sure you want to go back without saving changes?',
    ),
    confirmLabel: t('edit-transfer-button-discard-changes', 'Yes, discard changes'),
    confirmAction: () => {
      mayLeave.current = true;
    },
    cancelLabel: t('edit-transfer-button-cancel', 'Cancel'),
  });
  useEffect(() => {
    question.on('close', () => {
      if (mayLeave.current && wanted.current) {
        navigation.dispatch(wanted.current);
      }
    });
  }, [question, navigation]);

  usePreventRemove(hasChanges, ({ data: { action } }) => {
    // What was deleted has no changes to lose.
    const isStored = transferId in store.getState().scheduledTransfers.byId;
    if (mayLeave.current || !isStored) {
      navigation.dispatch(action);
      return;
    }
    wanted.current = action;
    question.open();
  });

  const setMayLeave = (isAllowed: boolean) => {
    mayLeave.current = isAllowed;
  };
  return setMayLeave;
}

export function useEditScheduledTransferContainer(transferId: string, transfer: TransferSchedule) {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const closeThisScreen = useCloseThisScreen();
  const store = useStore<RootState>();
  const { send, loading } = useEditScheduledTransferRequest(transferId);
  // What is about to be deleted stays on the screen as it was. A form that stays follows the bank.
  const stored = useDeserializedTransfer(transferId) ?? transfer;
  const initialData = useDeepEqualMemo(toFormValues(stored));
  const [values, setValues] = useState<TransferFormValues>();
  const setMayLeave = useConfirmDiscardChanges(transferId, values !== undefined && !isEqual(values, initialData));

  const leave = ({ sourceAccountId, destinationAccountId }: TransferFormValues) => {
    const ownId = [sourceAccountId, destinationAccountId].find(
      (id) => selectAccount(store.getState(), id)?.source === 'institution',
    );
    // A slow save calls nobody away from what they have opened meanwhile.
    if (ownId && isFocused()) {
      navigate('Account', { id: ownId });
    } else {
      closeThisScreen();
    }
  };

  // The form takes no second press until the promise has ended.
  const onSubmit = (filled: TransferFormValues) =>
    new Promise<void>((resolve) => {
      const isScheduleKept = filled.date === initialData.date && filled.frequency === initialData.frequency;
      // Nobody can discard any longer what is being saved.
      setMayLeave(true);
      send(
        { ...filled, isScheduleKept },
        { onSuccess: () => leave(filled), onError: () => setMayLeave(false), onFinally: resolve },
      );
    });

  return { loading, initialData, onChangeValues: setValues, onSubmit };
}
