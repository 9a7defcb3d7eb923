/*
 * Runs the three steps of an invitation as a nested stack and gives the last two a shared
 * invitation object. Those two are registered with render functions, because a plain `component`
 * would receive only the route and navigation props. On focus, each step replaces the back button
 * of the surrounding header.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useGestureToggle } from '@/hooks/keyboard/useGestureToggle';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { BackButton } from '@/ui/header/BackButton';
import { AccessLevelScreen } from './AccessLevelScreen';
import { AccessPermissionsScreen } from './AccessPermissionsScreen';
import type { InvitationSteps } from './steps';
import { UserInfoScreen } from './UserInfoScreen';
import { useSendInvitation } from './useSendInvitation';

/**
 * Adds this screen to the app's route types; `undefined` means that it takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccessManagerNewUser: undefined;
  }
}

const NewUserNavigator = createNativeStackNavigator<InvitationSteps>();

export function AccessManagerNewUser() {
  // Called outside `NewUserNavigator`, so these options belong to the screen that contains the
  // whole stack.
  const { setOptions } = useNavigation();
  const { navigate } = useNavigate();
  const gestureEnabled = useGestureToggle();
  // Lives above the steps, so a running request survives when the step that started it is removed.
  const invitation = useSendInvitation();
  return (
    <NewUserNavigator.Navigator
      screenOptions={{ headerShown: false, animation: 'simple_push', gestureEnabled }}
      // All steps share this header, whose default back button would leave all of them at once.
      screenListeners={({ navigation, route: { name } }) => ({
        focus: () => {
          // The first step has no earlier one in this stack, so its button opens the user list.
          const goBack = name === 'UserInfo' ? () => navigate('AccessManagerUserList') : navigation.goBack;
          setOptions({ headerLeft: () => <BackButton onPress={goBack} /> });
        },
      })}
    >
      <NewUserNavigator.Screen name="UserInfo" component={UserInfoScreen} />
      <NewUserNavigator.Screen name="AccessLevel">
        {(step) => <AccessLevelScreen {...step} invitation={invitation} />}
      </NewUserNavigator.Screen>
      <NewUserNavigator.Screen name="AccessPermissions">
        {(step) => <AccessPermissionsScreen {...step} invitation={invitation} />}
      </NewUserNavigator.Screen>
    </NewUserNavigator.Navigator>
  );
}
