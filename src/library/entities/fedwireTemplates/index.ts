export {
  TEMPLATES,
  useDeleteTemplateRequest,
  useFedwireTemplates,
  useFetchTemplates,
  useOneFedwireTemplate,
} from './hooks';
export {
  selectAreFedwireTemplatesLoaded,
  selectFedwireTemplates,
  selectOneFedwireTemplate,
  selectSortedFedwireTemplateIds,
} from './selectors';
export { actions, type FedwireTemplateRecord } from './slice';
