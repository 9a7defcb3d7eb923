export { type DirectDepositEnrollment, directDepositEnrollmentForm, directDepositValidationSchema } from './form';
export {
  useDirectDepositManualForm,
  useGetDirectDepositManualEnrollmentDocument,
  useGetDirectDepositSSOToken,
  useSensitiveDataDisplay,
} from './hooks';
