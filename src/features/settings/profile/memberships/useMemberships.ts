import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useFetchMemberships } from '@/hooks/memberships/membershipRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { selectMemberships } from '@/store/slices/memberships';
import { selectUser } from '@/store/slices/session';

interface MembershipRow {
  id: string;
  title: string;
  membershipId: string;
  /** False for the primary membership. */
  deletable: boolean;
}

/** Returns the member numbers of the signed-in member, with the primary one first. */
export function useMemberships() {
  const { t } = useL10n();
  const linked = useSelector(selectMemberships);
  const primary = useSelector(selectUser)?.institution_user_identifier;
  const request = useFetchMemberships();
  const { send } = request;
  const reload = () => send(false);
  useEffect(() => send(false), [send]);

  const linkedTitle = t('edit-profile-list-title-account-number', 'Account number');
  const rows: MembershipRow[] = linked.map((membershipId) => ({
    // The prefix keeps ids unique, because the primary membership can also be in the linked list.
    id: `linked ${membershipId}`,
    title: linkedTitle,
    membershipId,
    deletable: true,
  }));
  if (primary) {
    const title = t('edit-profile-list-title-primary-account-number', 'Primary account number');
    rows.unshift({ id: primary, title, membershipId: primary, deletable: false });
  }
  return { membershipConfig: rows, outcome: useLastOutcome([request]), reload };
}
