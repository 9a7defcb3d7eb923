export * as onboarding from '../entities/onboarding';
export * as dacop from './dacop';
export * as loanOptionality from './loanOptionality';
export * as transfers from './transfers';
