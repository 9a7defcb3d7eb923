import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { type DrawerScreenProps, OptionList } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

/** The ids are the pages that the options lead to. */
const OPTIONS = [
  {
    id: 'NewBusinessPayee',
    title: 'Business',
    description: 'Send a payment to a business using their address.',
    icon: <Icon aria-hidden icon="business" size={20} color={Colors.PRIMARY} />,
  },
  {
    id: 'NewPersonalPayee',
    title: 'Person',
    description: 'Send a payment to an individual using a secure shared password.',
    icon: <Icon aria-hidden icon="user" size={20} color={Colors.PRIMARY} />,
  },
];

export function NewPayeeTypeScreen({ navigation }: DrawerScreenProps) {
  return (
    <ScrollViewWithScrollContext bounces={false}>
      <OptionList testID="payee-type" options={OPTIONS} onSelect={(id) => navigation.navigate(id)} />
    </ScrollViewWithScrollContext>
  );
}
