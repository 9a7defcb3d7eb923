/*
 * Draws the sensitive data of a card: the number, which is copied by a tap, and the expiration
 * date beside the CVV. Both exported components take fields that may be missing and turn them into
 * empty strings, so they can render before the data has arrived. They hold no state and leave the
 * layout of label and text to one shared helper.
 */
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type entities, miscUtils } from '@/library';
import { copySensitiveText } from '@/platform/clipboard';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';
import { CardText } from './CardText';
import { formatExpiration } from './formatExpiration';

type SensitiveCardInfo = Partial<entities.sensitiveCardInfo.SensitiveCardInfo>;

/** Requires a testID, because the default is the text itself, which would expose the card's data. */
function Value({ label, value, testID }: { label: string; value?: string; testID: string }) {
  return (
    <View style={styles.value}>
      <CardText semiBold size={12} text={label} />
      <CardText bold testID={testID} text={value} />
    </View>
  );
}

export function CardNumber({ pan = '' }: Pick<SensitiveCardInfo, 'pan'>) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  // The grouped text is both shown and copied, so the clipboard receives this format and not the
  // raw `pan`.
  const number = miscUtils.formatCardNumber(pan);
  const copy = async () => {
    // Nothing is copied while the number is empty. The toast and the log event also wait for the
    // copy to report success, so a failed copy isn't announced as done.
    if (number && (await copySensitiveText(number))) {
      throwToast({ kind: 'success', message: t('card-controls-toast-success-copy-number', 'Card number copied.') });
      logFirebaseEvent('tap_copy_card_info');
    }
  };
  return (
    <VTouchableOpacity
      accessibilityHint={t('card-controls-hint-copy-number', 'Copies the number')}
      hitSlop={HIT_SLOP}
      onPress={copy}
      testID="copy-card-number"
      style={styles.number}
    >
      <Value
        label={t('card-controls-label-card-number', 'Card number')}
        value={number}
        testID="sensitive-card-number"
      />
      <Icon aria-hidden icon="copy" size={18} color={Colors.WHITE} />
    </VTouchableOpacity>
  );
}

/**
 * The empty default matters for the date: `formatExpiration` calls `replace`, which would throw on
 * undefined, while an empty string doesn't match its pattern and comes back unchanged.
 */
export function ExpirationAndCode({ expiration_date = '', cvv = '' }: SensitiveCardInfo) {
  const { t } = useL10n();
  return (
    <View style={styles.row}>
      <Value
        label={t('card-controls-label-expiration', 'Expiration')}
        value={formatExpiration(expiration_date)}
        testID="sensitive-card-expiration"
      />
      <Value label="CVV" value={cvv} testID="sensitive-card-cvv" />
    </View>
  );
}

const HIT_SLOP = { top: 10, bottom: 10, left: 10, right: 10 };

const styles = StyleSheet.create({
  number: { flexDirection: 'row', alignItems: 'flex-end', alignSelf: 'flex-start', gap: 16, marginBottom: 12 },
  row: { flexDirection: 'row', gap: 24 },
  value: { gap: 4 },
});
