/*
 * Lists the debit cards from the store and offers a button that leads to the page for adding one.
 * If the cards haven't been loaded, they are requested, and the placeholder receives the outcome
 * and a way to reload. The list gets emit and close directly, so the choice isn't handled here.
 */
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useListFundingMethods } from '@/hooks/funding/fundingRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { selectAreCardsLoaded, selectCards } from '@/store/slices/funding';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { AddNewButton, type DrawerScreenProps, SelectionList } from '@/ui/drawers';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { useDescribeCard } from './useDescribeCard';

export interface CardChoice {
  /** Id of the selected card. */
  selected: string;
}

/** List of the member's debit cards, with a button to add one. */
export function SelectCardScreen({ route, navigation, emit, close }: DrawerScreenProps<CardChoice>) {
  const { t } = useL10n();
  const cards = useSelector(selectCards);
  const describeCard = useDescribeCard();
  // The loaded flag tells an empty result from cards that were never fetched, which the length of
  // the list can't.
  const { outcome, reload } = useFetchIfMissing(useSelector(selectAreCardsLoaded), useListFundingMethods());
  const add = () => {
    // Must match the route name that useSelectCardDrawer gives to the page.
    navigation.navigate('NewCard');
    logFirebaseEvent('tap_add_card');
  };
  return (
    <SelectionList
      options={cards.map((card) => ({ id: card.id, value: describeCard(card) }))}
      choice={route.params.selected || undefined}
      emit={emit}
      close={close}
    >
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('select-card-error', 'Your cards could not be loaded. Tap to try again.')}
        reload={reload}
      />
      {cards.length > 0 && <ItemSeparator />}
      <AddNewButton label={t('select-card-button-add', 'Add a debit card')} onPress={add} />
    </SelectionList>
  );
}
