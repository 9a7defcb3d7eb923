import { useEffect } from 'react';
import { PUSH_NOTIFICATIONS_PROMPT_DELAY } from '@/constants';
import { useReferenceTo } from '@/library';
import { pushMessaging, requestPushNotificationsPermission } from '@/platform/pushMessaging';
import { useRegisterUserForNotifications } from './useRegisterUserForNotifications';

/** Requests permission for push notifications, and registers the device with the bank even if the member denies it. */
export function useOnboardingPrompts(): void {
  const register = useReferenceTo(useRegisterUserForNotifications());
  useEffect(() => {
    const prompt = async () => {
      if (!pushMessaging.isAvailable()) {
        return;
      }
      await requestPushNotificationsPermission();
      await register.current();
    };
    const timer = setTimeout(() => prompt().catch(() => {}), PUSH_NOTIFICATIONS_PROMPT_DELAY);
    return () => clearTimeout(timer);
  }, [register]);
}
