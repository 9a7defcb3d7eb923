/*
 * Lists the member's account numbers and, if a feature flag allows it, offers a row that opens the
 * drawer for linking another one. The rows come from `useMemberships`, which requests the linked
 * accounts on mount and puts the primary number from the session in front. Rows take precedence
 * over the request's state, so the placeholder with its error and empty texts is used only while
 * there is nothing to list.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { RowList } from '@/ui/lists/RowList';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { MembershipField } from './MembershipField';
import { useLinkAccountDrawer } from './useLinkAccountDrawer';
import { useMemberships } from './useMemberships';

export function Membership() {
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  // The rows are split off, so that only `outcome` and `reload` are spread into the placeholder. A
  // member with a primary number and no linked ones has one row, so the list shows even if the
  // request fails.
  const { membershipConfig, ...request } = useMemberships();
  const canLink = useFeature().isMobileEnabled('mobile_link_account_v2');
  return (
    <ScrollView contentContainerStyle={[styles.content, bottomPadding]}>
      {membershipConfig.length > 0 ? (
        <RowList items={membershipConfig} renderRow={(membership) => <MembershipField {...membership} />} />
      ) : (
        <ListPlaceholder
          {...request}
          errorMessage={t(
            'edit-profile-error-load-memberships',
            'We cannot load your memberships. Please tap to try again.',
          )}
        >
          <TextComponent p1>{t('edit-profile-label-empty', 'List empty')}</TextComponent>
        </ListPlaceholder>
      )}
      {canLink && <LinkMembershipRow />}
    </ScrollView>
  );
}

/**
 * A component of its own, so that the drawer hook runs only when the feature flag is on. The hook
 * couldn't be called conditionally inside `Membership`.
 */
function LinkMembershipRow() {
  const { t } = useL10n();
  const drawer = useLinkAccountDrawer();
  return (
    <VTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('edit-profile-button-label-verbose-link-account', 'Tap to link another account')}
      accessibilityHint={t('edit-profile-button-hint-link-account', 'Tap to link another membership account')}
      onPress={() => {
        drawer.open();
        logFirebaseEvent('tap_link_account');
      }}
      style={styles.link}
    >
      <Icon icon="plus-circle" size={20} color={Colors.SECONDARY} />
      <TextComponent p1 semiBold secondary shrink>
        {t('edit-profile-button-label-link-account', 'Link another account')}
      </TextComponent>
    </VTouchableOpacity>
  );
}

/**
 * The icon is only 20 high, so `minHeight` gives the link row a larger touch area. `alignSelf`
 * keeps that area as wide as its content instead of the full column.
 */
const styles = StyleSheet.create({
  content: { ...COLUMN, paddingHorizontal: 20 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 44, marginTop: 12 },
});
