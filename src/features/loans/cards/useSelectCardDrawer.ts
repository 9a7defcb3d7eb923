/*
 * Defines the two pages of the card drawer, chooses which comes first, and forwards the drawer's
 * choice to onSelect.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { selectAreCardsLoaded, selectCards } from '@/store/slices/funding';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { AddCardScreen } from './AddCardScreen';
import { type CardChoice, SelectCardScreen } from './SelectCardScreen';

/** Returns the drawer with the member's debit cards. If there are none, it opens the page for adding a card. */
export function useSelectCardDrawer(onSelect: (cardId: string) => void, selected: string): DrawerController {
  const { t } = useL10n();
  const hasCards = useSelector(selectCards).length > 0;
  const areCardsKnown = useSelector(selectAreCardsLoaded);
  const list: DrawerScreenDescriptor<CardChoice> = {
    routeName: 'SelectCard',
    component: SelectCardScreen,
    title: t('select-card-title', 'Select a debit card'),
    initialParams: { selected },
  };
  const newCard: DrawerScreenDescriptor = {
    routeName: 'NewCard',
    component: AddCardScreen,
    title: t('add-card-title', 'Add a new debit card'),
    fullScreen: true,
    disableDefaultBottomPadding: true,
  };
  // While the cards aren't loaded, an empty list proves nothing, so the list page comes first and
  // fetches them. Only a loaded, empty list leaves the new card page alone.
  const drawer = useDrawer(hasCards || !areCardsKnown ? [list as DrawerScreenDescriptor, newCard] : [newCard]);
  const { on } = drawer;
  // Without a dependency array, the effect runs after each render, so the handler calls the latest
  // onSelect. What on returns becomes the effect's cleanup.
  useEffect(() => on('choose', ({ choice }: { choice: string }) => onSelect(choice)));
  return drawer;
}
