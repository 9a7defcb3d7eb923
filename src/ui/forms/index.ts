export { Form, type FormHandle } from './Form';
export { formAdapters } from './formAdapters';
export { Listeners } from './Listeners';
export { makeField } from './makeField';
export { SubmitErrorToast } from './SubmitErrorToast';
export { validation } from './validation';
