import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import isEqual from 'fast-deep-equal';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { FilledTransfer, TransferFormValues } from '@/features/transfers';
import { useCloseThisScreen } from '@/hooks/navigation/useCloseThisScreen';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useEditScheduledTransferRequest } from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { useL10n } from '@/l10n';
import { dollars, dollarsToCents, FREQUENCIES, type TransferSchedule } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { days, useSimpleConfirmationDrawer } from '@/ui/drawers';

/** The day as the bank wrote it. */
function getStoredDay({ next_transfer_at }: TransferSchedule): string {
  return next_transfer_at?.slice(0, 'yyyy-MM-dd'.length) ?? '';
}

/** What the form shows before the member changes anything. It takes no day that is too early for it. */
function readFormValues(transfer: TransferSchedule): TransferFormValues {
  const [frequency = 'ONCE'] = Object.entries(FREQUENCIES).find(([, name]) => name === transfer.frequency) ?? [];
  const firstDay = frequency === 'ONCE' ? days.today() : days.tomorrow();
  const storedDay = getStoredDay(transfer);
  const isTooEarly = storedDay < firstDay;
  return {
    amount: dollarsToCents(dollars(transfer.amount ?? 0)),
    sourceAccountId: transfer.from_account_id ?? '',
    destinationAccountId: transfer.to_account_id ?? '',
    frequency,
    date: isTooEarly ? firstDay : storedDay,
    memo: transfer.memo ?? '',
  };
}

/** Asks before changes are lost, however the member leaves. */
function useGuardedChanges(transferId: string) {
  const { t } = useL10n();
  const navigation = useNavigation();
  const store = useStore<RootState>();
  const [hasChanges, setHasChanges] = useState(false);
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

  const allowLeaving = () => {
    mayLeave.current = true;
  };
  return { setHasChanges, allowLeaving };
}

export function useEditScheduledTransferContainer(transferId: string, transfer: TransferSchedule) {
  const { isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const closeThisScreen = useCloseThisScreen();
  const store = useStore<RootState>();
  const { setHasChanges, allowLeaving } = useGuardedChanges(transferId);
  const { send, loading } = useEditScheduledTransferRequest(transferId);
  const [initialData] = useState(() => readFormValues(transfer));

  const leave = ({ sourceAccountId, destinationAccountId }: TransferFormValues) => {
    const ownId = [sourceAccountId, destinationAccountId].find(
      (id) => selectAccount(store.getState(), id)?.source === 'institution',
    );
    allowLeaving();
    // A slow save calls nobody away from what they have opened meanwhile.
    if (ownId && isFocused()) {
      navigate('Account', { id: ownId });
    } else {
      closeThisScreen();
    }
  };

  // The form takes no second press until the promise has ended.
  const onSubmit = (values: FilledTransfer) =>
    new Promise<void>((resolve) => {
      const isScheduleKept = values.date === initialData.date && values.frequency === initialData.frequency;
      send({ ...values, isScheduleKept }, { onSuccess: () => leave(values), onFinally: resolve });
    });

  const onChangeValues = (values: TransferFormValues) => setHasChanges(!isEqual(values, initialData));
  return { loading, initialData, onChangeValues, onSubmit };
}
