/*
 * Holds the state of the tag editor and saves each change of the list as a whole. Adding and
 * removing both build a new list, show it at once and hand it to the automatic save. The typed
 * text stays local until it is added.
 */
import { useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useMergeStoredTags } from '@/hooks/transactions/transactionRequests';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { toPlainText } from '@/library';
import { type RunningSaves, useAutoSavedValue } from './useAutoSavedValue';

const runningSaves: RunningSaves<readonly string[]> = new Map();
const NO_TAGS: readonly string[] = [];

export function useTagManagerContainer(transactionId: string, tags = NO_TAGS) {
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const { shown, setShown, save } = useAutoSavedValue(
    transactionId,
    tags,
    (list) => ({ tags: [...list] }),
    runningSaves,
    {
      readFirst: useMergeStoredTags(transactionId),
    },
  );
  const [newTag, setNewTag] = useState('');
  const [isInputVisible, setIsInputVisible] = useState(false);
  // The transaction search finds only straight apostrophes.
  const label = toPlainText(newTag);

  // Both calls need the same array: after a failed save, the stored tags come back only if the
  // shown list is still the very one that was sent.
  const change = (list: readonly string[], errorText: string) => {
    setShown(list);
    save(list, errorText);
  };
  return {
    optimisticTags: shown,
    newTag,
    setNewTag,
    isInputVisible,
    canAdd: label !== '',
    // Clears the text in both directions, so a discarded entry doesn't reappear.
    toggleInput: () => {
      setNewTag('');
      setIsInputVisible(!isInputVisible);
    },
    leaveInput: () => {
      // Pressing "Save" blurs the input, which must stay mounted until its text is saved.
      if (!newTag) {
        setIsInputVisible(false);
      }
    },
    addTag: () => {
      logFirebaseEvent('add_tag');
      // Compares the cleaned label, not the raw text. A duplicate leaves the text in the field for
      // correction, and an empty label does nothing.
      if (shown.includes(label)) {
        throwToast({ kind: 'info', message: t('transaction-toast-info-tag-exists', 'Tag already exists') });
      } else if (label) {
        change([...shown, label], t('transaction-toast-error-add-tag', 'Tag could not be added'));
        setNewTag('');
      }
    },
    removeTag: (removed: string) =>
      change(
        shown.filter((tag) => tag !== removed),
        t('transaction-toast-error-remove-tag', 'Tag could not be removed'),
      ),
  };
}
