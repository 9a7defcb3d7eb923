import type { OrganizationUserRecord } from '../../models/OrganizationUser';
import { createRecordReader } from '../../requests/createRecordReader';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';

interface OrganizationUsersReply {
  organization_users: OrganizationUserRecord[];
}

const readUsers = createRecordReader<{ organization_users: Record<string, unknown>[] }>({
  organization_users: ['record'],
});

/** Asks who may use the accounts of an organisation. The caller takes them from the reply. */
export function useFetchOrganizationUsers(organizationId: string) {
  return useStoredRequest<[], OrganizationUsersReply>({
    action: () => API.fetchUsers(organizationId),
    onData: readUsers,
  });
}
