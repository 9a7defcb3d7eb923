import { useIsFocused } from '@react-navigation/native';
import {
  type ComponentType,
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useLayoutEffect,
  useState,
} from 'react';
import {
  KeyboardProvider as NativeKeyboardProvider,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { doesKeyboardCoverWindow } from '@/platform/keyboard';

const SpacerContext = createContext(true);

type SwitchOff = () => () => void;
/** Disables the keyboard spacer, and returns a function that enables it again. */
const DisableSpacerContext = createContext<SwitchOff>(() => () => {});

/** The keyboard spacer is enabled unless the focused screen disables it. */
export function KeyboardProvider({ children }: PropsWithChildren) {
  const [refusals, setRefusals] = useState(0);
  const switchOff = useCallback(() => {
    setRefusals((count) => count + 1);
    return () => setRefusals((count) => count - 1);
  }, []);
  return (
    <NativeKeyboardProvider preload={false}>
      <DisableSpacerContext value={switchOff}>
        <SpacerContext value={refusals === 0}>{children}</SpacerContext>
      </DisableSpacerContext>
    </NativeKeyboardProvider>
  );
}

interface KeyboardSpacerProps {
  /** Height of the empty space at the bottom of the screen, which the keyboard may cover. */
  freeHeight?: number;
}

/** An empty view with the height of the keyboard. */
function KeyboardSpacer({ freeHeight = 0 }: KeyboardSpacerProps) {
  // `height` is an upward offset, so it is negative while the keyboard is open.
  const { height } = useReanimatedKeyboardAnimation();
  const style = useAnimatedStyle(() => ({ height: Math.max(0, -height.get() - freeHeight) }));
  return <Animated.View style={style} />;
}

/** Space for the keyboard at the bottom of the window. */
export function ConditionalKeyboardSpacer() {
  return useContext(SpacerContext) ? <KeyboardSpacer /> : null;
}

function useDisableSpacer(isRefusing: boolean): void {
  const switchOff = useContext(DisableSpacerContext);
  const isRefused = useIsFocused() && isRefusing;
  useLayoutEffect(() => (isRefused ? switchOff() : undefined), [isRefused, switchOff]);
}

/** Space for the keyboard at the bottom of a single screen. Disables the space at the bottom of the window. */
export function KeyboardPaddingWrapper(props: KeyboardSpacerProps) {
  useDisableSpacer(true);
  return <KeyboardSpacer {...props} />;
}

/**
 * False disables the keyboard spacer while the screen is focused, except on Android. For screens that keep the focused
 * field visible by themselves.
 */
export function useToggleKeyboardSpacer(isOn: boolean): void {
  useDisableSpacer(!isOn && !doesKeyboardCoverWindow());
}

/** Applies `useToggleKeyboardSpacer` to a screen that can't call hooks. */
export function withToggleKeyboardSpacer<Props extends object>(Screen: ComponentType<Props>, isOn: boolean) {
  return function WithToggleKeyboardSpacer(props: Props) {
    useToggleKeyboardSpacer(isOn);
    return <Screen {...props} />;
  };
}
