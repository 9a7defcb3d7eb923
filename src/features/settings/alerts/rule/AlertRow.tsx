/*
 * Connects one alert's switch to its settings. The alert key is the sole link between the parts:
 * the toggle, the edits, the initial values and the fields below are each looked up by it.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useResumeHandler } from '@/hooks/useResumeHandler';
import { modules } from '@/library';
import { SwitchRow } from '@/ui/inputs/choices/SwitchRow';
import { useUpdateDeliveryChannels } from '../channels/pushNotifications';
import { AlertRowFields } from './AlertRowFields';

interface AlertRowProps {
  alertKey: string;
  title: string;
  description: string;
}

/** The switch of an alert. Its settings appear while the alert is on. */
export function AlertRow({ alertKey, title, description }: AlertRowProps) {
  // These hooks run whether or not the alert is on, since React needs the same hook calls on each
  // render. Only the fields depend on isActive.
  const { isActive, toggleAlert, loading } = modules.alerts.useToggleAlert(alertKey);
  const saveEdits = modules.alerts.useUpdateAlertOnChange(alertKey);
  // Hands the save function to the handler for the app going to the background, so edits needn't
  // wait for the member to leave the screen.
  useResumeHandler({ didBackground: saveEdits });
  modules.alerts.usePopulateAlertInitialValues(alertKey);
  useUpdateDeliveryChannels(alertKey);
  return (
    <>
      <SwitchRow title={title} description={description} isOn={isActive} onToggle={toggleAlert} disabled={loading} />
      {isActive && (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.fields}>
          <AlertRowFields alertKey={alertKey} />
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ fields: { marginTop: 24, gap: 12 } });
