/*
 * Groups the service screens of an account in a stack of their own, nested in the app's
 * navigation. The route's `initialRouteName` selects the first screen after a check against
 * `SERVICES`. Whenever one of the screens gains focus, it installs its own back button in the
 * parent's header.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useGestureToggle } from '@/hooks/keyboard/useGestureToggle';
import type { ScreenProps } from '@/hooks/navigation/routes';
import type { LoanPayoff } from '@/library';
import { BackButton } from '@/ui/header/BackButton';
import { RequestCashiersCheck } from './cashiersCheck/RequestCashiersCheck';
import { LoanCalculator } from './payoff/LoanCalculator';
import { LoanPayoffResult } from './payoff/LoanPayoffResult';
import { EditAccountName } from './rename/EditAccountName';
import { returnsToAccountOverview } from './returnsToAccountOverview';
import { StopPayment } from './stopPayments/StopPayment';

/**
 * Four of the services need just the id of an account, while the payoff result receives the
 * complete `LoanPayoff`.
 */
type ServiceParameters = Record<
  'EditAccountName' | 'StopPayment' | 'RequestCashiersCheck' | 'LoanCalculator',
  { id: string }
> & {
  LoanPayoffResult: LoanPayoff;
};
type ServiceName = keyof ServiceParameters;

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** `screen` is the service to open, and `params` are its parameters. */
    AccountServices: { screen?: string; params?: object; initialRouteName?: string } | undefined;
  }
}

/**
 * The wrapped components are created once, when the module loads. Wrapping them during rendering
 * would give React a new component type each time, and the screens would lose their state.
 */
const SERVICES = {
  EditAccountName: returnsToAccountOverview(EditAccountName),
  StopPayment: returnsToAccountOverview(StopPayment, { stayOnPage: true }),
  RequestCashiersCheck: returnsToAccountOverview(RequestCashiersCheck),
  LoanCalculator,
  LoanPayoffResult,
};

const Stack = createNativeStackNavigator<ServiceParameters>();

/**
 * Narrows a free string to a known service. `Object.hasOwn` ignores inherited properties, so a
 * name such as "toString" is refused.
 */
function isServiceName(name: string | undefined): name is ServiceName {
  return name !== undefined && Object.hasOwn(SERVICES, name);
}

export function ServicesNavigator({ route }: ScreenProps<'AccountServices'>) {
  // This component is outside the stack that it renders, so `setOptions` changes the screen in the
  // parent navigator.
  const { setOptions } = useNavigation();
  const gestureEnabled = useGestureToggle();
  // For an unknown or absent name, the navigator gets `undefined` and starts with its first
  // screen, `EditAccountName`.
  const first = route.params?.initialRouteName;
  return (
    <Stack.Navigator
      initialRouteName={isServiceName(first) ? first : undefined}
      screenOptions={{ headerShown: false, gestureEnabled }}
      // The header belongs to the parent navigator, whose own back button would close all service screens at once.
      screenListeners={({ navigation }) => ({
        // Runs again on each change of screen, so the button always belongs to the visible one. On
        // the first screen of the stack there is nothing to go back to, and React Navigation
        // passes the action on to the parent.
        focus: () => setOptions({ headerLeft: () => <BackButton onPress={navigation.goBack} /> }),
      })}
    >
      <Stack.Screen name="EditAccountName" component={SERVICES.EditAccountName} />
      <Stack.Screen name="StopPayment" component={SERVICES.StopPayment} />
      <Stack.Screen name="RequestCashiersCheck" component={SERVICES.RequestCashiersCheck} />
      <Stack.Screen name="LoanCalculator" component={SERVICES.LoanCalculator} />
      <Stack.Screen name="LoanPayoffResult" component={SERVICES.LoanPayoffResult} />
    </Stack.Navigator>
  );
}
