/*
 * Builds the list of drawer screens for adding a payee, depending on whether persons are allowed.
 */
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import type { DrawerScreenDescriptor } from '@/ui/drawers';
import { NewBusinessScreen } from './NewBusinessScreen';
import { NewPayeeTypeScreen } from './NewPayeeTypeScreen';
import { NewPersonScreen } from './NewPersonScreen';

/** Returns the drawer screens for adding a payee, in order. They emit "choose" with the id of the new payee. */
export function useCreatePayeeDrawerScreens(): [DrawerScreenDescriptor, ...DrawerScreenDescriptor[]] {
  const { t } = useL10n();
  // The feature disables something: when it is on, persons can't be added.
  const isBusinessOnly = useFeature().featureEnabled('disable_billpay_create_person_payee');
  const title = t('new-payee-title', 'Add a new payee');
  const form = { title, fullScreen: true, disableDefaultBottomPadding: true };
  const business: DrawerScreenDescriptor = { routeName: 'NewBusinessPayee', component: NewBusinessScreen, ...form };
  // The first screen is the entry point, and `useSelectPayeeDrawer` reads its `routeName`. With a
  // single type there is nothing to choose, so the business form itself comes first.
  return isBusinessOnly
    ? [business]
    : [
        { routeName: 'NewPayeeType', component: NewPayeeTypeScreen, title },
        { routeName: 'NewPersonalPayee', component: NewPersonScreen, ...form },
        business,
      ];
}
