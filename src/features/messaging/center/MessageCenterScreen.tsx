/*
 * Shows the member's support conversations in two tabs, below a header with buttons to write a
 * message and to search. The screen itself keeps no list: each tab loads and renders its own
 * conversations. From the store it reads just the disclaimer and the newest conversation, whose id
 * goes to the prefetch of messages.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { usePrefetchMessages } from '@/hooks/messaging/messagingRequests';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectors } from '@/store/slices/messaging';
import { selectSupportDisclaimer } from '@/store/slices/support';
import { Toast } from '@/ui/design-system/Toast';
import { BackButton } from '@/ui/header/BackButton';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { Icon } from '@/ui/icon/Icon';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { Colors } from '@/ui/theme/Colors';
import { ThreadTab } from './ThreadTab';

/**
 * Adds this screen's parameters to the shared route types by declaration merging.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** `back` is set by some menus, but has no effect. */
    Support: { back?: string } | undefined;
  }
}

/**
 * `tab` is the React key, the tab's parameter, the name by which `ThreadTab` selects
 * conversations, and the end of the logged event, such as "tap_tab_older". Renaming one therefore
 * changes analytics as well. `as const` keeps the names as literal types instead of `string`.
 */
const TABS = [
  { tab: 'recent', id: 'message-center-title-recent', fallback: 'Recent' },
  { tab: 'older', id: 'message-center-title-older', fallback: 'Older (3+ mo)' },
] as const;

export function MessageCenterScreen() {
  const { t } = useL10n();
  // The screen draws its own header, so the inset is added as padding to keep the back button
  // clear of the status bar.
  const { top } = useSafeAreaInsets();
  const { goBack, navigate } = useNavigate();
  // If the text is empty or missing, no notice is rendered.
  const disclaimer = useSelector(selectSupportDisclaimer);
  // Undefined as long as the store has no recent conversation. Selecting one item instead of the
  // list avoids a render of the whole screen when other conversations change.
  const newestThread = useSelector((state: RootState) => selectors.selectThreads(state, 'recent')[0]);
  usePrefetchMessages(newestThread?.id);
  const compose = () => {
    navigate('ThreadNew', {});
    logFirebaseEvent('tap_compose');
  };
  const search = () => {
    navigate('SearchThreads');
    logFirebaseEvent('tap_search');
  };
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={HEADER_BAR}>
        <BackButton onPress={goBack} waitForKeyboard={false} />
      </View>
      <View style={PAGE}>
        <ScreenTitle title={t('message-center-title', 'Message center')} testID="message-center-title">
          <Icon
            icon="edit"
            size={22}
            color={Colors.PRIMARY}
            accessibilityLabel={t('message-center-button-create', 'Create new message')}
            accessibilityHint={t('message-center-hint-create', 'Create a new message')}
            testID="create-thread"
            onPress={compose}
          />
          <Icon
            icon="search"
            size={22}
            color={Colors.PRIMARY}
            accessibilityLabel={t('message-center-button-search', 'Search messages')}
            accessibilityHint={t('message-center-hint-search', 'Search all messages')}
            testID="search-threads"
            onPress={search}
          />
        </ScreenTitle>
        {disclaimer ? <Toast kind="info" message={disclaimer} forceNotDismissable style={styles.notice} /> : null}
      </View>
      <TabBar>
        {TABS.map(({ tab, id, fallback }) => (
          <TabBarScreen
            key={tab}
            name={t(id, fallback)}
            initialParams={{ tab }}
            listeners={{ tabPress: () => logFirebaseEvent(`tap_tab_${tab}`) }}
          >
            {() => <ThreadTab tab={tab} />}
          </TabBarScreen>
        ))}
      </TabBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  notice: { alignSelf: 'stretch', marginBottom: 12 },
});
