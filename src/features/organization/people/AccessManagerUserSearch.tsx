/*
 * Searches the organisation's users while the member types. The search bar writes its text to
 * local state, a selector filters the users in the store by that text, and the shared user list
 * draws the matches. Loading runs alongside, and its result only shows where there are no matches:
 * the placeholder then chooses between the state of the load and the "No results found" notice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { BackButton } from '@/ui/header/BackButton';
import { Icon } from '@/ui/icon/Icon';
import { SearchBar } from '@/ui/inputs/search';
import { KeyboardPadding } from '@/ui/keyboard';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { selectOrgUsersBySearchQuery } from './listOptions';
import { OrgUsersList } from './OrgUsersList';
import { selectOrgUsers } from './orgUsers';
import { useLoadOrgUsers } from './useLoadOrgUsers';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccessManagerUserSearch: undefined;
  }
}

export function AccessManagerUserSearch() {
  const { t } = useL10n();
  const { top } = useSafeAreaInsets();
  const { goBack } = useNavigate();
  const [searchTerm, setSearchTerm] = useState('');
  // The selector returns a boolean rather than the users, so this value only causes a new render
  // when the store goes from no users to some, or back. The loading hook is told whether there is
  // already something to search.
  const isKnown = useSelector((state: RootState) => selectOrgUsers(state).length > 0);
  const team = useLoadOrgUsers(isKnown);
  // An empty term matches every user, since each text includes the empty string. The list is
  // therefore left out below until something has been typed; otherwise the whole team would appear
  // before the search starts.
  const filteredUsers = useSelector((state: RootState) => selectOrgUsersBySearchQuery(state, searchTerm));
  return (
    <View style={[styles.screen, { paddingTop: top + 12 }]}>
      <View style={styles.head}>
        <BackButton onPress={goBack} waitForKeyboard={false} />
        <SearchBar
          placeholder={t('access-manager-placeholder-search', 'Search members')}
          searchOnKey
          onSearchTerm={setSearchTerm}
          onClearSearch={() => setSearchTerm('')}
          style={styles.bar}
        />
      </View>
      {searchTerm !== '' && (
        <OrgUsersList
          orgUsers={filteredUsers}
          ListEmptyComponent={
            <View style={styles.noRows}>
              <ListPlaceholder
                {...team}
                errorMessage={t(
                  'access-manager-error-team',
                  'Unable to load organization users. Please tap to try again.',
                )}
              >
                <NoResults />
              </ListPlaceholder>
            </View>
          }
        />
      )}
      <KeyboardPadding />
    </View>
  );
}

/**
 * Passed as the child of ListPlaceholder, so a failed load shows the error message and not this
 * text, which would wrongly suggest that the search had run over the whole team. The icon is
 * hidden from screen readers because the heading already says the same.
 */
function NoResults() {
  const { t } = useL10n();
  return (
    <View style={styles.notice}>
      <Icon aria-hidden icon="search" size={32} color={Colors.MEDIUM_GREY} />
      <TextComponent p1 bold black accessibilityRole="header">
        {t('access-manager-title-no-results', 'No results found')}
      </TextComponent>
      <TextComponent p2 dark>
        {t('access-manager-description-no-results', 'Please adjust your search.')}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 8 },
  bar: { flex: 1 },
  noRows: { paddingTop: 12, paddingHorizontal: 20 },
  notice: { alignItems: 'center', gap: 8, paddingVertical: 36 },
});
