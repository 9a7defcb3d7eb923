import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { modules, useFeature } from '@/library';
import { checkForNotificationsPermission, pushMessaging } from '@/platform/pushMessaging';
import { selectUserHasPhone } from '@/store/slices/session';

/** Checks the notification permission on mount and on each resume, because the member may have changed it. */
export function usePushNotifications() {
  const [isPermitted, setIsPermitted] = useState<boolean>();
  const check = useCallback(() => {
    // After a failed check, notifications count as permitted, so that no alert loses its push channel.
    checkForNotificationsPermission().then(setIsPermitted, () => {});
  }, []);
  useEffect(check, [check]);
  useResumeHandler({ didForeground: check });
  return {
    ready: isPermitted !== undefined,
    hasPushNotificationsEnabled: isPermitted ?? true,
    hasPushNotificationsFeature: useFeature().featureEnabled('push_notifications') && pushMessaging.isAvailable(),
  };
}

export const useUserHasPhone = () => useSelector(selectUserHasPhone);

/** Returns the channels that can't deliver alerts: push without permission, and SMS without a phone number. */
export function useDisabledDeliveryChannels(): string[] {
  const { hasPushNotificationsEnabled } = usePushNotifications();
  const hasPhone = useUserHasPhone();
  return [...(hasPushNotificationsEnabled ? [] : ['push']), ...(hasPhone ? [] : ['sms'])];
}

/** Deselects the unavailable channels of an alert, once the notification permission is known. */
export function useUpdateDeliveryChannels(alertKey: string): void {
  const { ready, hasPushNotificationsEnabled, hasPushNotificationsFeature } = usePushNotifications();
  const canPush = hasPushNotificationsEnabled && hasPushNotificationsFeature;
  const hasPhone = useUserHasPhone();
  const disable = modules.alerts.useDisableDeliveryChannels(alertKey);
  useEffect(() => {
    if (ready) {
      disable([...(canPush ? [] : ['push']), ...(hasPhone ? [] : ['sms'])]);
    }
  }, [ready, canPush, hasPhone, disable]);
}
