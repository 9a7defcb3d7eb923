export * as loanOptionality from './loanOptionality';
