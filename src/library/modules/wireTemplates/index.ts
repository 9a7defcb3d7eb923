export { useReviewDetails, useTemplateDetails } from './details';
export {
  METHOD_OPTIONS,
  methodSelectorForm,
  sendViaTemplateForm,
  transformApiTemplateToForm,
  upsertTemplateForm,
} from './forms';
export {
  bootstrap,
  getDestinationAccountPreview,
  TEMPLATE_UPDATED_FLASH_DURATION,
  useAddOrCreateTemplateForm,
  useConditionalDetails,
  useData,
  useFedwireTemplatePreview,
  useMethodSelector,
  useSubmitSendViaTemplateForm,
  useTemplateSelector,
  useTemplateUpdated,
  useWirePermissions,
  useWireReasons,
} from './hooks';
export { useCreateOrEditTemplate, useCreateWireViaTemplate } from './requests';
export type { TemplateWithRecipient } from './selectors';
