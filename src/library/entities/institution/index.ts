export { institutionBootstrap } from '../../bootstraps/entityBootstraps';
export { API as institutionAPI } from './api';
export {
  useFetchInstitution,
  useInstitution,
  useInstitutionFetchOutcome,
  useInstitutionHelpers,
  useVAFItems,
} from './hooks';
export { type InstitutionRecord, readInstitution, type VAFApp } from './institution';
export type { BottomBarItem, MobileNavigation, MoreBlock, MoreItem } from './mobileNavigation';
export { selectInstitution, selectVAFItems } from './selectors';
