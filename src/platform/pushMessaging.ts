import {
  addPushTokenListener,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
} from 'expo-notifications';
import type {
  CheckForNotificationsPermission,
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

/** The phone also reports each token that it was asked for, as if it were new. */
let knownToken: string | undefined;

/** An Android phone's token is one of Firebase Cloud Messaging, an iPhone's is Apple's own. */
export const pushMessaging: PushMessaging = {
  async getToken() {
    const { data } = await getDevicePushTokenAsync();
    knownToken = data;
    return data;
  },
  subscribeToTokens(listener) {
    const subscription = addPushTokenListener(({ data }) => {
      if (data !== knownToken) {
        knownToken = data;
        listener(data);
      }
    });
    return () => subscription.remove();
  },
  async isAllowed() {
    const { status } = await getPermissionsAsync();
    return status !== 'denied';
  },
};
