/*
 * Shows the team of an organisation as a list, with a title, icon buttons for searching and adding
 * users, and a floating pair of buttons for filtering and sorting. One hook supplies the load
 * outcome, the users and the drawer handlers, so the screen keeps no state of its own. The outcome
 * decides what surrounds the rows: placeholder rows while loading is awaited, or an error banner
 * after a failure.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { RowLoader } from '@/ui/lists/RowLoader';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { Colors } from '@/ui/theme/Colors';
import { FilterSortButton } from './FilterSortButton';
import { OrgUsersList } from './OrgUsersList';
import { useOrgUserListContainer } from './useOrgUserListContainer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccessManagerUserList: { headerShown?: boolean } | undefined;
  }
}

export function AccessManagerUserList() {
  const { t } = useL10n();
  // Whatever the hook returns beyond the three named values goes straight to FilterSortButton, so
  // a new field in its result also reaches that component as a prop.
  const { outcome, orgUsers, reload, ...buttons } = useOrgUserListContainer();
  // While loading is awaited, the list gets no rows even if orgUsers already holds some, because
  // ListEmptyComponent appears only for empty data. The banner is part of the header instead, so
  // it can stand above known rows as well as above an empty list.
  return (
    <View style={styles.screen}>
      <OrgUsersList
        orgUsers={outcome === 'awaited' ? [] : orgUsers}
        ListHeaderComponent={
          <>
            <Head />
            <View style={styles.notice}>
              <ErrorBanner
                visible={outcome === 'failed'}
                message={t('access-manager-error-team', 'Unable to load organization users. Please tap to try again.')}
                reload={reload}
              />
            </View>
          </>
        }
        ListEmptyComponent={
          outcome === 'awaited' ? (
            <View style={styles.notice}>
              <RowLoader count={5} nestedPaddingFactor={1} />
            </View>
          ) : undefined
        }
      />
      <FilterSortButton {...buttons} />
    </View>
  );
}

function Head() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  return (
    <ScreenTitle
      title={t('access-manager-title-team', 'Team')}
      testID="screen-title-access-manager-user-list"
      style={PAGE}
    >
      <Icon
        icon="search"
        size={22}
        color={Colors.PRIMARY}
        accessibilityLabel={t('access-manager-button-search', 'Search users')}
        accessibilityHint={t('access-manager-hint-search', 'Search access manager users')}
        onPress={() => navigate('AccessManagerUserSearch')}
      />
      <Icon
        icon="user-plus"
        size={22}
        color={Colors.PRIMARY}
        accessibilityLabel={t('access-manager-button-add', 'Add user')}
        accessibilityHint={t('access-manager-hint-add', 'Search a new user to access manager')}
        onPress={() => navigate('AccessManagerNewUser')}
      />
    </ScreenTitle>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  notice: { paddingHorizontal: 20 },
});
