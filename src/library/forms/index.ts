export { createForm } from './createForm';
export { createFormState, type FieldPath, type FieldValue, type FormState, registerErrorPresenter } from './formState';
export { type Form, useFormReader } from './useFormReader';
