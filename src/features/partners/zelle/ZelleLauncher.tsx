import type { ReactNode } from 'react';
import { useFeature } from '@/library';
import { useFISZelleLauncher, useFiservZelleLauncher, useLaunchJHAZelle } from './providers';
import type { LaunchZelle } from './useZelleLauncher';

interface ZelleLauncherProps {
  children(launcher: { launch: LaunchZelle }): ReactNode;
}

// Separate components, so that only the hook of the institution's own provider runs.
const JhaLauncher = ({ children }: ZelleLauncherProps) => children(useLaunchJHAZelle());
const FisLauncher = ({ children }: ZelleLauncherProps) => children(useFISZelleLauncher());
const FiservLauncher = ({ children }: ZelleLauncherProps) => children(useFiservZelleLauncher());

/** Passes a function that opens Zelle to its children. Renders nothing if the institution doesn't offer Zelle. */
export function ZelleLauncher({ children }: ZelleLauncherProps) {
  const { featureEquals, isMobileEnabled } = useFeature();
  if (featureEquals('zelle', true) || featureEquals('zelle', 'jha')) {
    return <JhaLauncher>{children}</JhaLauncher>;
  }
  if (featureEquals('zelle', 'fis') && isMobileEnabled('mobile_fis_zelle_2')) {
    return <FisLauncher>{children}</FisLauncher>;
  }
  const isFiserv = featureEquals('zelle', 'fiserv') && isMobileEnabled('mobile_fiserv_zelle');
  return isFiserv ? <FiservLauncher>{children}</FiservLauncher> : null;
}
