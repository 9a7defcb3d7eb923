/*
 * Shows the older transfer form as a tab or as a screen opened with preselected accounts.
 * Submitting passes the values to `review`, which opens the review screen, and a successful
 * transfer changes `formKey`.
 */
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { TabScreen } from '@/ui/screens/TabScreen';
import { Screen } from '../formParts/Screen';
import { TransferForm } from './TransferForm';
import { useTransferContainer } from './useTransferContainer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * Either account can be given alone. The form starts without a selection for the one that is
     * missing.
     */
    Transfer: { fromAccount?: { id: string }; toAccount?: { id: string } } | undefined;
  }
}

interface TransferScreenProps {
  /** Undefined if the screen is shown as a tab. */
  route: { params?: ScreenParameters['Transfer'] };
}

/** Older screen for one-time and recurring transfers between two accounts. */
export function TransferScreen({ route }: TransferScreenProps) {
  const { t } = useL10n();
  // As the form's `key`, a new `formKey` makes React mount a fresh form, which discards everything
  // entered for the previous transfer.
  const { formKey, review } = useTransferContainer();
  const { fromAccount, toAccount } = route.params ?? {};
  return (
    <TabScreen>
      <Screen title={t('transfer-title', 'How much would you like to transfer?')}>
        <TransferForm
          key={formKey}
          sourceAccountId={fromAccount?.id}
          destinationAccountId={toAccount?.id}
          labelSubmit={t('transfer-button-review', 'Review')}
          onSubmit={review}
        />
      </Screen>
    </TabScreen>
  );
}
