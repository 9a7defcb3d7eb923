/*
 * Stores businesses by id and finds the one for which the signed-in member acts. Replies pass
 * through a record reader and are then converted to the app's field names. The selectors combine
 * two slices: the session gives the id of the business, and this slice gives its record, which is
 * undefined until a reply for that id has been received.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AddressRecord, createRecordReader, readAddress, storeRecords } from '@/library';
import { selectUser } from './session';

/** A business for which the member acts. */
export interface OrgRecord {
  id: string;
  address?: AddressRecord | null;
  /** True if a second user has to approve wires. */
  dualApprovalRequired?: boolean;
  achDualApprovalRequired?: boolean;
  requiresSomeDualApprovals?: boolean;
}

interface OrganizationReply {
  uuid: string;
  address?: AddressRecord | null;
  dual_approval_required?: boolean;
  ach_dual_approval_required?: boolean;
  requires_some_dual_approvals?: boolean;
}

interface AddressUpdate {
  orgId: string;
  address: AddressRecord;
}

const readReply = createRecordReader<OrganizationReply>({
  uuid: 'id',
  'address?': readAddress,
  'dual_approval_required?': 'flag',
  'ach_dual_approval_required?': 'flag',
  'requires_some_dual_approvals?': 'flag',
});

const initialState: { byId: Record<string, OrgRecord> } = { byId: {} };

const slice = createSlice({
  name: 'organization',
  initialState,
  reducers: {
    receive: {
      prepare: (reply: OrganizationReply) => ({ payload: readReply(reply) }),
      reducer(state, { payload }: PayloadAction<OrganizationReply>) {
        // Flags that the reply leaves out are undefined here, not false.
        const organization: OrgRecord = {
          id: payload.uuid,
          address: payload.address,
          dualApprovalRequired: payload.dual_approval_required,
          achDualApprovalRequired: payload.ach_dual_approval_required,
          requiresSomeDualApprovals: payload.requires_some_dual_approvals,
        };
        storeRecords(state.byId, [organization]);
      },
    },
    updateAddress: {
      // Applies the same address reader as for a full reply, so both ways of storing an address
      // yield the same format.
      prepare: ({ orgId, address }: AddressUpdate) => ({ payload: { orgId, address: readAddress(address) } }),
      reducer(state, { payload }: PayloadAction<AddressUpdate>) {
        const organization = state.byId[payload.orgId];
        // An address for a business that isn't stored is ignored, since a record with nothing but
        // an address would lack its id and approval flags.
        if (organization) {
          organization.address = payload.address;
        }
      },
    },
  },
});

export const { actions, reducer } = slice;

/**
 * Takes the session part of the state from the parameter of `selectUser`, so the two can't drift
 * apart.
 */
type StateWithOrganization = Parameters<typeof selectUser>[0] & { organization: typeof initialState };

/** Returns the id of the business for which the member acts. */
export function selectCurrentOrg(state: StateWithOrganization): string | null {
  return selectUser(state)?.org_uuid || null;
}

/**
 * Returns a selector for the given id, to be called with the state:
 * `selectOrganization(id)(state)`.
 */
export function selectOrganization(orgId: string | null) {
  return (state: StateWithOrganization): OrgRecord | undefined => state.organization.byId[orgId ?? ''];
}

/**
 * Gives null if the business isn't stored yet as well as if it has no address, so callers can't
 * tell these cases apart.
 */
export function selectOrgAddress(state: StateWithOrganization): AddressRecord | null {
  return selectOrganization(selectCurrentOrg(state))(state)?.address ?? null;
}
