import { useFeature } from '@/library';
import { TabScreen } from '@/ui/screens/TabScreen';
import { Colors } from '@/ui/theme/Colors';
import { AlertsMenuScreen } from './overview/AlertsMenuScreen';
import { UserAlertsScreen } from './overview/UserAlertsScreen';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AlertsMenu: undefined;
  }
}

/** Every alert with whether it is on or, where the institution has only the older kinds, the way to those. */
export function AlertsNavigator() {
  return (
    <TabScreen backgroundColor={Colors.NEUTRAL_GREY}>
      {useFeature().featureEnabled('enhanced_alerts') ? <UserAlertsScreen /> : <AlertsMenuScreen />}
    </TabScreen>
  );
}
