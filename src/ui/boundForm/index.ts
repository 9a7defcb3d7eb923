export { bindField } from './boundElements';
export { Form, type FormHandle, NaiveForm as localizeNaiveForm } from './Form';
export type { FormAction, SubmitCallback } from './useSubmission';
