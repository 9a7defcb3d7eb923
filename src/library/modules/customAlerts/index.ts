export { customAlertForm } from './form';
export { useCustomAlertForm, useCustomAlertTerms } from './hooks';
export { parseTerms } from './terms';
