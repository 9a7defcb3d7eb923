/*
 * Shows a transaction's tags, which can be dismissed, and a form for new ones that a plus or minus
 * icon toggles. The container hook holds the tags, the typed text and the visibility; the
 * components here render them and report presses, edits and blurs. The form is mounted only while
 * it is visible, which its focus handling relies on.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { INPUT_FOCUS_DELAY } from '@/constants';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Tag } from '@/ui/design-system/Tag';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { MultilineField } from './MultilineField';
import { useTagManagerContainer } from './useTagManagerContainer';

interface TagManagerProps {
  transactionId: string;
  tags?: readonly string[];
}

/**
 * Derived from the hook's return type, so that a change there is checked here too.
 */
type TagInputProps = Pick<
  ReturnType<typeof useTagManagerContainer>,
  'newTag' | 'setNewTag' | 'canAdd' | 'addTag' | 'leaveInput'
>;

export function TagManager({ transactionId, tags }: TagManagerProps) {
  const { t } = useL10n();
  // The first four values serve the list and the toggle. What remains in `input` is exactly what
  // `TagInput` needs.
  const { optimisticTags, isInputVisible, toggleInput, removeTag, ...input } = useTagManagerContainer(
    transactionId,
    tags,
  );
  // The tag's text is its React key, so the list goes through a `Set`: two equal tags would
  // otherwise share a key. Dismissing a tag removes its duplicates too, because `removeTag`
  // filters by text.
  return (
    <View testID="tags-container" style={styles.editor}>
      <View testID="tags-header" style={styles.header}>
        <TextComponent p1 dark>
          {t('transaction-title-tags', 'Tags')}
        </TextComponent>
        <Icon
          icon={isInputVisible ? 'minus' : 'plus'}
          size={16}
          color={Colors.PRIMARY}
          accessibilityLabel={
            isInputVisible
              ? t('transaction-button-hide-tag-input', 'Hide add tags')
              : t('transaction-button-show-tag-input', 'Add tags')
          }
          accessibilityHint={t('transaction-hint-tag-input', 'Toggle the form to add new tags')}
          testID="tags-expand-input"
          hitslop={HIT_SLOP}
          onPress={toggleInput}
          style={styles.toggle}
        />
      </View>
      <View style={styles.tags}>
        {[...new Set(optimisticTags)].map((tag) => (
          <Tag key={tag} kind="dismissible" label={tag} testID="tag" onDismiss={() => removeTag(tag)} />
        ))}
      </View>
      {isInputVisible && <TagInput {...input} />}
    </View>
  );
}

/**
 * A component of its own, so that it mounts anew whenever the form opens. That runs the focus
 * effect again and resets `isFocused`.
 */
function TagInput({ newTag, setNewTag, canAdd, addTag, leaveInput }: TagInputProps) {
  const { t } = useL10n();
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  useEffect(() => {
    // Closing the form within the delay clears the timer, and `?.` covers a field that isn't
    // mounted.
    const timer = setTimeout(() => field.current?.focus(), INPUT_FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);
  // `submitBehavior="submit"` keeps the focus after the return key, so that several tags can be
  // entered in a row. The return key calls `addTag` even while the button is disabled, so `addTag`
  // itself must cope with an empty text.
  return (
    <View testID="tags-input-container" style={styles.inputRow}>
      <View style={styles.field}>
        <MultilineField
          ref={field}
          testID="tags-input"
          accessibilityLabel={t('transaction-label-tag', 'Tag input')}
          accessibilityHint={t('transaction-placeholder-tag', 'Enter new tag')}
          placeholder={t('transaction-placeholder-tag', 'Enter new tag')}
          autoCorrect={false}
          autoCapitalize="none"
          value={newTag}
          onChangeText={setNewTag}
          multiline={false}
          returnKeyType="done"
          submitBehavior="submit"
          onSubmitEditing={addTag}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            // Closes the form if nothing was typed. With text in it, the form stays open, so that
            // a press on the button that caused the blur still reaches it.
            leaveInput();
          }}
          style={isFocused && styles.focused}
        />
      </View>
      <Button
        label={t('transaction-button-save-tag', 'Save')}
        testID="tags-add-button"
        disabled={!canAdd}
        onPress={addTag}
        style={styles.button}
      />
    </View>
  );
}

const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

const styles = StyleSheet.create({
  editor: { marginBottom: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  toggle: { padding: 4, borderRadius: 12, backgroundColor: Colors.PRIMARY_20 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 8, marginTop: 8 },
  inputRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  field: { flex: 1 },
  focused: { borderColor: Colors.NEVER_RED },
  button: { minWidth: 102 },
});
