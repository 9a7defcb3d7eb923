/*
 * Chooses at most one alert for the state of a card's limits. The checks run from the most to the
 * least serious state and the first match wins, so their order is part of the behaviour.
 */
import { useL10n } from '@/l10n';
import type { entities } from '@/library';
import { AlertV2 } from '@/ui/alerts/AlertV2';

interface LimitNoticeProps {
  limits: ReturnType<typeof entities.cardLimitIncrease.useCardLimits>;
  reload(): void;
}

/** Alert for limits that can't be loaded or raised, or that were already raised today. */
export function LimitNotice({ limits, reload }: LimitNoticeProps) {
  const { t } = useL10n();
  const notifyIncrease = (id: string, english: string) => <AlertV2 kind="info" text={t(id, english)} />;
  if (!limits) {
    return (
      <AlertV2
        kind="error"
        text={t('card-controls-error-limits-unknown', 'We could not load the limits of this card.')}
        linkText={t('card-controls-button-reload', 'Try again')}
        onLinkPress={reload}
      />
    );
  }
  // Comes before the checks for today's increases: a card whose ATM limit was raised today but
  // which can't be raised again shows this error, not the message about the increase.
  if (!limits.can_user_request_limit_increase) {
    const english = 'Your limits cannot be updated at this time. Reach out to Support for more info.';
    return <AlertV2 kind="error" text={t('card-controls-alert-label-cannot-update-limits', english)} />;
  }
  // Has to precede the two single checks, since each of them would also match here and mention
  // only one of the limits.
  if (limits.has_pos_limit_increased_today && limits.has_atm_limit_increased_today) {
    return notifyIncrease(
      'card-controls-alert-label-all-limits-increased',
      'Your limits have been increased. They will reset at the end of the day.',
    );
  }
  if (limits.has_pos_limit_increased_today) {
    return notifyIncrease(
      'card-controls-alert-label-spending-limit-increased',
      'Your spending limit has been increased. It will reset at the end of the day.',
    );
  }
  if (limits.has_atm_limit_increased_today) {
    return notifyIncrease(
      'card-controls-alert-label-atm-withdrawal-limit-increased',
      'Your ATM withdrawal limit has been increased. It will reset at the end of the day.',
    );
  }
  // The limits can be raised and none was raised today, so there is nothing to announce.
  return null;
}
