/*
 * Picks between two views of the member's cards: a single card opens its details directly, and any
 * other number gives the list. The choice follows the stored cards on each render, so the view
 * switches when a second card arrives. The list also covers the time when no cards are known, with
 * a loading state around the empty message.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCards } from '@/hooks/cardControls/cards';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { COLUMN, PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { Colors } from '@/ui/theme/Colors';
import { CardsLoadingState } from '../CardsLoadingState';
import { CardDetailsNavigator } from '../details/CardDetailsNavigator';
import { CardControlsEmptyList } from '../parts/CardControlsEmptyList';
import { CardRow } from '../parts/CardRow';

/** List of the member's cards, or the details of the only card. */
export function CardControlsScreen() {
  const { setOptions } = useNavigation();
  const cards = useCards();
  const [first, second] = cards;
  // Set only for exactly one card. With none, `first` is undefined, and with two or more, `second`
  // exists.
  const onlyId = second ? undefined : first?.id;
  const backgroundColor = onlyId ? Colors.NEUTRAL_GREY : Colors.WHITE;
  // A layout effect runs before the screen is painted, so the header doesn't first appear in the
  // other view's colour.
  useLayoutEffect(() => setOptions({ headerStyle: { backgroundColor } }), [setOptions, backgroundColor]);
  // The details weren't reached by navigation here, so their route parameters are built by hand.
  return onlyId ? <CardDetailsNavigator route={{ params: { id: onlyId } }} /> : <CardList />;
}

function CardList() {
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  const cards = useCards();
  return (
    <View style={styles.screen}>
      <ScreenTitle title={t('screen-title-cards', 'Cards')} testID="cards-title" style={styles.head} />
      {cards.length === 0 ? (
        <CardsLoadingState>
          <CardControlsEmptyList />
        </CardsLoadingState>
      ) : (
        <View style={styles.list}>
          <ScrollViewWithScrollContext contentContainerStyle={[styles.content, bottomPadding]}>
            {cards.map((card) => (
              <CardRow key={card.id} card={card} />
            ))}
          </ScrollViewWithScrollContext>
          <View style={styles.fade} />
        </View>
      )}
    </View>
  );
}

/**
 * Serves as both the height of the fade and the top padding of the list, so the first row starts
 * just below the fade when unscrolled. The fade ignores touches, so rows under it can still be
 * pressed. Its end colour is made by appending "00" for full transparency, which needs
 * `Colors.WHITE` to be a six-digit hex value.
 */
const FADE_HEIGHT = 16;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  head: { ...PAGE, marginBottom: 0 },
  list: { flex: 1 },
  content: { ...COLUMN, paddingTop: FADE_HEIGHT },
  // Fades out the rows that scroll under the title.
  fade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: FADE_HEIGHT,
    pointerEvents: 'none',
    experimental_backgroundImage: `linear-gradient(${Colors.WHITE}, ${Colors.WHITE}00)`,
  },
});
