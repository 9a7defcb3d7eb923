/*
 * Maps the event name of an onboarding step to what a press on it opens. Most names lead to a
 * screen through the map, while biometrics opens a drawer and is therefore handled apart.
 */
import { useEnhancedBiometricsContainer } from '@/features/auth';
import type { RouteName } from '@/hooks/navigation/routes';
import { useNavigateTo } from '@/hooks/navigation/useNavigate';
import { onboarding } from '@/library';

const { OnboardingEventName } = onboarding;

const SCREENS = new Map<string, RouteName>([
  [OnboardingEventName.LINK_EXTERNAL_ACCOUNT, 'AccountManagement'],
  [OnboardingEventName.ENABLE_ESTATEMENTS, 'PaperlessStatementsSetting'],
  [OnboardingEventName.ADD_SECONDARY_MFA, 'ManageMFADevices'],
  [OnboardingEventName.ADD_SUB_USERS, 'AccessManagerUserList'],
  [OnboardingEventName.ADD_ALERTS, 'AlertsMenu'],
  [OnboardingEventName.SET_UP_DIRECT_DEPOSIT, 'DirectDeposit'],
]);

/** Returns a function that opens the screen or drawer of an onboarding step. Unknown steps are ignored. */
export function useOnboardingEventHandler() {
  const navigateTo = useNavigateTo();
  const { drawer } = useEnhancedBiometricsContainer();
  return (eventName?: string) => {
    // The map is asked first. For example, ADD_ALERTS gives "AlertsMenu", while a missing name
    // finds no screen, isn't the biometrics event either, and so does nothing.
    const screen = SCREENS.get(eventName ?? '');
    if (screen) {
      navigateTo(screen);
    } else if (eventName === OnboardingEventName.ENABLE_BIOMETRICS) {
      drawer.open();
    }
  };
}
