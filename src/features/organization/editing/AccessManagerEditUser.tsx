/*
 * Hosts the two steps for editing a user, contact details and then access level, in a nested
 * stack. The user's id comes from the outer route and goes to the first step as an initial
 * parameter; the first step passes it on to the second.
 */
import { useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useGestureToggle } from '@/hooks/keyboard/useGestureToggle';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { BackButton } from '@/ui/header/BackButton';
import { useSaveAccess } from '../access/useSaveAccess';
import { EditAccessLevel } from './EditAccessLevel';
import { EditUserInfoScreen } from './EditUserInfoScreen';
import type { EditingSteps } from './steps';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** Id of the user within the organisation, not their member id. */
    AccessManagerEditUser: { id: string };
  }
}

const EditUserNavigator = createNativeStackNavigator<EditingSteps>();

export function AccessManagerEditUser({ route }: ScreenProps<'AccessManagerEditUser'>) {
  const { setOptions } = useNavigation();
  const { navigate } = useNavigate();
  const gestureEnabled = useGestureToggle();
  // Created above the steps, so a running save is still known as loading when the second step is
  // closed and opened again. This is also why that step is rendered by a function: it needs
  // `saving` as a prop.
  const saving = useSaveAccess(route.params.id);
  return (
    <EditUserNavigator.Navigator
      screenOptions={{ headerShown: false, animation: 'simple_push', gestureEnabled }}
      // All steps share this header. The first step leads to the user list, even if the form was opened from the
      // search.
      screenListeners={({ navigation, route: { name } }) => ({
        // `setOptions` belongs to the outer screen, `navigation` to the nested stack. The button
        // is set on every focus, so returning from the second step to the first also restores the
        // way to the user list.
        focus: () => {
          const goBack = name === 'EditUserInfo' ? () => navigate('AccessManagerUserList') : navigation.goBack;
          setOptions({ headerLeft: () => <BackButton onPress={goBack} /> });
        },
      })}
    >
      <EditUserNavigator.Screen
        name="EditUserInfo"
        component={EditUserInfoScreen}
        initialParams={{ id: route.params.id }}
      />
      <EditUserNavigator.Screen name="EditAccessLevel">
        {(step) => <EditAccessLevel {...step} saving={saving} />}
      </EditUserNavigator.Screen>
    </EditUserNavigator.Navigator>
  );
}
