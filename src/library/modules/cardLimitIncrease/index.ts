export { type CardLimitIncreaseValues, cardLimitIncreaseForm, type MaximumLimits } from './form';
export {
  hasLimitIncreaseFeature,
  useCardLimitIncreaseForm,
  useCardLimitIncreaseInitialValues,
  useCardLimitIncreaseValidationSchema,
} from './hooks';
