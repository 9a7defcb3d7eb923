/*
 * Keeps ACH payments and scheduled ACH payments in two separate maps by id. Both slices listen to
 * the `receive` action of the dual approvals slice, and each takes its own kind of payment from
 * the same payload. They have no actions of their own, so dispatching `receive` is what fills
 * them.
 */
import { createSlice } from '@reduxjs/toolkit';
import { dualApprovalsActions } from '../dualApprovals/slice';
import { storeRecords } from '../recordsById';
import type { ACHPaymentRecord } from './achPayment';

export type ScheduledACHPayment = Pick<
  ACHPaymentRecord,
  'id' | 'amount' | 'memo' | 'recurring_rule' | 'institution_account' | 'recipient' | 'created_at'
>;

const noPayments: { byId: Record<string, ACHPaymentRecord> } = { byId: {} };
const noScheduledPayments: { byId: Record<string, ScheduledACHPayment> } = { byId: {} };

// ACH payments are only received as part of approval requests.

const achPayments = createSlice({
  name: 'achPayments',
  initialState: noPayments,
  reducers: {},
  extraReducers: (builder) => {
    builder.addCase(dualApprovalsActions.receive, ({ byId }, { payload }) => {
      // A request without an `ach_payment` yields an empty array, which `flatMap` drops, so only
      // real payments reach `storeRecords`.
      storeRecords(
        byId,
        payload.flatMap(({ ach_payment }) => ach_payment ?? []),
      );
    });
  },
});

const scheduledACHPayments = createSlice({
  name: 'scheduledACHPayments',
  initialState: noScheduledPayments,
  reducers: {},
  extraReducers: (builder) => {
    builder.addCase(dualApprovalsActions.receive, ({ byId }, { payload }) => {
      const payments = payload.flatMap(({ created_at, scheduled_ach_payment }): ScheduledACHPayment[] => {
        if (!scheduled_ach_payment) {
          return [];
        }
        const { id, amount, memo, recurring_rule, institution_account, recipient } = scheduled_ach_payment;
        // `created_at` is taken from the approval request, not from the payment, whose own value
        // is left behind.
        return [{ id, amount, memo, recurring_rule, institution_account, recipient, created_at }];
      });
      storeRecords(byId, payments);
    });
  },
});

export const reducers = { achPayments: achPayments.reducer, scheduledACHPayments: scheduledACHPayments.reducer };
