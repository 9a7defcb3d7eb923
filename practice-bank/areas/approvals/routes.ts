import type { Area } from '../../server/area.ts';
import { refuse } from '../../server/refusals.ts';
import { createWires } from '../wires/records.ts';
import { type Approval, createApprovals } from './records.ts';

/** What the people of an organisation ask each other to approve. */
export const approvals: Area = (api, bank) => {
  const [book, wires] = [bank.records(createApprovals), bank.records(createWires)];
  const tell = (id = '') => bank.members.get(id)?.user ?? null;

  const serve = (path: string, isListed: (approval: Approval) => boolean) =>
    api.get(path, async ({ memberId }) => {
      if (!tell(memberId)?.org_uuid) {
        throw refuse(403, 'permission_denied', 'Only businesses approve payments.');
      }
      const approval_requests = book
        .list(memberId)
        .filter(isListed)
        .map(({ id: uuid, requester, responder, wire: wireId }) => {
          const wire = wires.get(memberId, wireId);
          const { created_at } = wire;
          return { uuid, created_at, requester: tell(requester), responder: tell(responder), wire };
        });
      return { approval_requests };
    });
  serve('/approval_requests/', ({ responder }) => !responder);
  serve('/responded_approval_requests', ({ responder }) => Boolean(responder));
};
