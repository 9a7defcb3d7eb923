/*
 * Shows a feed entry that leads to subscription management, or nothing if the feature is not
 * enabled. It takes no props, so memo keeps it from rendering again along with its parent; its own
 * hooks can still update it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { FeedCard } from '@/ui/cards/FeedCard';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useIsSubscriptionManagementEnabled } from './useIsSubscriptionManagementEnabled';

/** Feed card that opens the recurring payments of the member's cards. */
export const SubscriptionCard = memo(function SubscriptionCard() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // The hook is called at each render, and the early return comes after the last hook, so the
  // order of hooks stays the same when the feature is switched on or off.
  if (!useIsSubscriptionManagementEnabled()) {
    return null;
  }
  // showCardSelection is set because this entry isn't tied to one card.
  return (
    <FeedCard
      style={styles.card}
      onPress={() => navigate('SubscriptionManagement', { showCardSelection: true, refreshCards: false })}
    >
      <View style={styles.texts}>
        <TextComponent p1 bold black>
          {t('feed-subscriptions-title', 'Card subscriptions')}
        </TextComponent>
        <TextComponent p2 mediumGrey>
          {t('feed-subscriptions-description', 'View and manage subscriptions across your cards.')}
        </TextComponent>
      </View>
      <Icon aria-hidden icon="chevron-right" size={24} color={Colors.MEDIUM_GREY} />
    </FeedCard>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 20 },
  texts: { flex: 1, gap: 4 },
});
