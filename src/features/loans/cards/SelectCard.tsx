/*
 * Shows the selected debit card in a selector field that opens the card drawer. The parent owns
 * the selected id, and the store supplies the card for it. A choice in the drawer goes to
 * onSelect, so this component keeps no selection of its own.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { selectCards } from '@/store/slices/funding';
import { type WithSelectorComponent, withSelectorType } from '@/ui/selectors/fields/withSelectorType';
import { useDescribeCard } from './useDescribeCard';
import { useSelectCardDrawer } from './useSelectCardDrawer';

interface SelectCardProps {
  /** Id of the selected card. */
  selected?: string;
  onSelect(cardId: string): void;
  error?: string;
}

/** Selector for the debit card that pays a loan. */
export const SelectCard = withSelectorType(function SelectCard({
  SelectorComponent,
  selected = '',
  onSelect,
  error,
}: SelectCardProps & WithSelectorComponent) {
  const { t } = useL10n();
  // If no stored card has this id, the selector gets no description to show.
  const card = useSelector(selectCards).find(({ id }) => id === selected);
  const describeCard = useDescribeCard();
  const { open } = useSelectCardDrawer(onSelect, selected);
  return (
    <SelectorComponent
      label={t('select-card-label', 'Debit card')}
      selected={card && describeCard(card)}
      onPress={open}
      error={error}
      testID="select-card"
    />
  );
});
