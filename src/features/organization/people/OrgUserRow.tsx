/*
 * Draws one user as a row that can be pressed, with name, access level, e-mail address, status and
 * last login. The status also decides what a press does: it opens the reactivation drawer for a
 * deactivated user and the edit form for the others.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { type Translate, useL10n } from '@/l10n';
import { User } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';
import { getAccessLevel, type JoinedUser } from './orgUsers';
import { useReactivateUserDrawer } from './useReactivateUserDrawer';

function describeStatus({ status, lastLogin }: JoinedUser, t: Translate): string {
  // "Inactive" is the value in the data, but members read "Deactivated". Other statuses serve as
  // their own fallback text, and a missing status gives an empty text instead of a translation key
  // built from undefined.
  const text = status
    ? t(`access-manager-option-${status.toLowerCase()}`, status === 'Inactive' ? 'Deactivated' : status)
    : '';
  // The date is only used if there is a last login. For a user who has never signed in, the line
  // ends after the status.
  const date = new User({ last_login: lastLogin }).getLastLogin();
  return lastLogin ? `${text}  |  ${t('access-manager-label-last-login', `Last login: ${date}`, { date })}` : text;
}

/** Opens the form for editing the user. Deactivated users have to be reactivated first. */
export function OrgUserRow({ orgUser }: { orgUser: JoinedUser }) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // Prepared for every row, even for active users, because hooks can't be called conditionally.
  // The drawer only opens from onPress.
  const openReactivation = useReactivateUserDrawer(orgUser);
  // The defaults keep the word "undefined" out of the texts. If one part of the name is missing,
  // trim() below removes the space that joined them: "Bo" and "" give "Bo".
  const { id, firstName = '', lastName = '', email = '', status } = orgUser;
  const accessLevel = getAccessLevel(orgUser);
  return (
    <VTouchableOpacity
      testID="org-user-row"
      onPress={() => (status === 'Inactive' ? openReactivation() : navigate('AccessManagerEditUser', { id }))}
      style={styles.row}
    >
      <View style={styles.line}>
        <TextComponent p1 semiBold black style={styles.name}>
          {`${firstName} ${lastName}`.trim()}
        </TextComponent>
        <TextComponent p2 dark>
          {t(`access-manager-option-${accessLevel.toLowerCase()}`, accessLevel)}
        </TextComponent>
      </View>
      <TextComponent p2 dark>
        {allowAddressLineBreaks(email)}
      </TextComponent>
      <TextComponent p2 mediumGrey>
        {describeStatus(orgUser, t)}
      </TextComponent>
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { gap: 4, paddingVertical: 16, paddingHorizontal: 20 },
  // At a large font size, the name and the access level don't fit side by side.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  name: { flexShrink: 1 },
});
