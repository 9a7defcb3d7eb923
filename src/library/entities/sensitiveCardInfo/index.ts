export { type SensitiveCardInfo, useSensitiveCardInfo } from './hooks';
