export { customAlertForm } from './form';
export { useCustomAlertForm, useCustomAlertTerms } from './hooks';
export { type DescribedQuery, parseTerms, type Term } from './terms';
