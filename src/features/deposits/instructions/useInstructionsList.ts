/*
 * Builds the two help sections a member reads before depositing a check: the institution's own
 * advice and the deposit limits. The limits are read from the store while a request sent on mount
 * fetches them anew, so limits already in the store can be listed during loading. The state of
 * that request then decides whether the second section reports loading or offers a retry.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { buildListForDisplayLimits } from '@/features/transfers';
import { useIsIncomplete } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { limits, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';

export type InstructionsContext = 'default' | 'drawer';

export interface InstructionSection {
  id: string;
  icon: string;
  title: string;
  lines: string[];
  loading?: boolean;
  /** Retries a failed request for the deposit limits. Undefined if no request has failed. */
  reload?(): void;
}

const { RDC, RDC_NOW } = limits.LIMIT_TYPES;
/**
 * One array for the lifetime of the module, so the selector and the request hook get the same
 * reference on each render.
 */
const TYPES = [RDC, RDC_NOW];

/** Returns the institution's instructions and the deposit limits, each as a section. */
export function useInstructionsList(context: InstructionsContext): InstructionSection[] {
  const { t } = useL10n();
  const advice = useInstitution()?.rdc_instructions;
  const known = useSelector((state: RootState) => limits.selectLimitsForDisplay(state, TYPES));
  const { sendAll: fetchLimits, loading, hasFailed } = limits.useFetchMultipleLimitsRequest(TYPES);
  useEffect(() => {
    fetchLimits();
  }, [fetchLimits]);
  // Opening the help counts as an event in the drawer only; with the 'default' context nothing is
  // logged.
  useEffect(() => {
    if (context === 'drawer') {
      logFirebaseEvent('open_rdc_help');
    }
  }, [context]);

  const isIncomplete = useIsIncomplete({ loading, hasFailed });

  // A type without an entry in the store adds no lines. The others keep the order of TYPES, so RDC
  // comes before RDC_NOW.
  const limitLines = TYPES.flatMap((type) => buildListForDisplayLimits(known[type] ?? [], t));
  return [
    { id: '1', icon: 'edit-2', title: t('rdc-title-prepare', 'Prepare the check'), lines: advice ? [advice] : [] },
    {
      id: '2',
      icon: 'dollar-sign',
      title: t('rdc-title-eligible', 'Ensure the check is eligible'),
      lines:
        limitLines.length > 0
          ? [t('rdc-description-limits', LIMITS), ...limitLines, t('rdc-description-above-limits', ABOVE_LIMITS)]
          : [],
      loading: loading && (limitLines.length === 0 || isIncomplete),
      reload: hasFailed ? fetchLimits : undefined,
    },
  ];
}

const LIMITS = 'Your deposit limits are:';
const ABOVE_LIMITS = 'If this check will take you over the limit, we recommend contacting Support first.';
