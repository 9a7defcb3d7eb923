export * as onboarding from '../entities/onboarding';
export * as achPayments from './achPayments';
export * as cardLimitIncrease from './cardLimitIncrease';
export * as dacop from './dacop';
export * as loanOptionality from './loanOptionality';
export * as subscriptions from './subscriptions';
export * as transfers from './transfers';
export * as travelNotes from './travelNotes';
