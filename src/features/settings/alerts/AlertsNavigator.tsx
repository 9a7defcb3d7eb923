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

/** The list of all alerts or, without the `enhanced_alerts` feature, the menu of the older alert types. */
export function AlertsNavigator() {
  return (
    <TabScreen backgroundColor={Colors.NEUTRAL_GREY}>
      {useFeature().featureEnabled('enhanced_alerts') ? <UserAlertsScreen /> : <AlertsMenuScreen />}
    </TabScreen>
  );
}
