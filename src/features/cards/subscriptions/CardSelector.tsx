import { useCardDisplayName } from '@/hooks/cardControls/cards';
import { useCardSelectionDrawer } from '@/ui/drawers';
import { FloatingLabelSelector } from '@/ui/selectors';

interface CardSelectorProps {
  selectedCardId: string;
  onCardSelect(ids: string[]): void;
}

export function CardSelector({ selectedCardId, onCardSelect }: CardSelectorProps) {
  const nameCard = useCardDisplayName();
  const { open } = useCardSelectionDrawer({
    title: 'Select a card',
    multiSelect: false,
    selectAll: false,
    initialCards: [selectedCardId],
    onUpdate: onCardSelect,
  });
  return <FloatingLabelSelector label="Card" selected={nameCard(selectedCardId)} onPress={open} />;
}
