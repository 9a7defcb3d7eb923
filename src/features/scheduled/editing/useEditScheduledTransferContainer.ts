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

/** Returns the date from the bank's timestamp, without converting it to the device's time zone. */
function getStoredDay({ next_transfer_at }: TransferSchedule): string {
  return next_transfer_at?.slice(0, 'yyyy-MM-dd'.length) ?? '';
}

function toFormValues(transfer: TransferSchedule): TransferFormValues {
  const label = transfer.frequency || FREQUENCIES.ONCE;
  const [frequency = label] = Object.entries(FREQUENCIES).find(([, name]) => name === label) ?? [];
  return {
    amount: dollarsToCents(dollars(transfer.amount ?? 0)),
    sourceAccountId: transfer.from_account_id ?? '',
    destinationAccountId: transfer.to_account_id ?? '',
    frequency,
    date: getStoredDay(transfer) || days.tomorrow(),
    memo: transfer.memo ?? '',
  };
}

/** Shows a confirmation drawer before the member leaves the screen with unsaved changes. */
function useConfirmDiscardChanges(transferId: string, hasChanges: boolean) {
  const { t } = useL10n();
  const navigation = useNavigation();
  const store = useStore<RootState>();
  // Refs, because these values are read before the next render.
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
    // A deleted transfer has no changes to save.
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
  // The form follows changes in the store. During a deletion, `transfer` replaces the removed record.
  const stored = useDeserializedTransfer(transferId) ?? transfer;
  const initialData = useDeepEqualMemo(toFormValues(stored));
  // The form doesn't offer frequencies such as "Every 3 months", so a new date would replace their rule.
  const isScheduleFixed = !(initialData.frequency in FREQUENCIES);
  const [values, setValues] = useState<TransferFormValues>();
  const setMayLeave = useConfirmDiscardChanges(transferId, values !== undefined && !isEqual(values, initialData));

  const leave = ({ sourceAccountId, destinationAccountId }: TransferFormValues) => {
    const ownId = [sourceAccountId, destinationAccountId].find(
      (id) => selectAccount(store.getState(), id)?.source === 'institution',
    );
    // The member may have opened another screen while the transfer was being saved.
    if (ownId && isFocused()) {
      navigate('Account', { id: ownId });
    } else {
      closeThisScreen();
    }
  };

  // The form ignores further taps on the button until this promise resolves.
  const onSubmit = (filled: TransferFormValues) =>
    new Promise<void>((resolve) => {
      const isUnchanged = filled.date === initialData.date && filled.frequency === initialData.frequency;
      // Leaving needs no confirmation while saving, because the changes can't be discarded any more.
      setMayLeave(true);
      send(
        { ...filled, isScheduleKept: isScheduleFixed || isUnchanged },
        { onSuccess: () => leave(filled), onError: () => setMayLeave(false), onFinally: resolve },
      );
    });

  return { loading, initialData, isScheduleFixed, onChangeValues: setValues, onSubmit };
}
