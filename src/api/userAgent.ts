import { device } from '@/platform/device';

/** Removes non-ASCII characters, which phone names can contain but HTTP headers can't. */
export function userAgent(): string {
  const { appVersion, name, systemName, systemVersion } = device;
  return `App/${appVersion || '00000'} ${name} ${systemName} ${systemVersion}`.replace(/[^\0-\x7f]/g, '');
}
