import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLaunchAdvancedBillPayOptions } from '@/features/transfers';
import { useListPayeesRequest } from '@/hooks/billPay/billPayRequests';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { noOrphanWords } from '@/ui/text/noOrphanWords';

/** Opens the website of the bill-pay service. Payees may be added there, so they are fetched again on return. */
export function AdvancedBillPayOptionsLink({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useL10n();
  const { launch, loading } = useLaunchAdvancedBillPayOptions();
  const { send: fetchPayees } = useListPayeesRequest();
  const wasOnSite = useRef(false);
  useNavigationFocus({
    onFocus() {
      if (wasOnSite.current) {
        wasOnSite.current = false;
        fetchPayees();
      }
    },
  });
  const open = async () => {
    await launch();
    wasOnSite.current = true;
  };
  return (
    <Button
      type="plain"
      label={noOrphanWords(t('bill-pay-button-advanced-options', 'View advanced bill pay options'))}
      disabled={loading}
      // The request itself shows an error toast.
      onPress={() => open().catch(() => {})}
      style={style}
    />
  );
}
