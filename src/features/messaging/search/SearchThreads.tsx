/*
 * Runs a message search from a search bar and lists the matching threads. The screen component
 * only draws, while useSearchThreadsContainer owns the results and the failure flag. A submitted
 * term goes through search to the request, and its reply reaches the state only while the bar
 * still holds that same term. When the list has no rows, a failure shows the error banner, an
 * empty result shows the no-match text, and a search not yet answered shows neither.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logFirebaseEvent } from '@/analytics';
import { useSearchThreads } from '@/hooks/messaging/messagingRequests';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { readThreads, type SupportThread } from '@/store/slices/messaging';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { BackButton } from '@/ui/header/BackButton';
import { SearchBar, useSearchBar } from '@/ui/inputs/search';
import { KeyboardPadding } from '@/ui/keyboard';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { InfiniteList } from '@/ui/lists/InfiniteList';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ThreadItem } from '../center/ThreadItem';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * Undefined means the route takes no parameters, so a search term can't be handed in through
     * navigation.
     */
    SearchThreads: undefined;
  }
}

export function SearchThreads() {
  const { t } = useL10n();
  const { top } = useSafeAreaInsets();
  const { goBack } = useNavigate();
  const { searchBarRef, found, hasFailed, loading, search, retry, clear } = useSearchThreadsContainer();
  // The list gets [] while found is still undefined, so its length can't tell "no answer yet" from
  // "no match". The listEmptyComponent choice reads found itself for that, after checking
  // hasFailed.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.head}>
        <BackButton onPress={goBack} waitForKeyboard={false} />
        <SearchBar
          ref={searchBarRef}
          placeholder={t('message-center-button-search', 'Search messages')}
          searchOnKey
          shouldKeepApostrophes
          onSearchTerm={search}
          onClearSearch={clear}
          style={styles.bar}
        />
      </View>
      <InfiniteList
        list={found ?? []}
        requests={{ initial: { loading } }}
        renderItem={({ item }) => <ThreadItem item={item} showReadIndicator={false} testID="thread-row-search" />}
        ItemSeparatorComponent={SearchItemSeparator}
        listEmptyComponent={hasFailed ? <SearchError reload={retry} /> : found ? <NoResults /> : null}
        keyboardShouldPersistTaps="handled"
        disableItemLayoutAnimation
      />
      <KeyboardPadding />
    </View>
  );
}

function useSearchThreadsContainer() {
  const { searchBarRef, getSearchTerm } = useSearchBar();
  const { send, loading } = useSearchThreads();
  /** Undefined until the first response. */
  const [found, setFound] = useState<SupportThread[]>();
  const [hasFailed, setHasFailed] = useState(false);
  // Sets found back to undefined rather than [], because [] would bring up the no-match text for a
  // search nobody made.
  const clear = () => {
    setFound(undefined);
    setHasFailed(false);
  };
  const search = (term: string) => {
    // An empty term resets the screen and sends no request. This also covers retry when the bar
    // has been emptied since the failure.
    if (!term) {
      clear();
      return;
    }
    // Responses for an outdated search term are ignored.
    const isCurrent = () => term === getSearchTerm();
    // The closure keeps the submitted term, while getSearchTerm is read when the reply arrives. If
    // "loan" was sent and the bar now holds "card", the comparison is false and the "loan" threads
    // are dropped.
    send(term, {
      onData: (reply: { threads: SupportThread[] }) => {
        if (isCurrent()) {
          setFound(readThreads(reply).threads);
          // The failure flag is checked before found, so leaving it set would show the error
          // banner in place of the no-match text when a retry returns zero threads.
          setHasFailed(false);
        }
      },
      onError: () => setHasFailed(isCurrent()),
    });
    // Logged as soon as the request is handed over, whatever its outcome. Retries pass through
    // here too and count as searches, but empty terms return earlier and don't.
    logFirebaseEvent('submit_search');
  };
  // Reads the term from the bar at the time of the tap, so a retry searches for what is there now,
  // not for the term that failed.
  const retry = () => search(getSearchTerm());
  return { searchBarRef, found, hasFailed, loading, search, retry, clear };
}

function SearchError({ reload }: { reload(): void }) {
  const { t } = useL10n();
  const message = t('message-center-error-message', 'We cannot load your messages. Please tap to try again.');
  return (
    <View style={styles.notice}>
      <ErrorBanner visible message={message} reload={reload} />
    </View>
  );
}

function NoResults() {
  const { t } = useL10n();
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.notice}>
      <TextComponent p2 dark testID="search-no-results">
        {t('message-search-text-empty', "We couldn't find any messages matching your search parameters.")}
      </TextComponent>
    </Animated.View>
  );
}

function SearchItemSeparator() {
  return <ItemSeparator style={styles.separator} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 8 },
  bar: { flex: 1 },
  notice: { paddingHorizontal: 20 },
  separator: { marginHorizontal: 20 },
});
