import type {
  CheckForNotificationsPermission,
  OpenNotificationSettings,
  PushMessaging,
  RequestPushNotificationsPermission,
} from './pushMessaging.types';

// The bank sends no push notifications to browsers, so browser builds never request the permission.

export const requestPushNotificationsPermission: RequestPushNotificationsPermission = async () => false;

export const checkForNotificationsPermission: CheckForNotificationsPermission = async () => false;

export const openNotificationSettings: OpenNotificationSettings = async () => {};

export const pushMessaging: PushMessaging = {
  isAvailable: () => false,
  getToken: async () => {
    throw new Error('The browser build does not support push notifications.');
  },
  subscribeToTokens: () => () => {},
  isAllowed: async () => false,
};
