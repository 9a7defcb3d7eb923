/*
 * Renders the label of a recipient with up to two lines below it. With a press handler the block
 * becomes a button with a hint for screen readers, otherwise it is a plain view with the same
 * layout.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { TextComponent } from '@/ui/text/TextComponent';

export interface RecipientTextsProps {
  label: string;
  /** Payment types, such as "ACH · Wire", or the masked account number. */
  destination?: string;
  description?: string | null;
}

export function RecipientTexts({
  label,
  destination,
  description,
  onPress,
}: RecipientTextsProps & { onPress?: () => void }) {
  const { t } = useL10n();
  // Null, undefined and empty strings all leave out their line, so no blank line or additional gap
  // remains.
  const texts = (
    <>
      <TextComponent p1 semiBold black>
        {label}
      </TextComponent>
      {destination ? <TextComponent p2>{destination}</TextComponent> : null}
      {description ? (
        <TextComponent p2 mediumGrey>
          {description}
        </TextComponent>
      ) : null}
    </>
  );
  return onPress ? (
    <VTouchableOpacity
      accessibilityHint={t('manage-recipients-hint-details', `View more information about ${label}`, { label })}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={styles.texts}
    >
      {texts}
    </VTouchableOpacity>
  ) : (
    <View style={styles.texts}>{texts}</View>
  );
}

/**
 * Enlarges the touch area only vertically, so it doesn't reach over an icon beside the texts.
 */
const HIT_SLOP = { top: 12, bottom: 12 };

const styles = StyleSheet.create({ texts: { flex: 1, gap: 2 } });
