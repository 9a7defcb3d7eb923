/*
 * Connects the targeted promotion card to its data and decides what a press does. The press
 * fetches the destination, logs the tap, checks that the feed is still focused, and then opens
 * either one of the app's screens or the destination itself.
 */
import { useNavigation } from '@react-navigation/native';
import type { AccessibilityProps } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import type { RouteName } from '@/hooks/navigation/routes';
import { useNavigateTo } from '@/hooks/navigation/useNavigate';
import { MarketingLinkEnum, useMarketingTarget } from '@/library';
import { useOpenPromotion } from './useOpenPromotion';
import { usePromotionLabels } from './usePromotionLabels';

const MARKETING_CARD_TARGET_ADDRESS = 'fbf81988-ebc3-4721-99c7-34824cdb0d71';

/**
 * Link types with a screen of their own. Others, such as account opening, go to useOpenPromotion,
 * which also needs the URL.
 */
const SCREENS = new Map<string, RouteName>([
  [MarketingLinkEnum.SettingsAlerts, 'AlertsMenu'],
  [MarketingLinkEnum.SettingsPaperless, 'PaperlessStatementsSetting'],
  [MarketingLinkEnum.DirectDeposit, 'DirectDeposit'],
]);

export function useMarketingCardContainer() {
  const { config: marketingConfig, getResolvedLinkUrl } = useMarketingTarget(MARKETING_CARD_TARGET_ADDRESS);
  const { marketingCardHint, marketingCardLabel, learnMoreLabel } = usePromotionLabels();
  const { isFocused } = useNavigation();
  const navigateTo = useNavigateTo();
  const openPromotion = useOpenPromotion();

  const onPress = async () => {
    // A rejected fetch and a missing function both give undefined, and the press then ends without
    // a log entry. This applies to links to screens too, although they don't use the URL.
    const destination = await getResolvedLinkUrl?.().catch(() => undefined);
    if (!destination) {
      return;
    }
    // Logged before the check for focus, so a tap counts even if the member has moved on.
    logFirebaseEvent('tap_offer', marketingConfig?.title);
    // The member may have opened another screen while the URL was being fetched.
    if (!isFocused()) {
      return;
    }
    const screen = SCREENS.get(marketingConfig?.linkEnum ?? '');
    if (screen) {
      navigateTo(screen);
    } else {
      openPromotion(destination, marketingConfig?.linkEnum);
    }
  };

  const { title = '', body = '', linkText } = marketingConfig ?? {};
  const accessibilityProps: AccessibilityProps = {
    accessibilityRole: 'link',
    accessibilityLabel: marketingCardLabel([title, body, linkText || learnMoreLabel].join('\n')),
    accessibilityHint: marketingCardHint,
  };
  return { marketingConfig, onPress, accessibilityProps };
}
