/*
 * Runs the older prompt as a stack of two screens: the first has a code sent, and the second
 * checks it. The device id and the server's message travel from one to the other as route
 * parameters. An accepted code ends in `prompt.accept`, and the close button on either screen
 * calls `prompt.close`.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useGestureToggle } from '@/hooks/keyboard/useGestureToggle';
import { useL10n } from '@/l10n';
import { HideButton } from '@/ui/drawers';
import { BackButton } from '@/ui/header/BackButton';
import { Colors } from '@/ui/theme/Colors';
import type { SudoPromptProps } from '../useSudoPrompt';
import { SubmitOTPScreen } from './SubmitOTPScreen';
import { SudoRequestScreen } from './SudoRequestScreen';

/**
 * `SudoSubmit` requires both parameters, so the compiler rejects navigation to it without a device
 * and a message.
 */
const Stack = createNativeStackNavigator<{
  SudoRequest: undefined;
  SudoSubmit: { deviceId: string; message: string };
}>();

/** The older re-authentication prompt, for institutions without `mobile_sudo_two_factor_auth`. */
export function SudoPromptStackNavigator({ devices, prompt }: SudoPromptProps) {
  const gestureEnabled = useGestureToggle();
  // The screens are render callbacks because they need `devices` and `prompt` from this scope. An
  // inline function passed as `component` would be a new component type on each render, and the
  // screen would lose its state, such as a half-typed code.
  return (
    <Stack.Navigator
      screenOptions={({ route, navigation }) => ({
        gestureEnabled,
        animation: 'fade',
        // The first screen gets no back button, since nothing lies before it in this stack.
        header: () => (
          <Header onBack={route.name === 'SudoSubmit' ? navigation.goBack : undefined} onClose={prompt.close} />
        ),
      })}
    >
      <Stack.Screen name="SudoRequest">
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

/**
 * Leaves out the bottom edge, because a header at the top needs no inset there.
 */
function Header({ onBack, onClose }: { onBack?: () => void; onClose: () => void }) {
  const { t } = useL10n();
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.header}>
      <View style={styles.buttons}>
        {onBack && <BackButton onPress={onBack} />}
        <HideButton
          accessibilityLabel={t('sudo-button-close', 'Close')}
          accessibilityHint={t('sudo-hint-close', 'Return to previous screen')}
          onPress={onClose}
          style={styles.close}
        />
      </View>
    </SafeAreaView>
  );
}

/**
 * The automatic margin keeps the close button at the right edge with or without a back button, and
 * the minimum height keeps the header from shrinking when there is none.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: Colors.PRIMARY_10 },
  buttons: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 20 },
  close: { marginLeft: 'auto' },
});
