/*
 * Opens the phone number drawer and goes to the profile if the member asked for it. The request
 * and the navigation are two steps, because the drawer must be closed before another screen opens.
 */
import { useEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { DrawerController } from '../protocol';
import { useDrawer } from '../useDrawer';
import { EDIT_PROFILE, UpdatePhoneNumber } from './UpdatePhoneNumber';

/** Returns a drawer for members without a phone number. */
export function useUpdatePhoneDrawer(): DrawerController {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const title = t('drawer-title-update-phone', 'Update your phone number');
  const drawer = useDrawer([{ routeName: 'UpdatePhoneNumber', component: UpdatePhoneNumber }], { title });

  // A ref carries the request from one event to the next without a render.
  const wantsProfile = useRef(false);
  useEffect(() => {
    drawer.on(EDIT_PROFILE, () => {
      wantsProfile.current = true;
    });
    drawer.on('close', () => {
      if (wantsProfile.current) {
        // Cleared because the controller can open the drawer again. Otherwise a later close
        // without a request would also navigate.
        wantsProfile.current = false;
        navigate('ProfileEdit');
      }
    });
  }, [drawer, navigate]);
  return drawer;
}
