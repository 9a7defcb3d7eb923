/*
 * Shows a promotional image in the feed that can be pressed, if targeted promotions are enabled.
 * The image is requested with signed headers, and its load and error callbacks set the one state
 * that expands or removes the banner. A press first fetches the destination and then hands it to
 * useOpenPromotion, provided that the screen is still focused.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useStore } from 'react-redux';
import { API_VERSION } from '@/api/constants';
import { getSignedHeaders } from '@/api/signature';
import { useMarketingImage } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { RemoteImage } from '@/platform/RemoteImage';
import type { RootState } from '@/store/reducers';
import { selectSecret, selectToken } from '@/store/slices/session';
import { ExpandWhenLoaded } from '../cards/ExpandWhenLoaded';
import { useIsMarketingBannerEnabled } from './PromotionalCard';
import { useOpenPromotion } from './useOpenPromotion';
import { usePromotionLabels } from './usePromotionLabels';

const MARKETING_BANNER_IMAGE_TARGET_ADDRESS = '8c8dadb5-e8df-4a1f-8ad1-060a9972062d';
const BANNER_IMAGE_WIDTH = 300;
const BANNER_IMAGE_HEIGHT = 50;
const BANNER_IMAGE_ANIMATION_DURATION = 250;
const SPACE_BELOW = 20;

const { API_URL } = buildConfiguration;
const uriPrefix = API_URL ? new URL(API_URL).origin : '';

/**
 * Banner is a component of its own, so that its hooks, including the one for the image, don't run
 * while the feature is off.
 */
export const MarketingBannerImage = memo(function MarketingBannerImage() {
  return useIsMarketingBannerEnabled() ? <Banner /> : null;
});

/** Returns the headers that sign the image request. The reference is stable, because a new one reloads the image. */
function useImageHeaders() {
  // Reads the store without subscribing to it. The initializer of useState runs once per mount, so
  // a later change of the token neither renders the banner again nor changes the headers.
  const store = useStore<RootState>();
  const [headers] = useState(() => ({
    ...getSignedHeaders(selectToken(store.getState()), selectSecret(store.getState())),
    'API-Version': API_VERSION,
  }));
  return headers;
}

/** The banner expands once its image has loaded, and is removed if loading fails. */
function Banner() {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const { imageLabel, imageHint } = usePromotionLabels();
  const headers = useImageHeaders();
  const { imageUrl, getResolvedDestinationDetails } = useMarketingImage(MARKETING_BANNER_IMAGE_TARGET_ADDRESS);
  const { isFocused } = useNavigation();
  const openPromotion = useOpenPromotion();
  // Has to stay below the hooks, which must all run on each render.
  if (state === 'failed') {
    return null;
  }
  const onPress = async () => {
    // A failed fetch becomes an empty result, so the press then does nothing and no rejection is
    // left unhandled.
    const { destination, linkEnum } = await getResolvedDestinationDetails().catch(() => NO_DESTINATION);
    // The member may have opened another screen while the URL was being fetched.
    if (destination && isFocused()) {
      openPromotion(destination, linkEnum);
    }
  };
  return (
    <ExpandWhenLoaded
      isOpen={state === 'loaded'}
      height={BANNER_IMAGE_HEIGHT + SPACE_BELOW}
      durationMs={BANNER_IMAGE_ANIMATION_DURATION}
    >
      <TouchableOpacity
        accessibilityRole="imagebutton"
        accessibilityLabel={imageLabel}
        accessibilityHint={imageHint}
        disabled={state === 'loading'}
        onPress={onPress}
      >
        <RemoteImage
          uri={uriPrefix + imageUrl}
          headers={headers}
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={styles.image}
          testID="feed-marketing-image"
        />
      </TouchableOpacity>
    </ExpandWhenLoaded>
  );
}

/**
 * Read only when a press fails, long after the module has loaded, so it can stand below its use.
 */
const NO_DESTINATION = { destination: undefined, linkEnum: undefined };

const styles = StyleSheet.create({
  image: { width: BANNER_IMAGE_WIDTH, height: BANNER_IMAGE_HEIGHT, borderRadius: 4 },
});
