export interface PushMessaging {
  /** Whether this build can get messages at all. */
  isAvailable(): boolean;
  /** Names this device to the service that delivers the bank's messages. Rejects when the service can't be reached. */
  getToken(): Promise<string>;
  /** The service gives a device a new token now and then. Returns the function that ends the subscription. */
  subscribeToTokens(listener: (token: string) => void): () => void;
  /** False only once the member has said no. */
  isAllowed(): Promise<boolean>;
}

/** Asks the member, unless they have already answered. True when notifications may be shown. */
export type RequestPushNotificationsPermission = () => Promise<boolean>;

/** The same without asking. */
export type CheckForNotificationsPermission = () => Promise<boolean>;

/** Opens the page of the phone's settings on which the member can allow notifications. */
export type OpenNotificationSettings = () => Promise<void>;
