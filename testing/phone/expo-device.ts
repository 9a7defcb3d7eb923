/**
 * Fixed device name and system version; the name contains non-ASCII characters.
 */
export const deviceName = 'Zoë’s iPhone';
export const osVersion = '19.2';
