export { actions, type CardLimitsRecord, cardLimitsAdapter } from './slice';
