/*
 * Copies account ids from the route into the transfer form, provided that each is in the list of
 * valid accounts for its side. Source and destination have separate effects, which run on mount
 * and when their own id changes.
 */
import { useEffect } from 'react';
import {
  modules,
  useFeature,
  useInstitution,
  useReferenceTo,
  useValidTransferDestinations,
  useValidTransferSources,
} from '@/library';

interface PresetAccounts {
  fromAccount?: { id: string };
  toAccount?: { id: string };
}

/**
 * Preselects the accounts in the route's parameters, if they are valid for a transfer. The form is only validated if it
 * already shows errors, so that untouched fields show none.
 */
export function usePresetAccounts({ fromAccount, toAccount }: PresetAccounts = {}): void {
  const form = modules.transfers.TransferForm.useForm();
  const { featureEnabled } = useFeature();
  const areInternalTransfersAllowed = featureEnabled('internal_transfers');
  const institution = useInstitution();
  const sources = useValidTransferSources(
    form.values.toAccount,
    areInternalTransfersAllowed,
    Boolean(institution?.ach_allows_pull),
  );
  const destinations = useValidTransferDestinations(
    Boolean(institution?.ach_allows_push),
    form.values.fromAccount,
    areInternalTransfersAllowed,
    featureEnabled('enable_loans_in_transfer_flow'),
  );
  // Gives the effects the current form and lists without making these dependencies. Otherwise the
  // effects would run again after edits and could replace the member's own choice with the preset.
  const latest = useReferenceTo({ form, sources, destinations });

  // The effects depend on the id strings, so a new parameter object with the same accounts doesn't
  // restart them.
  const [fromId, toId] = [fromAccount?.id, toAccount?.id];
  useEffect(() => {
    if (fromId && latest.current.sources.some(({ id }) => id === fromId)) {
      latest.current.form.setFieldValue('fromAccount', fromId, !latest.current.form.isValid);
    }
  }, [fromId, latest]);
  useEffect(() => {
    if (toId && latest.current.destinations.some(({ id }) => id === toId)) {
      latest.current.form.setFieldValue('toAccount', toId, !latest.current.form.isValid);
    }
  }, [toId, latest]);
}
