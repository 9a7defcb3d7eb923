import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useGestureToggle } from '@/hooks/keyboard/useGestureToggle';
import { HideButton } from '@/ui/drawers';
import { createScreenOptions } from '@/ui/header/createScreenOptions';
import { Colors } from '@/ui/theme/Colors';
import type { SudoPromptProps } from '../useSudoPrompt';
import { SubmitOTPScreen } from './SubmitOTPScreen';
import { SudoRequestScreen } from './SudoRequestScreen';

const Stack = createNativeStackNavigator<{
  SudoRequest: undefined;
  SudoSubmit: { deviceId: string; message: string };
}>();

/** The first page is where the prompt begins, though the application could go back from it. */
const FIRST_PAGE = { headerLeft: () => <></> };

/** The prompt in two pages, for institutions that haven't moved to the one that the sign-in has. */
export function SudoPromptStackNavigator({ devices, prompt }: SudoPromptProps) {
  const screenOptions = createScreenOptions({
    gestureEnabled: useGestureToggle(),
    animation: 'fade',
    title: '',
    headerStyle: { backgroundColor: Colors.PRIMARY_10 },
    headerRight: () => (
      <HideButton accessibilityLabel="Close" accessibilityHint="Return to previous screen" onPress={prompt.close} />
    ),
  });
  return (
    <Stack.Navigator screenOptions={screenOptions}>
      <Stack.Screen name="SudoRequest" options={FIRST_PAGE}>
        {({ navigation }) => (
          <SudoRequestScreen
            devices={devices}
            onSent={(deviceId, message) => navigation.navigate('SudoSubmit', { deviceId, message })}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="SudoSubmit">
        {({ route }) => <SubmitOTPScreen {...route.params} onAccepted={prompt.accept} />}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
