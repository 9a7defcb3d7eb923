/*
 * Shows the kind of a location as an icon with a small label, above each other normally and on one
 * line for large text.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { isAtm, type Location } from './Location';

interface KindOfPlaceProps {
  location: Location;
  size: number;
}

/**
 * Both ATM types share one icon, and both branch types the other, so only the label tells them
 * apart. The icon is hidden from screen readers because the label says more.
 */
export function LocationTypeIcon({ location, size }: KindOfPlaceProps) {
  const { t } = useL10n();
  const isLarge = useIsLargeText();
  return (
    <View style={isLarge ? styles.line : styles.column}>
      <Icon aria-hidden icon={isAtm(location) ? 'local-atm' : 'account-balance'} size={size} color={Colors.TERTIARY} />
      <TextComponent tiny mediumGrey centered={!isLarge} shrink>
        {t(`atm-branch-locator-type-${kebabify(location.type)}`, location.type)}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: 72, alignItems: 'center', gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
