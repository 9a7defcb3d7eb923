/*
 * Shows the permissions heading and decides which links to existing limits stand next to it. Each
 * link needs its feature and some limits in the store, and pressing it opens the matching drawer
 * from `LimitDrawers`.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Subheading } from '@/ui/screens/Subheading';
import { TextComponent } from '@/ui/text/TextComponent';
import { useACHLimitsDrawer, useWireLimitsDrawer } from './LimitDrawers';
import {
  selectOrgACHLimits,
  selectOrgUsersWithACHLimits,
  selectOrgUsersWithWireLimits,
  selectOrgWireLimits,
} from './limits';

/**
 * `hitSlop` extends the touch area by 12 above and below the line of text without changing the
 * layout.
 */
function LimitsLink({ text, onPress }: { text: string; onPress(): void }) {
  return (
    <VTouchableOpacity onPress={onPress} hitSlop={{ top: 12, bottom: 12 }}>
      <TextComponent p1 link>
        {text}
      </TextComponent>
    </VTouchableOpacity>
  );
}

/** Heading of the permissions, with links to the existing wire and ACH limits. */
export function PermissionHeader() {
  const { t } = useL10n();
  const { featureEnabled } = useFeature();
  const hasOrgAchLimits = useSelector(selectOrgACHLimits).length > 0;
  const hasOrgWireLimits = useSelector(selectOrgWireLimits).length > 0;
  const hasUserAchLimits = useSelector(selectOrgUsersWithACHLimits).length > 0;
  const hasUserWireLimits = useSelector(selectOrgUsersWithWireLimits).length > 0;
  // Both drawer hooks run even if their links stay hidden, because hooks can't be called
  // conditionally.
  const openAchLimits = useACHLimitsDrawer();
  const openWireLimits = useWireLimitsDrawer();

  // The two rules differ. ACH needs limits of the organization and of a user, while for wires
  // either is enough. With user limits of 5 for both and none for the organization, only the wire
  // link appears.
  const areAchLimitsShown = featureEnabled('ach') && hasOrgAchLimits && hasUserAchLimits;
  const areWireLimitsShown = featureEnabled('wires') && (hasOrgWireLimits || hasUserWireLimits);
  // The bar is a separator, so it is drawn only between two visible links.
  return (
    <View style={styles.header}>
      <Subheading text={t('access-manager-title-permissions', 'Permissions')} />
      <View style={styles.links}>
        {areWireLimitsShown && (
          <LimitsLink text={t('access-manager-title-wire-limits', 'Wire limits')} onPress={openWireLimits} />
        )}
        {areWireLimitsShown && areAchLimitsShown && <TextComponent p1>|</TextComponent>}
        {areAchLimitsShown && (
          <LimitsLink text={t('access-manager-title-ach-limits', 'ACH limits')} onPress={openAchLimits} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'flex-end',
    columnGap: 8,
    // Same margins as the heading next to the links.
    marginTop: 12,
    marginBottom: 16,
  },
});
