export {
  useDeleteTemplateRequest,
  useFedwireTemplates,
  useFetchTemplates,
  useOneFedwireTemplate,
} from './hooks';
export { selectFedwireTemplates, selectOneFedwireTemplate, selectSortedFedwireTemplateIds } from './selectors';
export { actions, type FedwireTemplateRecord } from './slice';
