import { Pressable, StyleSheet, Switch, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { modules } from '@/library';
import { setInert } from '@/ui/setInert';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useUpdateDeliveryChannels } from '../channels/pushNotifications';
import { AlertRowFields } from './AlertRowFields';

interface AlertRowProps {
  alertKey: string;
  title: string;
  description: string;
}

/** The switch of an alert and, while it is on, what can be set of it. */
export function AlertRow({ alertKey, title, description }: AlertRowProps) {
  const { isActive, toggleAlert, loading } = modules.alerts.useToggleAlert(alertKey);
  modules.alerts.useUpdateAlertOnChange(alertKey);
  modules.alerts.usePopulateAlertInitialValues(alertKey);
  useUpdateDeliveryChannels(alertKey);
  return (
    <>
      <Pressable
        accessibilityRole="switch"
        accessibilityLabel={title}
        accessibilityHint={description}
        aria-checked={isActive}
        disabled={loading}
        onPress={toggleAlert}
        style={styles.box}
      >
        <View style={styles.texts}>
          <TextComponent semiBold black>
            {title}
          </TextComponent>
          <TextComponent p2 mediumGrey>
            {description}
          </TextComponent>
        </View>
        <Switch
          ref={(view) => setInert(view, true)}
          aria-hidden
          importantForAccessibility="no"
          value={isActive}
          onValueChange={toggleAlert}
          disabled={loading}
          thumbColor={Colors.WHITE}
          trackColor={{ false: Colors.LIGHT_GREY, true: Colors.PRIMARY }}
        />
      </Pressable>
      {isActive && (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.fields}>
          <AlertRowFields alertKey={alertKey} />
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
    backgroundColor: Colors.WHITE,
  },
  texts: { flex: 1, gap: 4 },
  fields: { marginTop: 24, gap: 12 },
});
