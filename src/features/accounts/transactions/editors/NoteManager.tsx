/*
 * Lays out the note editor: a title, the state of the automatic save, and the text field. The
 * container hook owns the text and its saving; this component passes each edit to `change` and
 * shows what comes back.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { MultilineField } from './MultilineField';
import { SavedAsync } from './SavedAsync';
import { useNoteContainer } from './useNoteContainer';

interface NoteManagerProps {
  transactionId: string;
  note?: string;
}

/** The member's note on a transaction, which is saved while they type. */
export function NoteManager({ transactionId, note }: NoteManagerProps) {
  const { t } = useL10n();
  // `optimisticNote` is the text as typed, ahead of the bank. The other values describe its save,
  // and `SavedAsync` turns them into "Saving" or "Saved".
  const { optimisticNote, change, loading, hasError, isStored } = useNoteContainer(transactionId, note);
  return (
    <View testID="note-container" style={styles.editor}>
      <View testID="note-header" style={styles.header}>
        <TextComponent p1 dark>
          {t('transaction-title-notes', 'Notes')}
        </TextComponent>
        <SavedAsync loading={loading} error={hasError} isStored={isStored} />
      </View>
      <MultilineField
        testID="note-input"
        accessibilityLabel={t('transaction-label-note', 'Note')}
        accessibilityHint={t('transaction-hint-note', 'Write a note')}
        placeholder={t('transaction-placeholder-note', 'Add a note...')}
        value={optimisticNote}
        onChangeText={change}
        style={styles.field}
      />
    </View>
  );
}

/**
 * The `minHeight` of 100 replaces the 48 of `MultilineField`, since the caller's style comes last
 * there.
 */
const styles = StyleSheet.create({
  editor: { marginBottom: 12 },
  header: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 8 },
  field: { minHeight: 100 },
});
