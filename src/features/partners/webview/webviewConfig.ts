import { device } from '@/platform/device';

/** Props of the native web view. `ios` and `android` contain props for one platform only. */
export interface WebviewConfig {
  ios?: Record<string, unknown>;
  android?: Record<string, unknown>;
  [setting: string]: unknown;
}

export function webviewConfig(
  { ios, android, ...settings }: WebviewConfig,
  systemName: string = device.systemName,
): Record<string, unknown> {
  return { ...settings, ...(systemName === 'ios' && ios), ...(systemName === 'android' && android) };
}
