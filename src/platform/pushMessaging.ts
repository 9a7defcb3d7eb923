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

/** An iPhone may show notifications quietly before its owner has been asked. */
function canNotify({ granted, ios }: NotificationPermissionsStatus): boolean {
  return granted || ios?.status === IosAuthorizationStatus.PROVISIONAL;
}

export const requestPushNotificationsPermission: RequestPushNotificationsPermission = async () =>
  canNotify(await requestPermissionsAsync());

export const checkForNotificationsPermission: CheckForNotificationsPermission = async () =>
  canNotify(await getPermissionsAsync());

export const openNotificationSettings: OpenNotificationSettings = () => Linking.openSettings();

/** An iPhone also reports each token that it was asked for, as if it were new. */
let knownToken: string | undefined;

export const pushMessaging: PushMessaging = {
  isAvailable: hasGoogleServices,
  async getToken() {
    if (!hasGoogleServices()) {
      throw new Error('This build gets no messages.');
    }
    knownToken = await getToken(getMessaging());
    return knownToken;
  },
  subscribeToTokens(listener) {
    if (!hasGoogleServices()) {
      return () => {};
    }
    return onTokenRefresh(getMessaging(), (token) => {
      if (token !== knownToken) {
        knownToken = token;
        listener(token);
      }
    });
  },
  async isAllowed() {
    const { status } = await getPermissionsAsync();
    return status !== 'denied';
  },
};
