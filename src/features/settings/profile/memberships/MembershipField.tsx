/*
 * Shows one account number as a profile row, with a trash icon on those that may be unlinked. The
 * icon only opens a confirmation drawer, and the delete request is sent once the member confirms
 * there.
 */
import { logFirebaseEvent } from '@/analytics';
import { useDeleteMembership } from '@/hooks/memberships/membershipRequests';
import { useL10n } from '@/l10n';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { ProfileRow } from '../ProfileRow';

interface MembershipFieldProps {
  title: string;
  /**
   * Serves both as the text shown in the row and as the key that the delete request sends.
   */
  membershipId: string;
  /**
   * If false, the row gets `false` as its action instead of the unlink button.
   */
  deletable: boolean;
}

export function MembershipField({ title, membershipId, deletable }: MembershipFieldProps) {
  return (
    <ProfileRow
      title={title}
      value={membershipId}
      action={deletable && <UnlinkButton title={title} membershipId={membershipId} />}
    />
  );
}

/**
 * Split from the row so that the request and drawer hooks run only for deletable memberships. Each
 * button has its own drawer.
 */
function UnlinkButton({ title, membershipId }: Omit<MembershipFieldProps, 'deletable'>) {
  const { t } = useL10n();
  const { deleteMembership, loading } = useDeleteMembership();
  const drawer = useSimpleConfirmationDrawer({
    title: t('edit-profile-title-unlink', 'Unlink account?'),
    description: t('edit-profile-description-unlink', 'Are you sure you want to unlink this account?'),
    confirmLabel: t('edit-profile-button-label-unlink-confirm', 'Yes, unlink'),
    cancelLabel: t('edit-profile-button-label-unlink-cancel', 'Cancel'),
    confirmAction: () => {
      // The result isn't awaited here, so the event below records the confirmation and not a
      // successful unlink.
      deleteMembership(membershipId);
      logFirebaseEvent('tap_unlink_membership');
    },
    loading,
  });
  return (
    <Icon
      icon="trash-2"
      size={20}
      color={Colors.MEDIUM_GREY}
      accessibilityLabel={`${t('edit-profile-button-label-unlink', 'Unlink account')}: ${title} ${membershipId}`}
      accessibilityHint={t('edit-profile-button-hint-unlink', 'Tap to unlink this account')}
      onPress={drawer.open}
    />
  );
}
