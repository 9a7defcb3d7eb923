export { createForm } from './createForm';
export { getIn, setIn } from './fieldPaths';
export { createFormState, type FieldPath, type FieldValue, type FormState, registerErrorPresenter } from './formState';
export { type Form, useLatestForm } from './useLatestForm';
