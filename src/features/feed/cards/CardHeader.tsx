import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface CardHeaderProps {
  title: string;
  /** The screen that the chevron opens. No chevron if undefined. */
  route?: 'AccountList';
  disabled?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

/** Height by which the card's background extends up behind its header. */
export const CARD_HEADER_HEIGHT = 60;

/** Height of the gradient at the bottom of the header, in which scrolling rows fade out below the title. */
const FADE_HEIGHT = 0.35 * CARD_HEADER_HEIGHT;

/** A sticky header. The rows of its card scroll beneath it. */
export function CardHeader({ title, route, disabled = false, accessibilityLabel, accessibilityHint }: CardHeaderProps) {
  const { navigate } = useNavigate();
  // The font size is limited, so that a sticky header doesn't cover the rows.
  const fontSize = useLimitedSize(14, 1.5);
  return (
    <View style={styles.header}>
      <View style={styles.ground} />
      <View style={styles.fade} />
      <TextComponent accessibilityRole="header" style={[styles.title, { fontSize }]}>
        {title}
      </TextComponent>
      {route && !disabled && (
        <Icon
          icon="chevron-right"
          size={16}
          color={Colors.PRIMARY}
          accessible={Boolean(accessibilityLabel)}
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={accessibilityHint}
          onPress={() => {
            navigate(route);
            logFirebaseEvent('tap_accounts_more_info_arrow');
          }}
          style={styles.chevron}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: CARD_HEADER_HEIGHT,
    paddingVertical: FADE_HEIGHT,
    paddingHorizontal: 20,
  },
  ground: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: FADE_HEIGHT,
    left: 0,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: Colors.WHITE,
  },
  fade: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: FADE_HEIGHT,
    backgroundImage: 'linear-gradient(to bottom, #ffffff, #ffffff00)',
  },
  title: { flexShrink: 1, fontFamily: Fonts.BOLD, lineHeight: 18, color: Colors.PRIMARY },
  chevron: {
    marginLeft: 12,
    // The chevron is taller than the title. Negative margins keep it from increasing the header's height.
    marginVertical: -4,
    padding: 5,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: Colors.PRIMARY,
    backgroundColor: Colors.PRIMARY_5,
  },
});
