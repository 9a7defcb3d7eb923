export { useTransactionDetailDrawer } from './details/useTransactionDetailDrawer';
export { useWireLabels } from './details/useWireLabels';
export { useApprovalsToGive } from './useApprovalsToGive';
export { useWireDetailDrawer } from './wiresOnly/useWireDetailDrawer';
