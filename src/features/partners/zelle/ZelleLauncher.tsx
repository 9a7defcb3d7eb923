import type { ReactNode } from 'react';
import { useFeature } from '@/library';
import { useFISZelleLauncher, useFiservZelleLauncher, useLaunchJHAZelle } from './providers';
import type { LaunchZelle } from './useZelleLauncher';

interface ZelleLauncherProps {
  children(launcher: { launch: LaunchZelle }): ReactNode;
}

// Only the institution's own provider gets anything ready.
const ByJha = ({ children }: ZelleLauncherProps) => children(useLaunchJHAZelle());
const ByFis = ({ children }: ZelleLauncherProps) => children(useFISZelleLauncher());
const ByFiserv = ({ children }: ZelleLauncherProps) => children(useFiservZelleLauncher());

/** Lets its content open Zelle. Draws nothing where the institution has none. */
export function ZelleLauncher({ children }: ZelleLauncherProps) {
  const { featureEquals, isMobileEnabled } = useFeature();
  if (featureEquals('zelle', true) || featureEquals('zelle', 'jha')) {
    return <ByJha>{children}</ByJha>;
  }
  if (featureEquals('zelle', 'fis') && isMobileEnabled('mobile_fis_zelle_2')) {
    return <ByFis>{children}</ByFis>;
  }
  const isFiserv = featureEquals('zelle', 'fiserv') && isMobileEnabled('mobile_fiserv_zelle');
  return isFiserv ? <ByFiserv>{children}</ByFiserv> : null;
}
