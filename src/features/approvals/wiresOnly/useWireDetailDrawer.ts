import { useSelector } from 'react-redux';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { WireDetailDrawer, type WireDetailParams } from './WireDetailDrawer';

interface WireDetails {
  title: string;
  wireId: string;
  /** Whether a member who may decide on the wire does so in the drawer. */
  showActionButtons: boolean;
}

/** Shows a stored wire where ACH payments aren't approved yet. */
export function useWireDetailDrawer({ title, wireId, showActionButtons }: WireDetails): DrawerController | undefined {
  const wire = useSelector((state: RootState) => entities.wires.selectWire(state, wireId));
  const dualApproval = useSelector((state: RootState) =>
    entities.dualApprovals.selectDualApprovalForWire(state, wireId),
  );
  const { canDecide } = useDecisionRights(dualApproval);
  const page: DrawerScreenDescriptor<WireDetailParams> | undefined = wire && {
    routeName: 'WireDetailDrawer',
    component: WireDetailDrawer,
    initialParams: { wire, dualApproval, showActionButtons: showActionButtons && canDecide },
    title,
    fullScreen: true,
  };
  const drawer = useDrawer(page ? [page] : []);
  return page && drawer;
}
