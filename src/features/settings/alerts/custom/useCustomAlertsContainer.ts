import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useFetchAccountsIfMissing } from '@/hooks/accounts/useFetchAccountsIfMissing';
import { type Outcome, useLastOutcome } from '@/hooks/useLastOutcome';
import { entities } from '@/library';
import { useInstitutionAccounts } from '../fields/useInstitutionAccounts';

/** Returns the member's custom alerts, and fetches them whenever the screen is focused. */
export function useCustomAlertsContainer() {
  const { send: fetchAlerts, customAlerts, ...request } = entities.customAlerts.useGetCustomAlerts();
  const { send: deleteAlert, loading: deleteLoading } = entities.customAlerts.useDeleteCustomAlert();
  useFocusEffect(
    useCallback(() => {
      fetchAlerts();
    }, [fetchAlerts]),
  );
  // Before the accounts are loaded, an alert for a specific account would be shown as invalid.
  const accounts = useFetchAccountsIfMissing(Object.keys(useInstitutionAccounts()).length > 0);
  const outcomes: Outcome[] = [useLastOutcome([request]), accounts.outcome];
  return {
    customAlerts,
    outcome: outcomes.find((each) => each !== 'answered') ?? ('answered' as const),
    reload: () => {
      fetchAlerts();
      if (accounts.outcome === 'failed') {
        accounts.reload();
      }
    },
    deleteLoading,
    onDeleteAlert: (id: string) => {
      deleteAlert(id, { onFinally: fetchAlerts });
    },
  };
}
