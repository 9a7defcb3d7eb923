/*
 * Builds the default options of the stack's screens, with a "Back" button that calls `goBack` of
 * the navigation object passed in.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { useWaitForKeyboard } from '@/hooks/keyboard/useWaitForKeyboard';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

/**
 * The touch area grows less on the right, where the title is.
 */
const HITSLOP = { top: 12, bottom: 12, left: 12, right: 4 };

function BackButton({ onPress }: { onPress(): void }) {
  return (
    <Icon
      icon="chevron-left"
      size={24}
      color={Colors.DARK_GREY}
      accessible
      accessibilityLabel="Back"
      accessibilityHint="Go back to previous screen"
      onPress={useWaitForKeyboard(onPress)}
      hitslop={HITSLOP}
      style={styles.back}
    />
  );
}

/** What holds for every screen that doesn't say otherwise. */
export function createScreenOptions(overrides: NativeStackNavigationOptions) {
  // The overrides come last and replace whole options: an overriding `headerTitleStyle` drops the
  // font size, family and colour set here.
  return ({ navigation }: { navigation: { goBack(): void } }): NativeStackNavigationOptions => ({
    animation: 'slide_from_right',
    headerTitleAlign: 'center',
    headerShadowVisible: false,
    headerTitleStyle: { fontSize: 16, fontFamily: Fonts.BOLD, color: Colors.BLACK },
    // Renders nothing if there is no screen to go back to.
    headerLeft: ({ canGoBack }) => canGoBack && <BackButton onPress={navigation.goBack} />,
    ...overrides,
  });
}

/**
 * Moves the icon 6 points to the left, out of its normal position.
 */
const styles = StyleSheet.create({ back: { marginLeft: -6 } });
