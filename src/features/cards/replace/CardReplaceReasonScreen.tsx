/*
 * Asks why a card is to be replaced and passes the answer to the confirmation step. The chosen
 * reason is local state and starts empty, and the Continue button appears once it is set.
 * Continuing goes through the sudo context before the navigation happens. Meanwhile the cards are
 * fetched again, so that the next step has current data.
 */
import { useEffect, useState } from 'react';
import { type ReplacementReason, useRequestCards } from '@/hooks/cardControls/cardRequests';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { CardNotFound } from '../CardNotFound';
import { useCardOrClose } from '../useCardOrClose';

/**
 * Carries just the id. The reason is added to the parameters of the next screen.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CardReplace: { id: string };
  }
}

/** First step of replacing a card: selects the reason. */
export function CardReplaceReasonScreen({ route }: ScreenProps<'CardReplace'>) {
  const { id } = route.params;
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // handleCallback wraps the step to the next screen, and prompting keeps the button in its
  // loading state while the context is asking the member.
  const { prompting, handleCallback } = useSudoContext();
  const [reason, setReason] = useState<ReplacementReason>();
  const options = useReplacementReasons();
  const card = useCardOrClose(id);
  // Must keep its identity between renders, because the effect below depends on it and would fetch
  // again after each change.
  const { send: fetchCards } = useRequestCards();
  // The cards contain the mailing address, which the next step shows, so they are refreshed.
  useEffect(() => fetchCards(), [fetchCards]);
  if (!card) {
    return <CardNotFound />;
  }
  const showConfirmation = handleCallback(() => {
    // The button is hidden without a reason, but the check is still needed to narrow the type from
    // undefined for the route parameters.
    if (reason) {
      navigate('CardReplaceConfirm', { id, reason });
    }
  });
  return (
    <FormScreen
      footer={
        reason && (
          <Button
            label={t('continue', 'Continue')}
            loading={prompting}
            onPress={showConfirmation}
            testID="card-replace-button"
          />
        )
      }
    >
      <Header
        title={t('screen-title-replace-card', 'Replace a card')}
        step={1}
        maxSteps={2}
        testID="screen-title-replace-card"
      />
      <Subheading text={t('replace-card-description', 'Tell us more about your situation.')} />
      <RadioButtons options={options} selected={reason} onChange={setReason} showDescriptionWhenSelected />
    </FormScreen>
  );
}

/**
 * The ids double as the values sent to the next step, so they must be members of
 * ReplacementReason. Labels and descriptions are built at render time because they need the
 * translation function.
 */
function useReplacementReasons(): { id: ReplacementReason; label: string; description: string }[] {
  const { t } = useL10n();
  // Shared by the lost and never-received options, which have separate translation keys. Changing
  // this fallback changes both. The damaged option differs in substance: its card stays active
  // until the member has it cancelled.
  const lostDescription =
    'For your protection, we’ll immediately cancel your lost card and issue a replacement with a new card number.';
  return [
    {
      id: 'lost',
      label: t('replace-card-reason-lost', 'My card was lost'),
      description: t('replace-card-reason-lost-description', lostDescription),
    },
    {
      id: 'stolen',
      label: t('replace-card-reason-stolen', 'My card was stolen'),
      description: t(
        'replace-card-reason-stolen-description',
        'For your protection, we’ll immediately cancel your stolen card and issue a replacement with a new card number.',
      ),
    },
    {
      id: 'damaged',
      label: t('replace-card-reason-damaged', 'My card was damaged'),
      description: t(
        'replace-card-reason-damaged-description',
        "We'll issue a replacement. In the meantime, your current card will remain active. Contact Support to cancel it when the new one arrives.",
      ),
    },
    {
      id: 'never-received',
      label: t('replace-card-reason-never-received', 'I never received my card'),
      description: t('replace-card-reason-never-received-description', lostDescription),
    },
  ];
}
