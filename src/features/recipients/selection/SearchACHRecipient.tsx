/*
 * Shows the saved recipients in a searchable list beneath a blurred header. Each term from the
 * search bar goes to the search hook, which returns the matching recipients with their texts split
 * into chunks for the rows. The selection itself isn't kept here: it lives in the payment form,
 * which supplies the highlighted row and receives the pressed one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { BlurredBackground } from '@/platform/BlurredBackground';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { type DrawerScreenProps, useSelectAndClose } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { SearchBar } from '@/ui/inputs/search';
import { KeyboardPadding } from '@/ui/keyboard';
import { InfiniteList } from '@/ui/lists/InfiniteList';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { SearchACHRecipientRow } from './SearchACHRecipientRow';
import { useSearchACHRecipient } from './useSearchACHRecipient';

/** The drawer screen for selecting the recipient of an ACH payment. Pressing the selected recipient deselects them. */
export function SearchACHRecipient({ close }: DrawerScreenProps) {
  const { t } = useL10n();
  // `known` tells an empty list apart from one that is still loading or has failed. It counts as
  // answered as soon as any recipient is stored: with three recipients, a failed reload and a term
  // that matches none, `data` is empty but the outcome is still "answered".
  const { data, search, clearSearchResults, known } = useSearchACHRecipient();
  const { values, setFieldValue } = entities.recipients.ACHPaymentRecipientForm.useForm();
  const bottomPadding = useDefaultBottomPadding();
  // Stays 0 until the header's first layout. The height is measured because it isn't fixed, and it
  // becomes the list's top padding.
  const [headerHeight, setHeaderHeight] = useState(0);

  // A press writes straight to the form field that the step behind the drawer validates, so there
  // is no separate confirmation.
  const press = useSelectAndClose({
    choice: values.selectedRecipientId,
    choose: (id) => setFieldValue('selectedRecipientId', id),
    close,
    allowDeselect: true,
  });
  return (
    <View style={styles.page}>
      <InfiniteList
        list={data}
        accessibilityRole={data.length > 0 ? 'menu' : undefined}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[bottomPadding, { paddingTop: headerHeight }]}
        ItemSeparatorComponent={Divider}
        renderItem={({ item: { id, output } }) => (
          <SearchACHRecipientRow {...output} isSelected={id === values.selectedRecipientId} onPress={() => press(id)} />
        )}
        listEmptyComponent={
          <ListPlaceholder
            {...known}
            errorMessage={t(
              'ach-recipient-selection-list-error',
              'Your recipients could not be loaded. Tap to try again.',
            )}
          >
            <View style={styles.empty}>
              <Icon aria-hidden icon="search" size={20} color={Colors.DARK_GREY} />
              <TextComponent p1 dark centered testID="empty-text">
                {t('ach-recipient-selection-list-empty', 'No recipients found.')}
              </TextComponent>
            </View>
          </ListPlaceholder>
        }
      />
      <View style={styles.header} onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
        <BlurredBackground opaqueStyle={styles.ground} />
        <SearchBar
          placeholder={t('ach-recipient-selection-search-placeholder', 'Search recipients')}
          autoFocus={false}
          searchOnKey
          onSearchTerm={search}
          onClearSearch={clearSearchResults}
          style={styles.search}
        />
      </View>
      <KeyboardPadding />
    </View>
  );
}

/**
 * Declared outside the screen so that its identity stays the same between renders. An inline
 * component would be a new type each time, and React would remount the separators.
 */
function Divider() {
  return <ItemSeparator style={styles.rule} />;
}

/**
 * The header is positioned absolutely so that rows can scroll beneath its blur. It therefore takes
 * no space in the layout, and without the measured padding it would cover the first rows.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  ground: { backgroundColor: Colors.WHITE },
  search: { marginHorizontal: 20, marginTop: 20, marginBottom: 8 },
  rule: { marginHorizontal: 20, marginVertical: 0 },
  empty: { alignItems: 'center', gap: 4, paddingVertical: 20 },
});
