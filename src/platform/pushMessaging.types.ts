export interface PushMessaging {
  isAvailable(): boolean;
  /** Resolves with the device's push token. Rejects if the push service can't be reached. */
  getToken(): Promise<string>;
  /** Calls the listener when the push service replaces the token. */
  subscribeToTokens(listener: (token: string) => void): () => void;
  /** Resolves with false only if the member has denied the permission. */
  isAllowed(): Promise<boolean>;
}

/**
 * Shows the permission prompt if the member hasn't answered it yet. Resolves with true if notifications are allowed.
 */
export type RequestPushNotificationsPermission = () => Promise<boolean>;

/** Checks the permission without showing a prompt. */
export type CheckForNotificationsPermission = () => Promise<boolean>;

export type OpenNotificationSettings = () => Promise<void>;
