/*
 * Supplies the general offer for members without targeted promotions. A low-priority refresh of
 * the feed fetches the list into the store, one offer is picked from it at random, and a press
 * opens that offer inside the app.
 */
import { useMemo } from 'react';
import type { AccessibilityProps } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { isWebUrl } from '@/features/partners';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchOffers } from '@/hooks/offers/offerRequests';
import { useToasts } from '@/hooks/useToasts';
import { offerByLocation } from '@/store/older/selectors';
import type { RootState } from '@/store/reducers';
import { FeedEvents } from '../refresh/FeedEvents';
import { useFeedEvent } from '../refresh/useFeedEvent';
import { usePromotionLabels } from './usePromotionLabels';

/** Returns a random offer, which stays the same until a new list of offers arrives. */
function useRandomWelcomeOffer() {
  const store = useStore<RootState>();
  const offers = useSelector((state: RootState) => state.offers.data);
  // The pick depends on the list alone. Inside useSelector, it would be drawn again on each change
  // of the store, and the offer would jump.
  return useMemo(() => (offers.length > 0 ? offerByLocation(store.getState(), 'welcome') : undefined), [offers, store]);
}

export function useOfferContainer() {
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  const { offerTitle, offerLabel, offerHint, learnMoreLabel, toastError } = usePromotionLabels();
  const offer = useRandomWelcomeOffer();
  const { send } = useFetchOffers();
  useFeedEvent(FeedEvents.REFRESH_LOW_PRIORITY, () => send());

  const { title, description, action_text, url } = offer ?? {};
  const onPress = () => {
    // A missing URL, or one that isn't a web address, gives an error message. The tap is logged in
    // both cases.
    if (url && isWebUrl(url)) {
      navigate('Webview', { uriParams: { uri: url }, title: title || offerTitle });
    } else {
      throwToast({ kind: 'error', message: toastError });
    }
    logFirebaseEvent('tap_offer', title ?? undefined);
  };
  // Missing parts become empty lines: a title "One" without a description gives "One", an empty
  // line and the link text.
  const accessibilityProps: AccessibilityProps = {
    accessibilityRole: 'link',
    accessibilityLabel: offerLabel([title, description, action_text || learnMoreLabel].join('\n')),
    accessibilityHint: offerHint,
  };
  return { offer, onPress, accessibilityProps };
}
