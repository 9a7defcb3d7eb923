/*
 * Lists the linked member numbers from the store, each with a button that unlinks it at once,
 * without asking for confirmation here. Each row sends its own request and reports the outcome in
 * a toast.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useDeleteMembership } from '@/hooks/memberships/membershipRequests';
import { useL10n } from '@/l10n';
import { utils } from '@/library';
import { selectMemberships } from '@/store/slices/memberships';
import { Button } from '@/ui/buttons/Button';
import { EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';

/** Linked member numbers of this institution. */
export function MembershipsList() {
  // The member number serves as the key, so the store must not contain duplicates. An empty list
  // renders nothing; the parent shows its placeholder instead.
  const memberships = useSelector(selectMemberships);
  return (
    <>
      {memberships.map((memberNumber, index) => (
        <EarlyTapGuardRow key={memberNumber} index={index}>
          <LinkedMemberNumber memberNumber={memberNumber} />
        </EarlyTapGuardRow>
      ))}
    </>
  );
}

function LinkedMemberNumber({ memberNumber }: { memberNumber: string }) {
  const { t } = useL10n();
  // Called in the row because hooks can't run inside the list's loop. The loading flag goes to the
  // button of this row.
  const { deleteMembership, loading } = useDeleteMembership();
  const unlink = () =>
    deleteMembership(memberNumber, {
      messaging: {
        toast: {
          success: t('member-number-toast-success-unlink', 'Member number unlinked.'),
          // A function, because the text depends on the server's response. The generic sentence is
          // passed along with the error.
          error: (error) =>
            utils.serializerErrorResponseToString(
              error,
              t('member-number-toast-error-unlink', 'Error unlinking member number.'),
            ),
        },
      },
    });
  return (
    <View style={styles.row}>
      <TextComponent p1 bold black style={styles.number}>
        {memberNumber}
      </TextComponent>
      <Button
        type="warning"
        label={t('account-management-button-unlink', 'Unlink')}
        loading={loading}
        centeredSpinner
        onPress={unlink}
      />
    </View>
  );
}

/**
 * The number grows to push the button to the far edge. If both don't fit, the button wraps onto
 * the next line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, paddingVertical: 8 },
  number: { flexGrow: 1 },
});
