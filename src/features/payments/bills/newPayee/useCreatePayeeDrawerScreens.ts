import { useFeature } from '@/library';
import type { DrawerScreenDescriptor } from '@/ui/drawers';
import { NewBusinessScreen } from './NewBusinessScreen';
import { NewPayeeTypeScreen } from './NewPayeeTypeScreen';
import { NewPersonScreen } from './NewPersonScreen';

const FORM = { title: 'Add a new payee', fullScreen: true, disableDefaultBottomPadding: true };

const TYPE: DrawerScreenDescriptor = {
  routeName: 'NewPayeeType',
  component: NewPayeeTypeScreen,
  title: 'Add a new payee',
};
const PERSON: DrawerScreenDescriptor = { routeName: 'NewPersonalPayee', component: NewPersonScreen, ...FORM };
const BUSINESS: DrawerScreenDescriptor = { routeName: 'NewBusinessPayee', component: NewBusinessScreen, ...FORM };

/** The pages on which a payee is added, for a drawer that listens for "choose". Adding begins with the first. */
export function useCreatePayeeDrawerScreens(): [DrawerScreenDescriptor, ...DrawerScreenDescriptor[]] {
  const isBusinessOnly = useFeature().featureEnabled('disable_billpay_create_person_payee');
  return isBusinessOnly ? [BUSINESS] : [TYPE, PERSON, BUSINESS];
}
