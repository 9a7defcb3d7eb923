/*
 * Takes the amount, account and other source details from the route params, adds the recipient
 * entered here and opens the review.
 */
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { type FilledWireRecipient, WireRecipientForm } from '../recipients/WireRecipientForm';
import { useReviewWire } from './useReviewWire';
import type { FilledWireSource } from './WireSourceForm';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    WireRecipient: FilledWireSource;
  }
}

/** The second step of a wire transfer, in which the member enters the recipient's details. */
export function WireRecipientScreen({ route }: ScreenProps<'WireRecipient'>) {
  const { t } = useL10n();
  const { handleCallback, prompting } = useSudoContext();
  const reviewWire = useReviewWire();
  // The recipient is spread last and would win over an equal key in the params. The two types
  // currently share no key, so nothing is overwritten.
  const review = (recipient: FilledWireRecipient) => reviewWire({ ...route.params, ...recipient });
  return (
    <WireRecipientForm
      title={t('wire-title-recipient', 'Enter recipient details')}
      submitting={prompting}
      onSubmit={handleCallback(review)}
    />
  );
}
