import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectAreCardsKnown, selectCards } from '@/store/slices/funding';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { AddCardScreen } from './AddCardScreen';
import { DrawerEvents } from './drawerEvents';
import { type CardChoice, SelectCardScreen } from './SelectCardScreen';

const NEW_CARD: DrawerScreenDescriptor = {
  routeName: 'NewCard',
  component: AddCardScreen,
  title: 'Add a new debit card',
  fullScreen: true,
  disableDefaultBottomPadding: true,
};

/** Lists the member's cards. Who is known to have none adds one at once. */
export function useSelectCardDrawer(onSelect: (cardId: string) => void, selected: string): DrawerController {
  const hasCards = useSelector(selectCards).length > 0;
  const areCardsKnown = useSelector(selectAreCardsKnown);
  const list: DrawerScreenDescriptor<CardChoice> = {
    routeName: 'SelectCard',
    component: SelectCardScreen,
    title: 'Select a debit card',
    initialParams: { selected },
  };
  const drawer = useDrawer(hasCards || !areCardsKnown ? [list as DrawerScreenDescriptor, NEW_CARD] : [NEW_CARD]);
  const { on } = drawer;
  useEffect(() => on(DrawerEvents.choose, ({ choice }: { choice: string }) => onSelect(choice)));
  return drawer;
}
