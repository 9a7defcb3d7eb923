/*
 * Combines the reducers of the library, the older ones and those of the slices into a single root
 * reducer, and derives the type of the state from it. The property names in `Reducers` become the
 * keys of the state, which selectors and the persistor use to find a slice, so renaming one
 * affects them too.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { reducer as l10n } from '@/l10n';
import { reducers as libraryReducers } from '@/library';
import { olderReducers } from './older/reducers';
import { reducer as accountHolds } from './slices/accountHolds';
import { reducer as appLoading } from './slices/appLoading';
import { reducer as appRating } from './slices/appRating';
import { reducer as billPay } from './slices/billPay';
import { reducer as biometrics } from './slices/biometrics';
import { reducer as cardControls } from './slices/cardControls';
import { reducer as cardTravelNotes } from './slices/cardTravelNotes';
import { reducer as funding } from './slices/funding';
import { reducer as introduction } from './slices/introduction';
import { reducer as knownRecipients } from './slices/knownRecipients';
import { reducer as localSettings } from './slices/localSettings';
import { reducer as m2m } from './slices/m2m';
import { reducer as memberships } from './slices/memberships';
import { reducer as messaging } from './slices/messaging';
import { reducer as mfa } from './slices/mfa';
import { reducer as navigation } from './slices/navigation';
import { reducer as organization } from './slices/organization';
import { reducer as orgRoles } from './slices/orgRoles';
import { reducer as orgUsers } from './slices/orgUsers';
import { reducer as passwordValidators } from './slices/passwordValidators';
import { reducer as pendingTransactions } from './slices/pendingTransactions';
import { reducer as scheduledTransfers } from './slices/scheduledTransfers';
import { reducer as session } from './slices/session';
import { reducer as statements } from './slices/statements';
import { reducer as stopPayments } from './slices/stopPayments';
import { reducer as support } from './slices/support';
import { reducer as toasts } from './slices/toasts';
import { reducer as transactions } from './slices/transactions';
import { reducer as userProfiles } from './slices/userProfiles';

/** The application's own reducers by state key, without those of the library. */
export const Reducers = {
  ...olderReducers,
  accountHolds,
  appLoading,
  appRating,
  billPay,
  biometrics,
  cardControls,
  cardTravelNotes,
  funding,
  introduction,
  knownRecipients,
  l10n,
  localSettings,
  m2m,
  memberships,
  messaging,
  mfa,
  navigation,
  organization,
  orgRoles,
  orgUsers,
  passwordValidators,
  pendingTransactions,
  scheduledTransfers,
  session,
  statements,
  stopPayments,
  support,
  toasts,
  transactions,
  userProfiles,
};

/**
 * The later spread wins, so the application's reducer would be used for a key that both objects
 * contain. After a reset, the state passed in has only the kept slices. The reducers of the
 * missing ones are then called with undefined, which makes them return their initial state.
 */
export const reducers = combineReducers({ ...libraryReducers, ...Reducers });

/**
 * Inferred from the combined reducer, so a slice that is added to `Reducers` appears here without
 * a declaration of its own.
 */
export type RootState = ReturnType<typeof reducers>;
