export { bindField } from './boundElements';
export { BaseForm as localizeNaiveForm, Form, type FormHandle } from './Form';
export type { FormAction, SubmitCallback } from './useSubmission';
