/*
 * Connects the note editor to automatic saving. An edit is shown at once and saved after a pause
 * in typing. Leaving the screen sends whatever is still waiting.
 */
import { useEffect, useEffectEvent } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { DEBOUNCE } from '@/constants';
import { useDebounce } from '@/hooks/useDebounce';
import { useL10n } from '@/l10n';
import { withPlainApostrophes } from '@/library';
import { type RunningSaves, useAutoSavedValue } from './useAutoSavedValue';

/**
 * Outside the hook, so that a reopened screen finds a save that is still running.
 */
const runningSaves: RunningSaves<string> = new Map();

export function useNoteContainer(transactionId: string, note = '') {
  const { t } = useL10n();
  const { shown, setShown, save, ...state } = useAutoSavedValue(
    transactionId,
    note,
    // The transaction search finds only straight apostrophes.
    (text) => ({ note: withPlainApostrophes(text) }),
    runningSaves,
    { stays: true },
  );
  const saveSoon = useDebounce((text: string) => {
    save(text, t('transaction-toast-error-note', 'Note could not be updated'));
    logFirebaseEvent('add_note');
  }, DEBOUNCE);
  const retry = useEffectEvent(() => {
    // Skipped while a save is running or if the shown text is already stored.
    if (state.hasError && !state.loading && !state.isStored) {
      saveSoon(shown);
    }
  });
  // On unmount, the last edit is saved without delay, and a failed save is retried.
  useEffect(
    () => () => {
      // Must come before `flush`: it only schedules the save, which `flush` then sends at once.
      retry();
      saveSoon.flush();
    },
    [saveSoon],
  );

  return {
    ...state,
    optimisticNote: shown,
    change: (text: string) => {
      setShown(text);
      saveSoon(text);
    },
  };
}
