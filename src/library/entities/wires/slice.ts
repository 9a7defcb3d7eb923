/*
 * Keeps wires and wire recipients in the Redux store, keyed by id. Replies pass through a record
 * reader in the `prepare` step, so the reducers receive records that have been read already. A
 * fetched list also removes stored records that it lacks, whereas the upserts just add or update.
 * Wires also arrive along with dual approvals.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '../../memo/reuseEqualParts';
import { createRecordReader } from '../../requests/createRecordReader';
import { dualApprovalsActions } from '../dualApprovals/slice';
import { mapById, removeRecords, storeRecords } from '../recordsById';
import { readWire, readWireRecipient, type WireRecipientRecord, type WireRecord } from './wire';

interface WiresState {
  byId: Record<string, WireRecord>;
  /** Ids of the accounts whose recent wires have been loaded. */
  listedAccountIds: string[];
  recipients: {
    /** True once the recipients have been loaded. An empty `byId` then means that there are none. */
    isKnown: boolean;
    /** Recipients added on this device that no fetched list contains yet. A list may be only the first page. */
    addedIds: string[];
    byId: Record<string, WireRecipientRecord>;
  };
}

interface WiresReply {
  wires: WireRecord[];
}

interface WireRecipientsReply {
  results: WireRecipientRecord[];
}

const readWires = createRecordReader<WiresReply>({ wires: [readWire] });
const readWireRecipients = createRecordReader<WireRecipientsReply>({ results: [readWireRecipient] });

const initialState: WiresState = {
  byId: {},
  listedAccountIds: [],
  recipients: { isKnown: false, addedIds: [], byId: {} },
};

/**
 * Merges wires without removing others or marking an account as listed, so a single stored wire
 * isn't mistaken for a loaded list.
 */
const storeWires = {
  prepare: (wires: WireRecord[]) => ({ payload: readWires({ wires }).wires }),
  reducer(state: WiresState, { payload }: PayloadAction<WireRecord[]>) {
    storeRecords(state.byId, payload);
  },
};

const storeRecipient = {
  prepare: (recipient: WireRecipientRecord) => ({ payload: readWireRecipient(recipient) }),
  reducer({ recipients }: WiresState, { payload }: PayloadAction<WireRecipientRecord>) {
    storeRecords(recipients.byId, [payload]);
    // From now on `receiveWireRecipients` keeps this recipient until a list contains it. An id
    // pushed twice still gives one entry, because the records are mapped by id.
    recipients.addedIds.push(payload.id);
  },
};

const slice = createSlice({
  name: 'wires',
  initialState,
  reducers: {
    /** Replaces all stored wires of the account. */
    receive: {
      prepare: (accountId: string, reply: WiresReply) => ({ payload: { accountId, wires: readWires(reply).wires } }),
      reducer(state, { payload: { accountId, wires } }: PayloadAction<WiresReply & { accountId: string }>) {
        const ids = new Set(wires.map(({ id }) => id));
        // If a and b are stored for the account and the reply holds b and c, a is removed here and
        // c is added below. Wires of other accounts stay.
        removeRecords(state.byId, ({ id, from_account }) => from_account === accountId && !ids.has(id));
        storeRecords(state.byId, wires);
        // Runs for an empty reply too, so an account without wires counts as loaded.
        if (!state.listedAccountIds.includes(accountId)) {
          state.listedAccountIds.push(accountId);
        }
      },
    },
    upsertOneWire: { ...storeWires, prepare: (wire: WireRecord) => ({ payload: [readWire(wire)] }) },
    upsertManyWires: storeWires,
    /** Replaces the stored recipients, so that the member can't send money to one that a colleague has deleted. */
    receiveWireRecipients: {
      prepare: (reply: WireRecipientsReply) => ({ payload: readWireRecipients(reply).results }),
      reducer({ recipients }, { payload }: PayloadAction<WireRecipientRecord[]>) {
        const listed = mapById(payload);
        recipients.isKnown = true;
        // Once a list has contained an added recipient, its id is dropped here, so a later list
        // without it removes the recipient like any other.
        recipients.addedIds = recipients.addedIds.filter((id) => !(id in listed));
        // The id of a recipient deleted in the meantime may still be in `addedIds`. It finds no
        // record, and the empty array makes `flatMap` skip it.
        const added = recipients.addedIds.flatMap((id) => recipients.byId[id] ?? []);
        recipients.byId = reuseEqualParts(recipients.byId, { ...listed, ...mapById(added) });
      },
    },
    createWireRecipient: storeRecipient,
    upsertOneRecipient: storeRecipient,
    deleteWireRecipient({ recipients }, { payload: id }: PayloadAction<string>) {
      delete recipients.byId[id];
    },
  },
  extraReducers: (builder) => {
    // An approval without a wire is skipped. The wires are merged, so this never removes a stored
    // one.
    builder.addCase(dualApprovalsActions.receive, (state, { payload }) => {
      storeRecords(
        state.byId,
        payload.flatMap(({ wire }) => wire ?? []),
      );
    });
  },
});

export const wiresActions = slice.actions;
export const { reducer } = slice;
export const reducers = { wires: reducer };
