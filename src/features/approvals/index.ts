export { useTransactionDetailDrawer } from './details/useTransactionDetailDrawer';
export { useWireLabels } from './details/useWireLabels';
export { useWireDetailDrawer } from './wiresOnly/useWireDetailDrawer';
