/*
 * Shows what a card has paid to one merchant, with the latest data supplied by the subscriptions
 * module. The outer component provides the background and the loader, and the inner one reads the
 * data and arranges the parts. The card id and the merchant's name from the route are the key for
 * the lookup, and the results are handed down to small components that render the amount, the
 * savings and the list.
 */
import { StyleSheet, View } from 'react-native';
import { useCardDisplayName } from '@/hooks/cardControls/cards';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { type Dollars, formatUtils, modules } from '@/library';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Icon } from '@/ui/icon/Icon';
import { COLUMN, PAGE } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { PaymentHistory } from './PaymentHistory';
import { SubscriptionsLoader } from './SubscriptionsLoader';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * The merchant is identified by name, so the name must be passed exactly as the payment data
     * has it, not shortened or translated.
     */
    SubscriptionDetails: { cardId: string; merchantName: string };
  }
}

/** Payment history of a card with one merchant. */
export function SubscriptionDetails({ route }: ScreenProps<'SubscriptionDetails'>) {
  return (
    <View style={styles.screen}>
      <SubscriptionsLoader>
        <Subscription {...route.params} />
      </SubscriptionsLoader>
    </View>
  );
}

/**
 * Separate from the screen so that its hooks run when the loader renders its children, and not
 * before.
 */
function Subscription({ cardId, merchantName }: { cardId: string; merchantName: string }) {
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  // The hook returns a function that turns an id into a name. The result also serves as the test
  // below for whether the card is known.
  const cardName = useCardDisplayName()(cardId);
  const { paymentHistory, inferredYearlySavings } = modules.subscriptions.useMerchantPaymentHistory(
    cardId,
    merchantName,
  );
  // Comes after the history hook, because a hook must not be skipped in some renders.
  if (!cardName) {
    return <EmptyState statusText={t('card-controls-error-not-found', 'Card not found')} />;
  }
  // The amount at the top is that of the first entry in the history, and is undefined if the
  // history is empty. The content and the white panel both grow, so a short history still fills
  // the screen. The bottom padding is inside the panel, which keeps that area white too.
  return (
    <ScrollViewWithScrollContext
      // Makes the list focusable for scrolling with a keyboard, because it contains no buttons.
      tabIndex={0}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <MerchantInfo name={merchantName} amount={paymentHistory[0]?.amount} />
      <View style={styles.panel}>
        <View style={[styles.column, bottomPadding]}>
          <View style={styles.card}>
            <TextComponent p1 semiBold black>
              {t('card-subscriptions-label-card', 'Card')}
            </TextComponent>
            <TextComponent p1 mediumGrey style={styles.cardName}>
              {cardName}
            </TextComponent>
          </View>
          <CancelSubscription merchantName={merchantName} yearlySavings={inferredYearlySavings} />
          <PaymentHistory payments={paymentHistory} />
        </View>
      </View>
    </ScrollViewWithScrollContext>
  );
}

/**
 * The amount is optional because there may be no payment to take it from. It is passed to the
 * formatter as it is.
 */
function MerchantInfo({ name, amount }: { name: string; amount?: Dollars }) {
  return (
    <View style={styles.merchant}>
      <View style={styles.badge}>
        <Icon aria-hidden icon="shopping-bag" size={16} color={Colors.PRIMARY} />
      </View>
      <TextComponent h4 black centered accessibilityRole="header">
        {name}
      </TextComponent>
      <TextComponent black style={styles.amount}>
        {formatUtils.currency(amount, { hasDecimal: true })}
      </TextComponent>
    </View>
  );
}

/** Shows the possible savings. The bank can't cancel a subscription for the member. */
function CancelSubscription({ merchantName, yearlySavings }: { merchantName: string; yearlySavings: Dollars }) {
  const { t } = useL10n();
  // Rounded to whole dollars: 119.88 is shown as $120/yr, and anything below 0.50 as $0/yr.
  const savings = String(Math.round(yearlySavings));
  // Despite its title the box has no button. The savings and the name are given as parameters too,
  // because a translation can't use the values already inserted in the English fallback.
  return (
    <View style={styles.callout}>
      <TextComponent p1 bold primary>
        {t('card-subscriptions-title-cancel', 'Cancel Subscription')}
      </TextComponent>
      <TextComponent p2 mediumGrey>
        {t(
          'card-subscriptions-description-cancel',
          `You will save $${savings}/yr if you cancel your ${merchantName} subscription.`,
          { savings, merchantName },
        )}
      </TextComponent>
    </View>
  );
}

/**
 * The card row may wrap, so a long card name moves below its label instead of being squeezed
 * beside it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.NEUTRAL_GREY },
  content: { flexGrow: 1 },
  merchant: { ...PAGE, alignItems: 'center', gap: 8, paddingBottom: 20 },
  badge: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: Colors.PRIMARY_10,
  },
  amount: { fontSize: 32, lineHeight: 40 },
  panel: {
    flexGrow: 1,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  column: { ...COLUMN, gap: 20, paddingTop: 20, paddingHorizontal: 20 },
  card: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
  cardName: { flexShrink: 1 },
  callout: { gap: 4, padding: 16, borderRadius: 8, backgroundColor: Colors.PRIMARY_5 },
});
