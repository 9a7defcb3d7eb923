/*
 * Serves the `Cards` route with the card controls if their feature flag is on, and with the older
 * list otherwise.
 */
import { useFeature } from '@/library';
import { CardScreen } from '../older/CardScreen';
import { CardControlsScreen } from './CardControlsScreen';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Cards: undefined;
  }
}

export function CardsScreen() {
  const { isMobileEnabled } = useFeature();
  return isMobileEnabled('mobile_card_controls') ? <CardControlsScreen /> : <CardScreen />;
}
