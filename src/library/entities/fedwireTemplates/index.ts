export { useFetchTemplates } from './hooks';
export { actions, type FedwireTemplateRecord } from './slice';
