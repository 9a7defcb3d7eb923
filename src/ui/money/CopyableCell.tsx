/*
 * Shows a shortened value and copies the full one when pressed. After a successful copy,
 * `isCopied` replaces the text and the icon with a confirmation until a timer switches them back.
 * The text is a polite live region, so that a screen reader can announce the change without
 * interrupting other speech.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import { copyToClipboard } from '@/platform/clipboard';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

const COPIED_MS = 1000;

interface CopyableCellProps {
  value: string;
  /** Maximum number of characters shown. The full value is copied. */
  maxLength?: number;
  style?: StyleProp<TextStyle>;
}

export function CopyableCell({ value, maxLength = 20, style }: CopyableCellProps) {
  const { t } = useL10n();
  const [isCopied, setIsCopied] = useState(false);
  const { addSmartTimeout } = useSmartTimer();
  // The constant is declared further down, which works because this function runs only after the
  // whole module has been evaluated.
  const fontSize = useLimitedSize(14, LARGEST_SCALE);
  const copy = async () => {
    // If nothing was copied, the cell keeps showing the value, so the confirmation never appears
    // without a reported success.
    if (await copyToClipboard(value)) {
      setIsCopied(true);
      addSmartTimeout(() => setIsCopied(false), COPIED_MS);
    }
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityHint={t('copyable-hint', 'Copies it')}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={HIT_SLOP}
      onPress={copy}
      style={styles.cell}
    >
      <TextComponent p2 semiBold black shrink aria-live="polite" style={[{ fontSize }, style]}>
        {isCopied ? t('copyable-label-copied', 'Copied...') : formatUtils.truncate(value, maxLength)}
      </TextComponent>
      <Icon aria-hidden icon={isCopied ? 'check' : 'copy'} size={14} color={Colors.MEDIUM_GREY} />
      <HitSlopArea hitSlop={HIT_SLOP} />
    </TouchableOpacity>
  );
}

/** Limits the font scale, so that a payment id fits on one line of a small phone. */
const LARGEST_SCALE = 1.5;

/**
 * Adds 26 points to the height of the touch area and 24 to its width, without moving the
 * neighbors. The touchable and `HitSlopArea` share this object, so that both use the same area.
 */
const HIT_SLOP = { top: 13, bottom: 13, left: 12, right: 12 };

const styles = StyleSheet.create({ cell: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 } });
