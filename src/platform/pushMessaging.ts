/*
 * Asks for the notification permission and supplies the device's push token through Firebase. The
 * permission functions work in every build, while the token methods first check
 * `hasGoogleServices`: without it, `getToken` rejects and `subscribeToTokens` subscribes to
 * nothing. `getToken` and the subscription share `knownToken`, so that the listener hears only
 * about changes.
 */
import { getMessaging, getToken, onTokenRefresh } from '@react-native-firebase/messaging';
import {
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
} from 'expo-notifications';
import { Linking } from 'react-native';
import { hasGoogleServices } from './googleServices';
import type {
  CheckForNotificationsPermission,
  OpenNotificationSettings,
  PushMessaging,
  RequestPushNotificationsPermission,
} from './pushMessaging.types';

/** True if notifications are allowed, including the quiet ones that iOS can allow without a prompt. */
function canNotify({ granted, ios }: NotificationPermissionsStatus): boolean {
  return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

export const requestPushNotificationsPermission: RequestPushNotificationsPermission = async () =>
  canNotify(await requestPermissionsAsync());

export const checkForNotificationsPermission: CheckForNotificationsPermission = async () =>
  canNotify(await getPermissionsAsync());

export const openNotificationSettings: OpenNotificationSettings = () => Linking.openSettings();

/** The latest push token. On iOS, `getToken` also triggers `onTokenRefresh` with the same token, which is ignored. */
let knownToken: string | undefined;

export const pushMessaging: PushMessaging = {
  isAvailable: hasGoogleServices,
  async getToken() {
    if (!hasGoogleServices()) {
      throw new Error('This build does not support push notifications.');
    }
    knownToken = await getToken(getMessaging());
    return knownToken;
  },
  subscribeToTokens(listener) {
    if (!hasGoogleServices()) {
      return () => {};
    }
    return onTokenRefresh(getMessaging(), (token) => {
      // After `getToken` has returned "A", a refresh with "A" is dropped. A refresh with "B" is
      // stored and passed on, and a repeated "B" is dropped again.
      if (token !== knownToken) {
        knownToken = token;
        listener(token);
      }
    });
  },
  async isAllowed() {
    const { status } = await getPermissionsAsync();
    // An unanswered prompt also counts as allowed here, whereas `canNotify` is false until the
    // permission is granted or provisional.
    return status !== 'denied';
  },
};
