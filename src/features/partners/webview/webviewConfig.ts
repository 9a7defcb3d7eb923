import { device } from '@/platform/device';

/** Settings of the phone's web view by their own names, with those for one system alone in a record of their own. */
export interface WebviewConfig {
  ios?: Record<string, unknown>;
  android?: Record<string, unknown>;
  [setting: string]: unknown;
}

/** The settings that hold on this system. */
export function webviewConfig(
  { ios, android, ...settings }: WebviewConfig,
  systemName: string = device.systemName,
): Record<string, unknown> {
  return { ...settings, ...(systemName === 'ios' && ios), ...(systemName === 'android' && android) };
}
