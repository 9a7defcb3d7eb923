import { useCardDisplayName, useCards } from '@/hooks/cards/cards';
import { useL10n } from '@/l10n';
import type { DrawerScreenProps } from '../protocol';
import { Checklist, type ChecklistParams } from './Checklist';

export interface CardSelection extends ChecklistParams {
  initialCards?: readonly string[];
}

/** The member's cards to tick. */
export function CardSelectionDrawer({ route, emit, close }: DrawerScreenProps<CardSelection>) {
  const { initialCards, multiSelect, selectAll } = route.params;
  const { l10n } = useL10n();
  const cards = useCards();
  const nameCard = useCardDisplayName();
  return (
    <Checklist
      title="YOUR CARDS"
      options={cards.map(({ id }) => ({ id, displayValue: nameCard(id) }))}
      initialChoices={initialCards}
      multiSelect={multiSelect}
      selectAll={selectAll}
      allButton={{
        text: l10n.getString('cards-drawer-select-all-button', null, 'Select all'),
        label: l10n.getString('cards-drawer-select-all-button-label', null, 'Quick select all cards'),
      }}
      noneButton={{
        text: l10n.getString('cards-drawer-clear-all-button', null, 'Clear all'),
        label: l10n.getString('cards-drawer-clear-all-button-label', null, 'Quick clear all cards'),
      }}
      rowTestID="card-selection-option-row"
      emit={emit}
      close={close}
    />
  );
}
