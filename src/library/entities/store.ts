/*
 * Merges the reducers of all entity slices into one map and builds the root reducer, the state
 * type and a store from it. Each slice module exports an object keyed by state name, so spreading
 * it puts its state at the top level, where selectors such as those of `savvyMoney` and
 * `subscriptions` look for it. The keys must be unique, because a later spread silently replaces
 * an earlier reducer with the same key.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { reducers as accounts } from './accounts/slice';
import { reducers as achCompanies } from './achCompanies/slice';
import { reducers as achPayments } from './achPayments/slice';
import { reducers as cardLimits } from './cardLimits/slice';
import { reducers as dualApprovals } from './dualApprovals/slice';
import { reducers as features } from './features/slice';
import { reducers as fedwireTemplates } from './fedwireTemplates/slice';
import { reducers as institution } from './institution/slice';
import { reducers as limits } from './limits/slice';
import { reducers as onboarding } from './onboarding/slice';
import { reducers as recipients } from './recipients/slice';
import { reducers as savvyMoney } from './savvyMoney/slice';
import { reducers as subscriptions } from './subscriptions/slice';
import { reducers as paymentJournal } from './transfers/paymentJournal';
import { reducers as transfers } from './transfers/slice';
import { reducers as user } from './user/slice';
import { reducers as userAlerts } from './userAlerts/slice';
import { reducers as wires } from './wires/slice';

/** The library's reducers by state key, to be combined with those of the host application. */
export const reducers = {
  ...institution,
  ...user,
  ...accounts,
  ...features,
  ...fedwireTemplates,
  ...wires,
  ...limits,
  ...onboarding,
  ...recipients,
  ...savvyMoney,
  ...cardLimits,
  ...achCompanies,
  ...achPayments,
  ...dualApprovals,
  ...transfers,
  ...paymentJournal,
  ...userAlerts,
  ...subscriptions,
};

export const rootReducer = combineReducers(reducers);

/**
 * Derived from the reducers, so a slice added to `reducers` appears here without further changes.
 */
export type LibraryState = ReturnType<typeof rootReducer>;

/** Creates the store for a host application that doesn't provide one. */
export function setupStore(preloadedState?: Partial<LibraryState>) {
  // Slices that are missing from `preloadedState` start with their own initial state.
  return configureStore({ reducer: rootReducer, preloadedState });
}
