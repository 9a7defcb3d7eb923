/*
 * Stores the roles of businesses by id, filled from two sources: replies that list roles, and the
 * roles contained in user records. It imports the actions of `orgUsers`, so that slice takes the
 * role types from `orgRoleRecords` instead of from here, which avoids a circular import.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, storeRecords } from '@/library';
import { type OrgRole, type OrgRoleRecord, readOrgRole, toOrgRole } from './orgRoleRecords';
import { actions as orgUsersActions } from './orgUsers';

interface RolesReply {
  roles: OrgRoleRecord[];
}

const readReply = createRecordReader<RolesReply>({ roles: [readOrgRole] });

const initialState: { byId: Record<string, OrgRole> } = { byId: {} };

const slice = createSlice({
  name: 'orgRoles',
  initialState,
  reducers: {
    receive: {
      prepare: (reply: RolesReply) => ({ payload: readReply(reply) }),
      reducer(state, { payload }: PayloadAction<RolesReply>) {
        // Some banks omit fields in this response that they include in a user's role, so the stored fields are kept.
        const roles = payload.roles.map((role) => toOrgRole({ ...state.byId[role.uuid], ...role }));
        storeRecords(state.byId, roles);
      },
    },
  },
  extraReducers: (builder) => {
    // The `orgUsers` slice keeps just the id of a role, so the role itself is stored here. Users
    // without a role contribute an empty array, which `flatMap` drops.
    builder.addCase(orgUsersActions.receive, (state, { payload }) => {
      storeRecords(
        state.byId,
        payload.flatMap(({ role }) => (role ? toOrgRole(role) : [])),
      );
    });
  },
});

export const { actions, reducer } = slice;
