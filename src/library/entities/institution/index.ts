export { institutionBootstrap } from '../../bootstraps/entityBootstraps';
export { useFetchInstitution, useInstitution, useInstitutionHelpers, useVAFItems } from './hooks';
