/*
 * Stores the users of a business by id. Replies with one user or with many are turned into the
 * same list of records before they reach the reducer, which converts them to the field names used
 * in the app. The same action also feeds the `orgRoles` slice, so its payload keeps the full role
 * although the stored user refers to it by id.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader, type OrganizationUserStatus, storeRecords } from '@/library';
import { type OrgRoleRecord, readOrgRole } from './orgRoleRecords';

/** A user of a business. */
export interface OrgUser {
  id: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  phone?: string | null;
  /** Id of the user's role. */
  role?: string;
  status?: OrganizationUserStatus;
  lastLogin?: string | number | null;
  userId?: string | null;
}

/**
 * A user in the server's format. Most optional fields may also be null, which `toOrgUser` partly
 * converts.
 */
export interface OrgUserRecord {
  uuid: string;
  first_name?: string | null;
  last_name?: string | null;
  email?: string | null;
  phone?: string | null;
  role?: OrgRoleRecord | null;
  status?: OrganizationUserStatus | null;
  last_login?: string | number | null;
  user_uuid?: string | null;
}

/** Response with all users of a business, or with one who was just invited or changed. */
export type OrgUsersReply = { organization_users: OrgUserRecord[] } | { organization_user: OrgUserRecord };

const readUser = createRecordReader<OrgUserRecord>({
  uuid: 'id',
  'first_name?': 'text',
  'last_name?': 'text',
  'email?': 'text',
  'phone?': 'text',
  'role?': readOrgRole,
  'status?': 'text',
  'last_login?': 'text or number',
  'user_uuid?': 'id',
});

const readUsers = createRecordReader<{ organization_users: OrgUserRecord[] }>({ organization_users: [readUser] });

/**
 * Null becomes undefined for the names, the email address and the status, because `OrgUser`
 * doesn't allow null there. The phone, last login and user id keep it. Of the role only the `uuid`
 * remains, which is the key of the role in `orgRoles`.
 */
function toOrgUser(record: OrgUserRecord): OrgUser {
  return {
    id: record.uuid,
    firstName: record.first_name ?? undefined,
    lastName: record.last_name ?? undefined,
    email: record.email ?? undefined,
    phone: record.phone,
    role: record.role?.uuid,
    status: record.status ?? undefined,
    lastLogin: record.last_login,
    userId: record.user_uuid,
  };
}

const initialState: { byId: Record<string, OrgUser> } = { byId: {} };

const slice = createSlice({
  name: 'orgUsers',
  initialState,
  reducers: {
    /** The `orgRoles` slice also handles this action, because each user record contains the user's role. */
    receive: {
      // The payload is an array in both cases, so neither this reducer nor the one in `orgRoles`
      // has to tell the two replies apart.
      prepare: (reply: OrgUsersReply) => ({
        payload:
          'organization_user' in reply ? [readUser(reply.organization_user)] : readUsers(reply).organization_users,
      }),
      reducer(state, { payload }: PayloadAction<OrgUserRecord[]>) {
        storeRecords(state.byId, payload.map(toOrgUser));
      },
    },
    // Changes only the status, so the name and role remain available. An unknown id is ignored and
    // creates no entry.
    deactivate(state, { payload: id }: PayloadAction<string>) {
      const user = state.byId[id];
      if (user) {
        user.status = 'Inactive';
      }
    },
  },
});

export const { actions, reducer } = slice;
