import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { BackButton } from './BackButton';

function ScreenBackButton() {
  const { goBack } = useNavigation();
  return <BackButton onPress={goBack} />;
}

const NOTHING = <></>;

/** Created only once, because each navigation re-renders all screens whose options contain new objects or functions. */
const DEFAULTS: NativeStackNavigationOptions = {
  animation: 'slide_from_right',
  headerTitleAlign: 'center',
  headerShadowVisible: false,
  // Dark text, because the status bar shows the light background of the screen.
  statusBarStyle: 'dark',
  headerTitleStyle: { fontSize: 16, fontFamily: Fonts.BOLD, color: Colors.BLACK },
  // Without an element on the left, the header would display the system's own back button.
  headerLeft: ({ canGoBack }) => (canGoBack ? <ScreenBackButton /> : NOTHING),
};

/** Returns the default options of a screen. An override replaces the whole default value, including nested styles. */
export function createScreenOptions(overrides?: NativeStackNavigationOptions) {
  return (): NativeStackNavigationOptions => ({ ...DEFAULTS, ...overrides });
}
