import { device } from '@/platform/device';

/** Headers are ASCII, while members name their phones as they like. */
export function userAgent(): string {
  const { appVersion, name, systemName, systemVersion } = device;
  return `App/${appVersion || '00000'} ${name} ${systemName} ${systemVersion}`.replace(/[^\0-\x7f]/g, '');
}
