/*
 * Chooses between two re-authentication prompts by a feature flag and hands both the same devices
 * and the same `prompt` callbacks.
 */
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useFeature } from '@/library';
import type { TwoFactorDevice } from '../twoFactor/challenge';
import { TwoFactorAuth } from '../twoFactor/TwoFactorAuth';
import { SudoPromptStackNavigator } from './older/SudoPromptStackNavigator';
import { type SudoPromptProps, useSudoPrompt } from './useSudoPrompt';
import { useTFASudoApi } from './useTFASudoApi';

/**
 * Adds the route to the shared parameter map, which is how `ScreenProps<'SudoPrompt'>` knows the
 * type of `devices`.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    SudoPrompt: { devices: TwoFactorDevice[] };
  }
}

/** Prompt in which a signed-in member re-authenticates before a sensitive action. */
export function SudoScreen({ route }: ScreenProps<'SudoPrompt'>) {
  const { isMobileEnabled } = useFeature();
  const prompt = useSudoPrompt();
  const Prompt = isMobileEnabled('mobile_sudo_two_factor_auth') ? Sudo2FAScreen : SudoPromptStackNavigator;
  return <Prompt devices={route.params.devices} prompt={prompt} />;
}

/**
 * A component of its own so that `useTFASudoApi` runs when this prompt is chosen, as hooks can't
 * be called conditionally inside `SudoScreen`.
 */
function Sudo2FAScreen({ devices, prompt }: SudoPromptProps) {
  return <TwoFactorAuth api={useTFASudoApi(prompt)} devices={devices} />;
}
