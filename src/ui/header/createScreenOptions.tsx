import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { BackButton } from './BackButton';

/** Goes back from the screen in whose header it stands. */
function ScreenBackButton() {
  const { goBack } = useNavigation();
  return <BackButton onPress={goBack} />;
}

const NOTHING = <></>;

/** Made once: with each navigation, the stack draws anew every screen whose options are other records or functions. */
const DEFAULTS: NativeStackNavigationOptions = {
  animation: 'slide_from_right',
  headerTitleAlign: 'center',
  headerShadowVisible: false,
  // Of the clock and the battery, which stand on the screen's own colour.
  statusBarStyle: 'dark',
  headerTitleStyle: { fontSize: 16, fontFamily: Fonts.BOLD, color: Colors.BLACK },
  // An element even where it shows nothing: without one, the system would draw an arrow of its own.
  headerLeft: ({ canGoBack }) => (canGoBack ? <ScreenBackButton /> : NOTHING),
};

/** What holds for every screen that doesn't say otherwise. An override replaces the default of its name whole. */
export function createScreenOptions(overrides?: NativeStackNavigationOptions) {
  return (): NativeStackNavigationOptions => ({ ...DEFAULTS, ...overrides });
}
