/*
 * Renders a search field with an icon and, while a term is kept, a button that clears it. The
 * typed text stays in the native input, and useSearchBarContainer turns it into a term on submit
 * and, with `searchOnKey`, after every change. Parents receive each term through `onSearchTerm`
 * and can read the latest one through `ref`. Clearing empties the term and the input before
 * `onClearSearch` runs, then focuses the input again.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { withoutOutline } from '../fieldStyles';
import { getFontScaleProps } from '../textScale';
import type { SearchBarHandle } from './useSearchBar';
import { type SearchBehaviour, useSearchBarContainer } from './useSearchBarContainer';

interface SearchBarProps extends SearchBehaviour {
  placeholder?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Gives access to the search term, not to the text input, whose own ref stays inside.
   */
  ref?: Ref<SearchBarHandle>;
}

export function SearchBar({ placeholder, testID = 'search-bar', style, ref, ...behaviour }: SearchBarProps) {
  const { t } = useL10n();
  // Also the accessibility label, because the placeholder disappears once the member types.
  const label = placeholder ?? t('search-bar-placeholder', 'Search');
  // The input gets no `value`, so `onClear` has to empty it through `inputRef`.
  const { inputRef, focused, hasSearchTerm, onFocus, onBlur, onSubmitEditing, onChangeText, onClear } =
    useSearchBarContainer(behaviour, ref);
  return (
    // Not `accessible`, because screen readers would treat the whole bar as one element and skip the text input.
    <View accessibilityRole="search" style={[styles.bar, focused && styles.focusedBar, style]}>
      <Icon
        aria-hidden
        icon="search"
        size={18}
        color={focused ? Colors.NEVER_RED : Colors.MEDIUM_GREY}
        style={styles.icon}
      />
      <TextInput
        {...getFontScaleProps()}
        {...testProperties(testID)}
        ref={inputRef}
        accessibilityLabel={label}
        placeholder={label}
        placeholderTextColor={Colors.MEDIUM_GREY}
        returnKeyType="search"
        autoCorrect={false}
        autoCapitalize="none"
        onFocus={onFocus}
        onBlur={onBlur}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmitEditing}
        style={styles.field}
      />
      {hasSearchTerm && (
        <Icon
          icon="x"
          size={18}
          color={Colors.MEDIUM_GREY}
          accessibilityLabel={t('search-bar-button-clear', 'Clear search')}
          {...testProperties('clear-search-bar')}
          onPress={onClear}
          style={styles.icon}
        />
      )}
    </View>
  );
}
SearchBar.displayName = 'SearchBarComponent';

/**
 * Focus changes the colour of the border but not its width, so the content doesn't move.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 12,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: Colors.LIGHT_GREY,
    borderRadius: 4,
    backgroundColor: Colors.PRIMARY_5,
  },
  focusedBar: { borderColor: Colors.NEVER_RED },
  icon: { marginRight: 8 },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingVertical: 12,
    fontSize: 15,
    fontFamily: Fonts.REGULAR,
    color: Colors.DARK_GREY,
    ...withoutOutline,
  },
});
