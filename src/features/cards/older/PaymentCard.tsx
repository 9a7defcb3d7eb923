/*
 * Shows a card as a row: a title made of brand and last digits, the card picture, and a freeze
 * switch behind a feature flag. The card record is the one source of the frozen state, so the lock
 * overlay, the faded picture and the switch are derived from it at each render. A press runs from
 * the switch to the thunk; if it fails, the rejection passes back to the switch, which handles it.
 */
import { StyleSheet, View } from 'react-native';
import { useAppRating } from '@/features/start';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import type { LegacyCard } from '@/store/older/records';
import { toggleCardEnabled } from '@/store/thunks/toggles';
import { FeatureFlag } from '@/ui/FeatureFlag';
import { Icon } from '@/ui/icon/Icon';
import { SvgImage } from '@/ui/pictures/SvgImage';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Tooltip } from '@/ui/tooltip';
import { getCardBrand } from './getCardBrand';
import { Toggle } from './Toggle';

/** Row of the older card list, with a switch to freeze the card. */
export function PaymentCard({ card }: { card: LegacyCard }) {
  const { t } = useL10n();
  // The defaults replace undefined only, not null. Without digits the title ends in the four
  // asterisks. A bin that starts with 42 gives "VISA****1234", and a missing bin gives
  // "UNKNOWN****1234".
  const { bin, svg, last_four_digits = '', card_text_color: color = Colors.WHITE } = card;
  const isActive = card.state === 'active';
  const tryRatingPrompt = useAppRating();
  const setEnabled = useThunkCallback(toggleCardEnabled);
  const toggle = async () => {
    // Must be awaited and allowed to reject, because the switch stays disabled until this promise
    // settles.
    await setEnabled(card, !isActive);
    // isActive still holds the value from before the press, so this branch runs after a card was
    // unfrozen, not after it was frozen.
    if (!isActive) {
      tryRatingPrompt();
    }
  };
  const freezeLabel = t('cards-label-freeze', 'Freeze card');
  return (
    <View style={styles.row}>
      <TextComponent p1 bold black testID="card-row-name">
        {`${getCardBrand(bin).toUpperCase()}****${last_four_digits}`}
      </TextComponent>
      <View style={styles.card}>
        <View style={[styles.picture, !isActive && styles.faded]}>{svg && <SvgImage xml={svg} />}</View>
        {!isActive && (
          <View style={styles.frozen}>
            <Icon aria-hidden icon="lock" size={40} color={Colors.DARK_GREY} />
            <TextComponent p1 bold dark>
              {t('cards-label-frozen', 'Frozen')}
            </TextComponent>
          </View>
        )}
        <TextComponent p1 semiBold style={[styles.digits, { color }]}>
          {`****${last_four_digits}`}
        </TextComponent>
      </View>
      <FeatureFlag flag="deprecated_card_freeze_toggle">
        <View style={styles.footer}>
          <View style={styles.label}>
            <TextComponent p1 dark>
              {freezeLabel}
            </TextComponent>
            <Tooltip
              text={t('cards-hint-freeze', 'If frozen, your card cannot be used for any new purchases/transactions.')}
            />
          </View>
          <Toggle accessibilityLabel={freezeLabel} defaultValue={isActive} onChange={toggle} testId="card-row-toggle" />
        </View>
      </FeatureFlag>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingVertical: 20, paddingHorizontal: 20 },
  card: { width: 234, height: 137 },
  picture: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: 16, backgroundColor: Colors.PRIMARY },
  faded: { opacity: 0.6 },
  frozen: { position: 'absolute', top: '30%', left: 0, right: 0, alignItems: 'center' },
  digits: { position: 'absolute', left: 16, bottom: 12 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexDirection: 'row', alignItems: 'center' },
});
