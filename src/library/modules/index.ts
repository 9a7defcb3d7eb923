export * as loanOptionality from './loanOptionality';
export * as transfers from './transfers';
