import { createDeepEqualSelector } from '@/library';
import type { RootState } from '@/store/reducers';

export const selectOrgRoles = createDeepEqualSelector([({ orgRoles }: RootState) => orgRoles.byId], (byId) =>
  Object.values(byId),
);

/** Returns the organisation's role with the given name or id, in the format of the requests. */
export const selectRoleByName = createDeepEqualSelector(
  [
    selectOrgRoles,
    (_state: RootState, nameOrId: string) => nameOrId,
    (_state: RootState, _nameOrId: string, orgId: string | null) => orgId,
  ],
  (roles, wanted, orgId) => {
    const role = roles.find(({ id, name }) => [id, name].includes(wanted));
    if (!role || !orgId) {
      return null;
    }
    const { id: uuid, name, description, permissions, limits } = role;
    return { uuid, organization_uuid: orgId, name, description, permissions, limits };
  },
);
