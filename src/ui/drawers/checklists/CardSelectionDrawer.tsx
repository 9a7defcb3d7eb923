/*
 * Offers the member's cards in a `Checklist`, with the same structure as the account selection but
 * without filtering. Cards come from `useCards`, and each row shows the name that `nameCard`
 * returns for the card's id. `Checklist` gets `emit` and `close` directly and reports the
 * selection itself, while the placeholder inside it receives the state of the request.
 */
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useCardDisplayName, useCards } from '@/hooks/cardControls/cards';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';
import type { DrawerScreenProps } from '../protocol';
import { Checklist, type ChecklistParams } from './Checklist';

export interface CardSelection extends ChecklistParams {
  /**
   * Ids of cards, in the same form as the option ids.
   */
  initialCards?: readonly string[];
}

export function CardSelectionDrawer({ route, emit, close }: DrawerScreenProps<CardSelection>) {
  const { initialCards, multiSelect, selectAll } = route.params;
  const { t } = useL10n();
  const cards = useCards();
  // `useRequestCards` is a hook, so it must be called on every render, even if cards are already
  // there. The first argument tells `useFetchIfMissing` whether there is something to show.
  const known = useFetchIfMissing(cards.length > 0, useRequestCards());
  const nameCard = useCardDisplayName();
  return (
    <Checklist
      title={t('card-selection-title', 'YOUR CARDS')}
      options={cards.map(({ id }) => ({ id, displayValue: nameCard(id) }))}
      initialChoices={initialCards}
      multiSelect={multiSelect}
      selectAll={selectAll}
      allButton={{
        text: t('cards-drawer-select-all-button', 'Select all'),
        label: t('cards-drawer-select-all-button-label', 'Quick select all cards'),
      }}
      noneButton={{
        text: t('cards-drawer-clear-all-button', 'Clear all'),
        label: t('cards-drawer-clear-all-button-label', 'Quick clear all cards'),
      }}
      rowTestID="card-selection-option-row"
      emit={emit}
      close={close}
    >
      <ListPlaceholder
        {...known}
        errorMessage={t('cards-drawer-error-message', 'We cannot load your cards. Please tap to try again.')}
      >
        <TextComponent p1 dark>
          {t('cards-drawer-text-empty', 'You have no cards')}
        </TextComponent>
      </ListPlaceholder>
    </Checklist>
  );
}
