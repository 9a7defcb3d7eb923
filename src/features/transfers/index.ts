export { DetailRow } from './shared/DetailRow';
export { Header } from './shared/Header';
export { SelectAmount } from './shared/SelectAmount';
export { StepScreen } from './shared/StepScreen';
export { TransferScreenNames } from './shared/TransferScreenNames';
export { useRefreshAfterTransfer } from './shared/useRefreshAfterTransfer';
export { useReviewScreenHelpers } from './shared/useReviewScreenHelpers';
export type { PresetAmount } from './shared/useSelectAmountDrawer';
export { useTransfersNavigation } from './shared/useTransfersNavigation';
