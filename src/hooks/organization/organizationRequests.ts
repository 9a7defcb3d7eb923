import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { type Action, type AddressRecord, useStoredRequest } from '@/library';
import { actions, selectCurrentOrg } from '@/store/slices/organization';

const API = {
  fetchOrganization: (orgId: string): Action => ({
    url: `organizations/${encodeURIComponent(orgId)}`,
    options: { method: 'GET' },
  }),
  updateOrgAddress: (orgId: string, address: AddressRecord): Action => ({
    url: `organizations/${encodeURIComponent(orgId)}/address`,
    options: { method: 'PUT', payload: address },
  }),
};

export function useFetchOrganization() {
  return useStoredRequest({ action: API.fetchOrganization, store: actions.receive });
}

/** Changes the address of the business that the member acts for. */
export function useUpdateOrgAddress() {
  const { t } = useL10n();
  const orgId = useSelector(selectCurrentOrg) ?? '';
  return useStoredRequest({
    action: (address: AddressRecord) => API.updateOrgAddress(orgId, address),
    store: (address: AddressRecord) => actions.updateAddress({ orgId, address }),
    messaging: {
      toast: {
        error: t('edit-profile-toast-error-update-organization-address', 'Unable to update business address.'),
      },
    },
  });
}
