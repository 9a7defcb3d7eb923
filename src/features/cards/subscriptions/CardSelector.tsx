/*
 * Shows the selected card's name in a field and opens a drawer to choose another. The parent owns
 * the selection: it passes the id in and receives the new one.
 */
import { useCardDisplayName } from '@/hooks/cardControls/cards';
import { useL10n } from '@/l10n';
import { useCardSelectionDrawer } from '@/ui/drawers';
import { FloatingLabelSelector } from '@/ui/selectors';

interface CardSelectorProps {
  selectedCardId: string;
  /**
   * Gets an array even though multiSelect is off, so the caller has to take the id out of it.
   */
  onCardSelect(ids: string[]): void;
}

export function CardSelector({ selectedCardId, onCardSelect }: CardSelectorProps) {
  const { t } = useL10n();
  const nameCard = useCardDisplayName();
  const { open } = useCardSelectionDrawer({
    title: t('card-subscriptions-title-select-card', 'Select a card'),
    multiSelect: false,
    selectAll: false,
    initialCards: [selectedCardId],
    onUpdate: onCardSelect,
  });
  return (
    <FloatingLabelSelector
      label={t('card-subscriptions-label-card', 'Card')}
      selected={nameCard(selectedCardId)}
      onPress={open}
    />
  );
}
