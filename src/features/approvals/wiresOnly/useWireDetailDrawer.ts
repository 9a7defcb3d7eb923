import { useSelector } from 'react-redux';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { useDecisionRights } from '../decisions/useDecisionRights';
import { WireDetailDrawer, type WireDetailParams } from './WireDetailDrawer';

interface WireDetails {
  title: string;
  wireId: string;
  /** Adds "Reject" and "Approve" buttons if the member may decide on the wire. */
  showActionButtons: boolean;
}

/** Returns the drawer with a wire's details, or undefined if the wire isn't in the store. */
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
