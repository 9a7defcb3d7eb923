/*
 * Renders a dismissible feed card that suggests biometric sign-in. The parent owns the state: it
 * decides through visible whether the card shows, and handles both presses. The labels follow from
 * the biometry type, while title and icon are passed in. A large text size switches the card from
 * a row to a column.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { FeedCard } from '@/ui/cards/FeedCard';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import type { BiometryDisplayType } from '../RNBiometrics';
import { useBiometricsLabels } from '../useBiometricsLabels';

interface BiometricsCardProps {
  type: BiometryDisplayType;
  icon: string;
  title: string;
  visible: boolean;
  onPress(): void;
  onDismiss(): void;
}

/** Suggests enabling biometric sign-in. */
export function BiometricsCard({ type, icon, title, visible, onPress, onDismiss }: BiometricsCardProps) {
  const { common } = useBiometricsLabels(type);
  const isLarge = useIsLargeText();
  // Stays below the hooks, because React needs the same hooks to run in each render, whether the
  // card is visible or not.
  if (!visible) {
    return null;
  }
  return (
    <Animated.View layout={LinearTransition.duration(500)} style={styles.section}>
      <FeedCard onPress={onPress} testID="feed-biometrics-card" style={[styles.card, isLarge && styles.stacked]}>
        <View aria-hidden style={styles.badge}>
          <Icon icon={icon} size={23} color={Colors.ON_PRIMARY} />
        </View>
        <View style={styles.texts}>
          <TextComponent p1 semiBold dark>
            {title}
          </TextComponent>
          <TextComponent p2 mediumGrey>
            {common.skipPassword}
          </TextComponent>
        </View>
      </FeedCard>
      {/* Outside the card's button, because screen readers can't focus nested buttons. */}
      <Icon
        icon="x"
        size={16}
        color={Colors.MEDIUM_GREY}
        accessibilityLabel={common.dismissLabel}
        accessibilityHint={common.dismissHint}
        onPress={onDismiss}
        {...testProperties('feed-dismiss-biometrics-card')}
        style={styles.dismiss}
      />
    </Animated.View>
  );
}

/**
 * The dismiss icon is positioned absolutely in the corner, so it takes no space in the card's
 * layout. The card's right padding reserves that space instead: 16 padding + 16 icon + 16 padding
 * = 48. Change these numbers together, or the title may run under the icon.
 */
const styles = StyleSheet.create({
  section: { marginBottom: 20 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingRight: 48 },
  // At a large font size, words would break next to the icon.
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  badge: { padding: 10, borderRadius: 100, backgroundColor: Colors.PRIMARY_GROUND },
  texts: { flex: 1 },
  dismiss: { position: 'absolute', top: 0, right: 0, padding: 16 },
});
