import { useEffect } from 'react';
import type { FundingMethod } from '@/store/slices/funding';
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

/** Lists the member's cards. Whoever has none adds one at once. */
export function useSelectCardDrawer(
  onSelect: (cardId: string) => void,
  cards: readonly FundingMethod[],
  selected: string,
): DrawerController {
  const list: DrawerScreenDescriptor<CardChoice> = {
    routeName: 'SelectCard',
    component: SelectCardScreen,
    title: 'Select a debit card',
    initialParams: { selected, cards },
  };
  const drawer = useDrawer(cards.length > 0 ? [list as DrawerScreenDescriptor, NEW_CARD] : [NEW_CARD]);
  const { on } = drawer;
  useEffect(() => on(DrawerEvents.choose, ({ choice }: { choice: string }) => onSelect(choice)));
  return drawer;
}
