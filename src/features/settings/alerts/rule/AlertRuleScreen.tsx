import type { ScreenProps } from '@/hooks/navigation/routes';
import { modules } from '@/library';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Colors } from '@/ui/theme/Colors';
import { AlertRow } from './AlertRow';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** The kind of the alert, such as "low_available_balance". */
    AlertRule: { key: string };
  }
}

/** Switches one kind of alert on and off, and says when and how it comes. */
export function AlertRuleScreen({ route }: ScreenProps<'AlertRule'>) {
  const { key } = route.params;
  const { title, description } = modules.alerts.useTranslatedAlert(key);
  return (
    <FormScreen title={title} backgroundColor={Colors.NEUTRAL_GREY}>
      <AlertRow key={key} alertKey={key} title={title} description={description} />
    </FormScreen>
  );
}
