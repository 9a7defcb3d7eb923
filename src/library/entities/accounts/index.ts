export { accountsBootstrap } from '../../bootstraps/entityBootstraps';
export * from './groups';
export * from './hooks';
export * from './selectors';
export * from './transferPartners';
