/*
 * Provides two notices about the delivery or replacement of a card. They hold no state and don't
 * check the card, so the caller decides when to show them. Both move with the shared layout
 * animation and fade out when the caller removes them.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { useL10n } from '@/l10n';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { LAYOUT_CONFIG } from '../cardLayout';

/** Notice for a card that has been shipped. */
export function CardOrdered() {
  const { t } = useL10n();
  // The icon is hidden from screen readers because the title beside it already says what it means.
  return (
    <Animated.View layout={LAYOUT_CONFIG} exiting={FadeOut} style={[styles.notice, styles.ordered]}>
      <View style={styles.title}>
        <Icon aria-hidden icon="check-circle" size={16} color={Colors.NEVER_RED} />
        <TextComponent p1 semiBold neverRed>
          {t('card-controls-shipping-title', 'Card ordered')}
        </TextComponent>
      </View>
      <TextComponent p1 dark>
        {t('card-controls-shipping-description', 'Your new card will arrive in 5-7 business days.')}
      </TextComponent>
    </Animated.View>
  );
}

/** Notice for a damaged card, which stays active until the replacement has arrived. */
export function CardDamaged() {
  const { t } = useL10n();
  // Has no box styles of its own beyond the margins, because AlertV2 draws the content. The member
  // has to contact Support, so no action is offered here.
  return (
    <Animated.View layout={LAYOUT_CONFIG} exiting={FadeOut} style={styles.notice}>
      <AlertV2
        kind="info"
        text={t(
          'card-controls-damaged-alert-description',
          'You marked this card as damaged. Contact Support to cancel it when your replacement card arrives.',
        )}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  notice: { marginHorizontal: 20, marginBottom: 20 },
  ordered: { gap: 8, padding: 20, borderRadius: 12, backgroundColor: Colors.PRIMARY_MIX_WHITE_80 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
