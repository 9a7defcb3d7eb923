/*
 * Lets the member choose between a business and a person as the new payee, and then opens the
 * matching form in the same drawer.
 */
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { type DrawerScreenProps, OptionList } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

export function NewPayeeTypeScreen({ navigation }: DrawerScreenProps) {
  const { t } = useL10n();
  // Each id is the name of the screen that the option opens.
  const options = [
    {
      id: 'NewBusinessPayee',
      title: t('new-payee-title-business', 'Business'),
      description: t('new-payee-description-type-business', 'Send a payment to a business using their address.'),
      icon: <Icon aria-hidden icon="business" size={20} color={Colors.PRIMARY} />,
    },
    {
      id: 'NewPersonalPayee',
      title: t('new-payee-title-person', 'Person'),
      description: t(
        'new-payee-description-type-person',
        'Send a payment to an individual using a secure shared password.',
      ),
      icon: <Icon aria-hidden icon="user" size={20} color={Colors.PRIMARY} />,
    },
  ];
  // The chosen id goes to `navigate` unchanged, so both ids must equal a `routeName` in
  // `useCreatePayeeDrawerScreens`. If one is renamed in a single place, its option no longer leads
  // to the form. This screen emits nothing itself; the choice is reported by the form that
  // follows.
  return (
    <ScrollViewWithScrollContext bounces={false}>
      <OptionList testID="payee-type" options={options} onSelect={(id) => navigation.navigate(id)} />
    </ScrollViewWithScrollContext>
  );
}
