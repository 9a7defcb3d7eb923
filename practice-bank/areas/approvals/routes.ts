import type { Bank } from '../../bank.ts';
import { type Area, refusal } from '../../server/area.ts';

/** A payment that a colleague has asked for, and whoever has answered. */
interface Approval {
  uuid: string;
  wire: string;
  requester: string;
  responder?: string;
}

const APPROVALS: Approval[] = [
  { uuid: 'approval-timber', wire: 'wire-birch-1', requester: 'member-vera' },
  { uuid: 'approval-saws', wire: 'wire-birch-2', requester: 'member-carl' },
  { uuid: 'approval-freight', wire: 'wire-birch-3', requester: 'member-vera', responder: 'member-carl' },
];

function describe({ wire: wireId, requester, responder, uuid }: Approval, { members, wires }: Bank) {
  const wire = wires.find(({ id }) => id === wireId);
  const tell = (id = '') => members.get(id)?.user ?? null;
  return { uuid, created_at: wire?.created_at, requester: tell(requester), responder: tell(responder), wire };
}

/** What the people of an organisation ask each other to approve. */
export const approvals: Area = (api, bank) => {
  const serve = (path: string, isListed: (approval: Approval) => boolean) =>
    api.get(path, async ({ memberId = '' }, reply) =>
      bank.members.get(memberId)?.user.org_uuid
        ? { approval_requests: APPROVALS.filter(isListed).map((approval) => describe(approval, bank)) }
        : reply.code(403).send(refusal('permission_denied', 'Only businesses approve payments.')),
    );
  serve('/approval_requests/', ({ responder }) => !responder);
  serve('/responded_approval_requests', ({ responder }) => Boolean(responder));
};
