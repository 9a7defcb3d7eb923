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
import { isFocusedFieldCovered } from '@/platform/keyboard';

const SpacerContext = createContext(true);

type SwitchOff = () => () => void;
/** Returns the function that takes the refusal back. */
const DisableSpacerContext = createContext<SwitchOff>(() => () => {});

/** The spacer is on unless a screen in front has switched it off. */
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
  /** The screen keeps so much free at its lower edge, where the keyboard may lie. */
  freeHeight?: number;
}

/** As high as the keyboard. */
function KeyboardSpacer({ freeHeight = 0 }: KeyboardSpacerProps) {
  // The height is negative while the keyboard shows: it says how far a view would have to move.
  const { height } = useReanimatedKeyboardAnimation();
  const style = useAnimatedStyle(() => ({ height: Math.max(0, -height.get() - freeHeight) }));
  return <Animated.View style={style} />;
}

/** Keeps room for the keyboard at the bottom of the window. */
export function ConditionalKeyboardSpacer() {
  return useContext(SpacerContext) ? <KeyboardSpacer /> : null;
}

function useDisableSpacer(isRefusing: boolean): void {
  const switchOff = useContext(DisableSpacerContext);
  const isRefused = useIsFocused() && isRefusing;
  useLayoutEffect(() => (isRefused ? switchOff() : undefined), [isRefused, switchOff]);
}

/** At the bottom of a screen that ends above the keyboard wherever it stands. The window keeps no room meanwhile. */
export function KeyboardPaddingWrapper(props: KeyboardSpacerProps) {
  useDisableSpacer(true);
  return <KeyboardSpacer {...props} />;
}

/**
 * A screen that keeps the edited field in sight by itself says false, which holds while it is in front. On Android none can
 * do without the room.
 */
export function useToggleKeyboardSpacer(isOn: boolean): void {
  useDisableSpacer(!isOn && !isFocusedFieldCovered());
}

/** The same for a screen that can't use hooks. */
export function withToggleKeyboardSpacer<Props extends object>(Screen: ComponentType<Props>, isOn: boolean) {
  return function WithToggleKeyboardSpacer(props: Props) {
    useToggleKeyboardSpacer(isOn);
    return <Screen {...props} />;
  };
}
