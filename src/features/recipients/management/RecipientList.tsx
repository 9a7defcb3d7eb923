/*
 * Renders the shared list behind the management tabs: it sends the given request on mount and
 * shows the recipients that the caller reads from elsewhere. The request's outcome matters only
 * while there are no recipients, when it selects between placeholder, error and empty message.
 */
import { type ReactElement, useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { AddNewButton } from '@/ui/drawers';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { COLUMN } from '@/ui/screens/page';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface RecipientListProps<Recipient> {
  recipients: readonly Recipient[];
  /**
   * Takes the type of one element of useLastOutcome's argument, so a request that fits here also
   * fits that hook, and adds the send method for loading and reloading.
   */
  request: Parameters<typeof useLastOutcome>[0][number] & { send(): void };
  renderRecipient(recipient: Recipient): ReactElement;
  /** Plural name of the recipients in messages, such as "payees". */
  label: string;
  /** The button for adding a recipient. Undefined if the member may not add any. */
  adding?: { label: string; testID: string; open(): void };
}

/** A list of saved recipients, which are fetched on mount. */
export function RecipientList<Recipient extends { id: string }>({
  recipients,
  request,
  renderRecipient,
  label,
  adding,
}: RecipientListProps<Recipient>) {
  const { t } = useL10n();
  const { send } = request;
  const outcome = useLastOutcome([request]);
  const bottomPadding = useDefaultBottomPadding();
  // The effect runs again whenever send changes, so callers need to pass a stable function; a new
  // one on each render would fetch again and again.
  useEffect(() => send(), [send]);
  // Hides the button while placeholder rows are shown, because it would move once the recipients are loaded.
  const canAdd = recipients.length > 0 || outcome !== 'awaited';
  // FlatList puts separators only between items, so the footer brings its own above the button.
  return (
    <FlatList
      data={recipients}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderRecipient(item)}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('manage-recipients-error-load', `Your ${label} could not be loaded. Tap to try again.`, {
            label,
          })}
          reload={send}
        >
          <TextComponent p1 dark>
            {t('manage-recipients-label-none', `You have no saved ${label}.`, { label })}
          </TextComponent>
        </ListPlaceholder>
      }
      ListFooterComponent={
        canAdd && adding ? (
          <View>
            <Separator />
            <AddNewButton label={adding.label} testID={adding.testID} onPress={adding.open} />
          </View>
        ) : undefined
      }
      style={styles.list}
      contentContainerStyle={[styles.content, bottomPadding]}
    />
  );
}

function Separator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, paddingTop: 20, paddingHorizontal: 20 },
  separator: { marginVertical: 16 },
});
