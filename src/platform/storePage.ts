/*
 * Opens the application's store page: an App Store web address on iOS, and a `market:` link for
 * the Play Store on other platforms.
 */
import { Platform } from 'react-native';
import { buildConfiguration } from './buildConfiguration';
import { openLink } from './links';

const { APP_STORE_ID, PLAY_STORE_ID } = buildConfiguration;

const STORE_URL =
  Platform.OS === 'ios' ? `https://apps.apple.com/us/app/${APP_STORE_ID}` : `market://details?id=${PLAY_STORE_ID}`;

/** Rejects if no application can open the URL. */
export function openStorePage(): Promise<void> {
  return openLink(STORE_URL);
}
