import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { useIsRouteAvailable } from '@/hooks/navigation/RouteAvailability';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface CardHeaderProps {
  title: string;
  /** Where the chevron at the right leads. Without one there is no chevron. */
  route?: 'AccountList';
  disabled?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
}

/** As far as the surface of a card reaches up behind its header. */
export const CARD_HEADER_HEIGHT = 60;

/** The header that sticks above a card while the card's rows pass below it. */
export function CardHeader({ title, route, disabled = false, accessibilityLabel, accessibilityHint }: CardHeaderProps) {
  const { navigate } = useNavigate();
  const isRouteAvailable = useIsRouteAvailable();
  return (
    <View style={styles.header}>
      <TextComponent accessibilityRole="header" style={styles.title}>
        {title}
      </TextComponent>
      {route && !disabled && isRouteAvailable(route) && (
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
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 4,
    // What scrolls below the header fades out.
    backgroundImage: 'linear-gradient(to bottom, #ffffff 65%, #ffffff00 100%)',
  },
  title: { flexShrink: 1, fontFamily: Fonts.BOLD, fontSize: 14, lineHeight: 18, color: Colors.PRIMARY },
  chevron: {
    marginLeft: 12,
    padding: 5,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: Colors.PRIMARY,
    backgroundColor: Colors.PRIMARY_5,
  },
});
