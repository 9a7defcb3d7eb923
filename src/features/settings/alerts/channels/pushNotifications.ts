import { useCallback, useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { modules, useFeature } from '@/library';
import { checkForNotificationsPermission, pushMessaging } from '@/platform/pushMessaging';
import { selectUserHasPhone } from '@/store/slices/session';

/** Whether the phone shows notifications. Its owner may change that in its settings, and come back. */
export function usePushNotifications() {
  const [isPermitted, setIsPermitted] = useState<boolean>();
  const check = useCallback(() => {
    // While the phone can't say, nothing is taken from the member.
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

/** The channels that can't reach the member until something is put right. */
export function useDisabledDeliveryChannels(): string[] {
  const { hasPushNotificationsEnabled } = usePushNotifications();
  const hasPhone = useUserHasPhone();
  return [...(hasPushNotificationsEnabled ? [] : ['push']), ...(hasPhone ? [] : ['sms'])];
}

/** Takes out of an alert what can't reach the member, as soon as the phone has told. */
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
