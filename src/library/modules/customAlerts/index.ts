export { customAlertForm } from './form';
export { useCustomAlertForm, useCustomAlertTerms, useFormErrors } from './hooks';
export { parseTerms } from './terms';
