export {
  TEMPLATES,
  useDeleteTemplateRequest,
  useFedwireTemplates,
  useFetchTemplates,
  useOneFedwireTemplate,
} from './hooks';
export {
  selectAreFedwireTemplatesKnown,
  selectFedwireTemplates,
  selectOneFedwireTemplate,
  selectSortedFedwireTemplateIds,
} from './selectors';
export { actions, type FedwireTemplateRecord } from './slice';
