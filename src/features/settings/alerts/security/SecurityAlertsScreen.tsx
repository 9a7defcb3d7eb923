/*
 * Shows a read-only list of the events that trigger a security alert, below a notice on where
 * those alerts are sent. The events come from a constant and not from a request, so there is no
 * loading or error state. Feature flags remove the events that don't apply, and the rest are drawn
 * in the order of the constant, each with a mark that can't be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Localized, useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Icon } from '@/ui/icon/Icon';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * The alert overview passes key and isUnknown when it opens this screen, but nothing here
     * reads them.
     */
    SecurityAlerts: object | undefined;
  }
}

interface SecurityEvent {
  /**
   * Must be unique, as it is the row's React key. It also forms the translation id, so
   * "email-change" looks up "security-alert-email-change".
   */
  id: string;
  /**
   * Fallback text for the translation.
   */
  english: string;
  /** The event is listed if one of these features is enabled, and always if undefined. */
  features?: string[];
}

/**
 * The order here is the order on the screen. Wording that depends on a feature needs its flag in
 * the entry, or members without that feature would see it too.
 */
const EVENTS: readonly SecurityEvent[] = [
  { id: 'password-reset', english: 'When my password is reset' },
  { id: 'password-change', english: 'When I change my password' },
  { id: 'email-change', english: 'When I change my email' },
  { id: 'phone-change', english: 'When I change my phone number' },
  { id: 'address-change', english: 'When I change my address' },
  { id: 'staff-create-2fa', english: 'When staff generates backup two-factor authentication for me' },
  { id: 'add-remove-2fa', english: 'When I add or remove a two-factor authentication device' },
  { id: 'add-external-account', english: 'When I successfully add an external account' },
  {
    id: 'enroll-banking',
    english: 'When someone attempts to enroll in digital banking with my account information',
  },
  {
    id: 'card-travel-notes',
    english: 'When I create a new travel note for a linked card',
    features: ['mobile_card_travel_notes'],
  },
  {
    id: 'card-limit-increase',
    english: 'When I request a limit increase for a linked card',
    features: ['mobile_enable_card_pos_limit', 'mobile_enable_card_atm_limit'],
  },
];

/** The list of events that always trigger a security alert. Members can't turn these alerts off. */
export function SecurityAlertsScreen() {
  const { t } = useL10n();
  const { featureEnabled } = useFeature();
  // An event without features passes at the first test. For "card-limit-increase", either of its
  // two flags is enough, so the row appears even if just one kind of limit can be raised.
  const events = EVENTS.filter(({ features }) => !features || featureEnabled({ or: features }));
  return (
    <FormScreen title={t('alerts-title-security-alerts', 'Security alerts')} backgroundColor={Colors.NEUTRAL_GREY}>
      <AlertV2
        kind="info"
        text={
          <Localized id="alerts-info-security-alerts" elems={{ boldify: <TextComponent bold /> }}>
            <TextComponent>
              Security alerts are enabled by default and are sent to your email. You can update your email in the{' '}
              <TextComponent bold>Profile.</TextComponent>
            </TextComponent>
          </Localized>
        }
        style={styles.notice}
      />
      {events.map(({ id, english }) => (
        <View key={id} accessible accessibilityHint={t('alerts-tag-on', 'On')} style={styles.row}>
          <TextComponent p2 semiBold black style={styles.event}>
            {t(`security-alert-${id}`, english)}
          </TextComponent>
          <AlwaysActive />
        </View>
      ))}
    </FormScreen>
  );
}

/** Looks like a checked, disabled checkbox. */
function AlwaysActive() {
  // The icon is hidden from screen readers, because the row is a single accessible element whose
  // hint already says "On". It is a plain view without a press handler, so it can't be mistaken
  // for a control in code.
  return (
    <View style={styles.mark}>
      <Icon aria-hidden icon="check" size={18} color={Colors.WHITE} />
    </View>
  );
}

/**
 * The event text takes the remaining width, so long sentences wrap and the marks line up at the
 * right edge.
 */
const styles = StyleSheet.create({
  notice: { marginTop: 12, marginBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48, paddingVertical: 8 },
  event: { flex: 1 },
  mark: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Colors.LIGHT_GREY,
  },
});
