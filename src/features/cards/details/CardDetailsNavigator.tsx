import { useNavigation } from '@react-navigation/native';
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCard, useCards } from '@/hooks/cardControls/cards';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import type { CardRecord } from '@/store/slices/cardControls';
import { AnimatedFlatListSnap } from '@/ui/lists/AnimatedFlatListSnap';
import { COLUMN } from '@/ui/screens/page';
import { Colors } from '@/ui/theme/Colors';
import { CardNotFound } from '../CardNotFound';
import { CardDetailsScreen } from '../face/CardDetailsScreen';
import { CardDamaged, CardOrdered } from '../parts/cardNotices';
import { useCardOrClose } from '../useCardOrClose';
import { AddCardToWallet } from '../wallet/AddCardToWallet';
import { CardControls } from './CardControls';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CardDetails: { id: string };
  }
}

/** Carousel of the member's cards, with the actions for the current card. `route.params.id` is the current card. */
export function CardDetailsNavigator({ route }: ScreenProps<'CardDetails'>) {
  const { setParams } = useNavigation();
  const bottomPadding = useDefaultBottomPadding();
  const cards = useCards();
  const card = useCardOrClose(route.params.id);
  if (!card) {
    return <CardNotFound backgroundColor={Colors.NEUTRAL_GREY} />;
  }
  return (
    <View style={styles.screen}>
      <AnimatedFlatListSnap
        // After a card is added or removed, the old scroll position would show another card. A new key resets it.
        key={cards.map(({ id }) => id).join()}
        data={cards}
        // A removed card has the index -1 until the screen closes.
        initialScrollIndex={Math.max(0, cards.indexOf(card))}
        onIndexChange={(index) => setParams({ id: cards[index]?.id })}
        renderItem={renderPage}
        style={styles.cards}
      />
      <ScrollViewWithScrollContext
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[COLUMN, bottomPadding]}
      >
        <CurrentCardDetails id={card.id} />
      </ScrollViewWithScrollContext>
      <AddCardToWallet card={card} />
    </View>
  );
}

/** Notices and actions for the current card. The deferred id keeps a swipe smooth while they render. */
function CurrentCardDetails({ id }: { id: string }) {
  const card = useCard(useDeferredValue(id));
  return (
    card && (
      <>
        {card.state === 'shipped' && <CardOrdered />}
        {card.state === 'damaged' && <CardDamaged />}
        <CardControls card={card} />
      </>
    )
  );
}

const renderPage: Parameters<typeof AnimatedFlatListSnap<CardRecord>>[0]['renderItem'] = (card, page) => (
  <CardDetailsScreen card={card} {...page} />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.NEUTRAL_GREY },
  cards: { flexGrow: 0, flexShrink: 0 },
});
