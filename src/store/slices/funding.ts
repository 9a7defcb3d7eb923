/*
 * Stores the member's payment methods by id and lists the cards among them. A reply holds either
 * one method or the full list, and `prepare` turns it into a payload whose key tells the reducer
 * which case applies. One method is added to the stored ones, while a list replaces them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createDeepEqualSelector, createRecordReader, mapById, reuseEqualParts, storeRecords } from '@/library';

/** A payment method of the member, such as a debit card. */
export interface FundingMethod {
  id: string;
  type: 'card' | (string & {});
  description: string;
}

export type FundingReply = { funding_methods: FundingMethod[] } | { funding_method: FundingMethod };

const readMethod = createRecordReader<FundingMethod>({ id: 'id', type: 'text', description: 'label' });
const readMethods = createRecordReader<{ funding_methods: FundingMethod[] }>({ funding_methods: [readMethod] });

interface FundingState {
  /** True once all payment methods have been fetched. */
  isKnown: boolean;
  fundingMethods: Record<string, FundingMethod>;
}

const initialState: FundingState = { isKnown: false, fundingMethods: {} };

type Received = { funding: FundingMethod } | { fundings: FundingMethod[] };

const slice = createSlice({
  name: 'funding',
  initialState,
  reducers: {
    receive: {
      // The key decides, not the number of methods: a `funding_methods` list with a single entry
      // still counts as the full list.
      prepare: (reply: FundingReply): { payload: Received } => ({
        payload:
          'funding_method' in reply
            ? { funding: readMethod(reply.funding_method) }
            : { fundings: readMethods(reply).funding_methods },
      }),
      reducer(state, { payload }: PayloadAction<Received>) {
        if ('funding' in payload) {
          // `isKnown` stays as it is, because a single method says nothing about the others.
          storeRecords(state.fundingMethods, [payload.funding]);
        } else {
          state.isKnown = true;
          state.fundingMethods = reuseEqualParts(state.fundingMethods, mapById(payload.fundings));
        }
      },
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithFunding {
  funding: FundingState;
}

export const selectAreCardsLoaded = ({ funding }: StateWithFunding) => funding.isKnown;

/**
 * `filter` returns a new array, so `sort` doesn't reorder anything in the store. Descriptions are
 * compared by character code, which puts "Zoo" before "apple".
 */
export const selectCards = createDeepEqualSelector(
  [({ funding }: StateWithFunding) => funding.fundingMethods],
  (methods) =>
    Object.values(methods)
      .filter(({ type }) => type === 'card')
      .sort((one, other) => (one.description < other.description ? -1 : 1)),
);
