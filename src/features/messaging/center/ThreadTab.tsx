/*
 * Lists the conversations of one tab of the message center. The rows come from the store, so a
 * conversation that is stored for another reason, such as a message just sent, can appear here
 * without a request by this tab. While there are no rows, the outcome of the first request decides
 * what the placeholder shows.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { type ThreadTabName, useInfiniteListRequests } from '@/hooks/messaging/messagingRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectors } from '@/store/slices/messaging';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { InfiniteList } from '@/ui/lists/InfiniteList';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';
import { ThreadItem } from './ThreadItem';

/** The conversations of one tab, newest first. Conversations in the store are shown while the request is in flight. */
export function ThreadTab({ tab }: { tab: ThreadTabName }) {
  const { t } = useL10n();
  const threads = useSelector((state: RootState) => selectors.selectThreads(state, tab));
  const requests = useInfiniteListRequests(tab);
  // Follows just the initial request, which is also the one that a tap on the error message
  // repeats.
  const outcome = useLastOutcome([requests.initial]);
  return (
    <InfiniteList
      testID="threads"
      list={threads}
      requests={requests}
      renderItem={({ item }) => <ThreadItem item={item} showReadIndicator testID={`thread-row-${tab}`} />}
      ItemSeparatorComponent={MessageCenterItemSeparator}
      style={styles.list}
      listEmptyComponent={
        <View style={styles.notice}>
          <ListPlaceholder
            outcome={outcome}
            errorMessage={t('message-center-error-message', 'We cannot load your messages. Please tap to try again.')}
            reload={requests.initial.fetch}
          >
            <ListEmpty tab={tab} />
          </ListPlaceholder>
        </View>
      }
    />
  );
}

/**
 * English texts for the key that is built from the same tab name, such as
 * "message-center-description-empty-older". A new tab needs an entry here.
 */
const EXPLANATIONS = {
  recent: "When you reach out to Support, you'll see messages here.",
  older: 'When you have messages older than 3 months, they will show up here.',
};

function ListEmpty({ tab }: { tab: ThreadTabName }) {
  const { t } = useL10n();
  return (
    <>
      <TextComponent p1 semiBold black>
        {t(`message-center-title-empty-${tab}`, `You have no ${tab} messages.`)}
      </TextComponent>
      <TextComponent p2 dark>
        {t(`message-center-description-empty-${tab}`, EXPLANATIONS[tab])}
      </TextComponent>
    </>
  );
}

/**
 * Defined outside `ThreadTab`, so it stays the same component type between renders. An inline
 * function would be a new type each time, and React would remount the separators.
 */
function MessageCenterItemSeparator() {
  return <ItemSeparator style={styles.separator} />;
}

/**
 * The separator's left margin of 40 is the sum of the padding (20), dot (10) and gap (10) in
 * `ThreadItem`, and has to change with them.
 */
const styles = StyleSheet.create({
  list: { flex: 1, paddingTop: 16 },
  notice: { gap: 4, paddingHorizontal: 20 },
  // Aligned with the texts, to the right of the unread dot.
  separator: { marginLeft: 40, marginRight: 20 },
});
