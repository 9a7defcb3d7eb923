/*
 * Provides a hook that requests an organization's users and passes the reply through a reader.
 */
import type { OrganizationUserRecord } from '../../models/OrganizationUser';
import { createRecordReader } from '../../requests/createRecordReader';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { API } from './api';

interface OrganizationUsersReply {
  organization_users: OrganizationUserRecord[];
}

/**
 * Describes the users merely as records, so their individual fields stay `unknown` at this point.
 */
const readUsers = createRecordReader<{ organization_users: Record<string, unknown>[] }>({
  organization_users: ['record'],
});

/** The users aren't stored: the caller reads them from the response. */
export function useFetchOrganizationUsers(organizationId: string) {
  return useStoredRequest<[], OrganizationUsersReply>({
    action: () => API.fetchUsers(organizationId),
    onData: readUsers,
  });
}
