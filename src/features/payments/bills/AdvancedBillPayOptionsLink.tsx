import type { StyleProp, ViewStyle } from 'react-native';
import { useLaunchAdvancedBillPayOptions } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { noOrphanWords } from '@/ui/text/noOrphanWords';

/** Opens the site of the bill-pay service, which can do more. */
export function AdvancedBillPayOptionsLink({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useL10n();
  const { launch, loading } = useLaunchAdvancedBillPayOptions();
  return (
    <Button
      type="plain"
      label={noOrphanWords(t('bill-pay-button-advanced-options', 'View advanced bill pay options'))}
      disabled={loading}
      // The member has been told of a failure.
      onPress={() => launch().catch(() => {})}
      style={style}
    />
  );
}
