import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createDeepEqualSelector, createRecordReader, keepEqual, mapById, storeRecords } from '@/library';

/** A way to pay that the member has registered, such as a debit card. */
export interface FundingMethod {
  id: string;
  type: 'card' | (string & {});
  description: string;
}

/** All methods there are, or a single one. */
export type FundingReply = { funding_methods: FundingMethod[] } | { funding_method: FundingMethod };

const readMethod = createRecordReader<FundingMethod>({ id: 'id', type: 'text', description: 'text' });
const readMethods = createRecordReader<{ funding_methods: FundingMethod[] }>({ funding_methods: [readMethod] });

const initialState: { fundingMethods: Record<string, FundingMethod> } = { fundingMethods: {} };

type Received = { funding: FundingMethod } | { fundings: FundingMethod[] };

const slice = createSlice({
  name: 'funding',
  initialState,
  reducers: {
    receive: {
      prepare: (reply: FundingReply): { payload: Received } => ({
        payload:
          'funding_method' in reply
            ? { funding: readMethod(reply.funding_method) }
            : { fundings: readMethods(reply).funding_methods },
      }),
      reducer(state, { payload }: PayloadAction<Received>) {
        if ('funding' in payload) {
          storeRecords(state.fundingMethods, [payload.funding]);
        } else {
          state.fundingMethods = keepEqual(state.fundingMethods, mapById(payload.fundings));
        }
      },
    },
  },
});

export const { actions, reducer } = slice;

export const selectCards = createDeepEqualSelector(
  [(state: { funding: typeof initialState }) => state.funding.fundingMethods],
  (methods) =>
    Object.values(methods)
      .filter(({ type }) => type === 'card')
      .sort((one, other) => (one.description < other.description ? -1 : 1)),
);
