/*
 * Draws the face of a payment card in two forms. The small form shows the artwork and, for a
 * locked card, a lock icon. The full-size form adds texts, a "Locked" badge and an eye button that
 * switches between the card's name with its last four digits and the full number with expiration
 * and code. `useCardFlip` supplies the turned state, the revealed details and the animated style,
 * and `CardContainer` draws the background of both forms.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { getCardName } from '@/hooks/cardControls/cards';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import type { CardRecord } from '@/store/slices/cardControls';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { Transition } from '@/ui/motion/Transition';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CARD_LOCKED_ANIMATION_DURATION, CARD_PADDING } from '../cardLayout';
import { CardContainer } from './CardContainer';
import { CardNumber, ExpirationAndCode } from './CardInfo';
import { CardText } from './CardText';
import { useCardFlip } from './useCardFlip';

/** A payment card. `basic` renders a small card without text. */
export const Card = memo(function Card({ card, basic = false }: { card: CardRecord; basic?: boolean }) {
  // The two forms are separate components, so a small card never runs the flip hook or the feature
  // flag check.
  return basic ? <SmallCard card={card} /> : <FullSizeCard card={card} />;
});

/**
 * The icon is centred over the whole card. `CardContainer` leaves out the network logo for a small
 * locked card, so the two don't compete.
 */
function SmallCard({ card }: { card: CardRecord }) {
  return (
    <CardContainer basic card={card}>
      {card.state === 'locked' && (
        <View style={styles.lock}>
          <Icon icon="lock" size={20} color={Colors.PRIMARY} />
        </View>
      )}
    </CardContainer>
  );
}

function FullSizeCard({ card }: { card: CardRecord }) {
  const { t } = useL10n();
  const { isMobileEnabled } = useFeature();
  // `info` is read only while `isTurned` is true, and `isBusy` disables the eye button.
  const { info, isTurned, style, isBusy, toggle } = useCardFlip(card.id);
  const isLocked = card.state === 'locked';
  // Revealing needs the feature flag and an unlocked card, but hiding is possible whenever the
  // details are showing. If a card becomes locked while turned, `isTurned` keeps the button there
  // so that the member can still hide the number.
  const canTurn = isTurned || (isMobileEnabled('mobile_enable_sensitive_card_info') && !isLocked);
  // The flip style sits on the outermost view, so background, texts and button move as one. The
  // badge's `Transition` stays mounted and is driven by `visible`, which lets it animate out after
  // an unlock.
  return (
    <Animated.View style={style}>
      <CardContainer card={card}>
        <View style={styles.face}>
          <View style={styles.top}>
            <View style={styles.name}>
              {!isTurned && <CardText bold testID="card-name" text={getCardName(card, t)} />}
            </View>
            <Transition
              firstElement
              visible={isLocked}
              anIn="fadeInAndDown"
              anOut="fadeOutAndDown"
              duration={CARD_LOCKED_ANIMATION_DURATION}
              style={styles.badge}
            >
              <TextComponent p3 semiBold primary>
                {t('card-locked', 'Locked')}
              </TextComponent>
            </Transition>
          </View>
          {isTurned && <CardNumber pan={info.pan} />}
          <View style={styles.bottom}>
            <View style={isTurned ? styles.turnedDigits : styles.digits}>
              {isTurned ? (
                <ExpirationAndCode {...info} />
              ) : (
                <CardText semiBold testID="card-number" text={`** ${card.last_four_digits ?? ''}`} />
              )}
            </View>
            {canTurn && (
              <VTouchableOpacity
                accessibilityLabel={
                  isTurned
                    ? t('card-controls-label-hide', 'Hide card information')
                    : t('card-controls-label-reveal', 'Show card information')
                }
                disabled={isBusy}
                hitSlop={HIT_SLOP}
                onPress={toggle}
                testID="toggle-sensitive-info"
              >
                <Icon aria-hidden icon={isTurned ? 'eye-off' : 'eye'} size={20} color={Colors.WHITE} />
              </VTouchableOpacity>
            )}
          </View>
        </View>
      </CardContainer>
    </Animated.View>
  );
}

/**
 * The eye icon is 20 wide, so 12 more on each side makes the touch area about 44 across.
 */
const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

/**
 * `top` takes the free height and pushes `bottom` to the lower edge. `name` fills the row even
 * when its text is hidden on a turned card, which keeps the badge on the right.
 */
const styles = StyleSheet.create({
  lock: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  face: { flex: 1, padding: CARD_PADDING },
  top: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  name: { flex: 1 },
  badge: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.PRIMARY,
    backgroundColor: Colors.WHITE,
  },
  bottom: { flexDirection: 'row', alignItems: 'flex-end' },
  // The minimum widths keep the eye icon in the same position, regardless of the digits beside it.
  digits: { minWidth: 80, paddingRight: 16 },
  turnedDigits: { minWidth: '50%', paddingRight: 16 },
});
