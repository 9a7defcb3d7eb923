/*
 * Keeps the limits of each card as one entry under the card's id. `upsertOne` passes the entry
 * through `readCardLimits` in its prepare step, and the reducer stores the result as a list of
 * one. The limits themselves have no id, so whoever dispatches the action must wrap them as `{ id,
 * limits }`.
 */
import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createRecordReader } from '../../requests/createRecordReader';
import type { Cents } from '../../utils/money';
import { storeInCollection } from '../recordsById';

/** Daily limits for ATM withdrawals and purchases. */
export interface CardLimitsRecord {
  atm_limit?: Cents | null;
  pos_limit?: Cents | null;
  has_atm_limit_increased_today?: boolean;
  has_pos_limit_increased_today?: boolean;
  can_user_request_limit_increase?: boolean;
}

interface CardLimits {
  /** Card id. */
  id: string;
  limits: CardLimitsRecord;
}

const readCardLimits = createRecordReader<CardLimits>({
  id: 'id',
  limits: createRecordReader<CardLimitsRecord>({
    'atm_limit?': 'amount',
    'pos_limit?': 'amount',
    'has_atm_limit_increased_today?': 'flag',
    'has_pos_limit_increased_today?': 'flag',
    'can_user_request_limit_increase?': 'flag',
  }),
});

const cardLimitsAdapter = createEntityAdapter<CardLimits>();

const slice = createSlice({
  name: 'cardLimits',
  initialState: cardLimitsAdapter.getInitialState(),
  reducers: {
    upsertOne: {
      prepare: (entry: CardLimits) => ({ payload: readCardLimits(entry) }),
      reducer(state, { payload }: PayloadAction<CardLimits>) {
        // This changes the draft in place. The reducer has a block body without a return, because
        // Immer accepts either a changed draft or a new value, not both.
        storeInCollection(cardLimitsAdapter, state, [payload]);
      },
    },
  },
});

export const { actions } = slice;
export const reducers = { cardLimits: slice.reducer };
