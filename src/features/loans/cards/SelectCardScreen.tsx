import { Fragment, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useListFundingMethods } from '@/hooks/funding/fundingRequests';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDebounce } from '@/hooks/useDebounce';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useL10n } from '@/l10n';
import { selectAreCardsKnown, selectCards } from '@/store/slices/funding';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { type DrawerScreenProps, OptionRow } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { NoRows } from '@/ui/lists/NoRows';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { DrawerEvents } from './drawerEvents';
import { useDescribeCard } from './useDescribeCard';

/** A member who changes their mind at once needn't open the drawer again. */
const CLOSE_DELAY_MS = 400;

export interface CardChoice {
  /** The id of the chosen card. */
  selected: string;
}

/** The member's debit cards, and the way to one more. */
export function SelectCardScreen({ route, navigation, emit, close }: DrawerScreenProps<CardChoice>) {
  const { t } = useL10n();
  const { selected } = route.params;
  const cards = useSelector(selectCards);
  const describeCard = useDescribeCard();
  const { outcome, reload } = useFetchUnlessKnown(useSelector(selectAreCardsKnown), useListFundingMethods());
  const [choice, setChoice] = useState(selected);
  const closeSoon = useDebounce(() => close(), CLOSE_DELAY_MS);
  useEffect(() => {
    if (choice) {
      emit(DrawerEvents.choose, { choice });
    }
  }, [emit, choice]);

  return (
    <ScrollViewWithScrollContext accessibilityRole="menu" bounces={false} contentContainerStyle={styles.list}>
      {cards.map((card) => (
        <Fragment key={card.id}>
          <OptionRow
            value={describeCard(card)}
            isSelected={card.id === choice}
            onPress={() => {
              setChoice(card.id);
              closeSoon();
            }}
          />
          <ItemSeparator />
        </Fragment>
      ))}
      <NoRows
        outcome={outcome}
        errorMessage={t('select-card-error', 'Your cards could not be loaded. Tap to try again.')}
        reload={reload}
      />
      <VTouchableOpacity
        style={styles.row}
        onPress={() => {
          navigation.navigate('NewCard');
          logFirebaseEvent('tap_add_card');
        }}
      >
        <Icon aria-hidden icon="plus-circle" size={18} color={Colors.SECONDARY} />
        <TextComponent semiBold secondary style={styles.label}>
          {t('select-card-button-add', 'Add a debit card')}
        </TextComponent>
      </VTouchableOpacity>
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({
  list: { padding: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
