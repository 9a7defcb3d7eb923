import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import {
  PAGE_LIMIT,
  useBackgroundFetchMessages,
  useInfiniteMessageListRequests,
} from '@/hooks/messaging/messagingRequests';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { hasModalSheets } from '@/platform/modalSheets';
import type { RootState } from '@/store/reducers';
import { type DisplayMessage, type SupportThread, selectors } from '@/store/slices/messaging';
import { KeyboardPadding } from '@/ui/keyboard';
import { InfiniteList } from '@/ui/lists/InfiniteList';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { Colors } from '@/ui/theme/Colors';
import { ChatItem } from './ChatItem';
import { Composer } from './Composer';
import { ThreadHeader } from './ThreadHeader';
import { useSupportMessages } from './useSupportMessages';
import { useThreadFromLink } from './useThreadFromLink';

/** Deep links pass an `id` instead of the `thread`. Without either, the member starts a new conversation. */
export interface ThreadScreenParams {
  id?: string;
  thread?: SupportThread;
  /** Initial subject of a new conversation. */
  subject?: string;
  message?: string;
  /** Lines about the subject, such as an account. They are added above the first message. */
  additionalInformation?: string[];
}

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Thread: ThreadScreenParams;
    ThreadNew: ThreadScreenParams | undefined;
  }
}

export function SupportThreadScreen({ route }: ScreenProps<'ThreadNew'>) {
  const { id, thread, ...draft } = route.params ?? {};
  // A deep link to the open conversation replaces the params by its `id`. The state keeps the thread and its draft.
  const [openedThread = thread] = useState(thread);
  return id !== undefined && !openedThread ? (
    <ThreadFromLink id={id} {...draft} />
  ) : (
    <Thread openedThread={openedThread} {...draft} />
  );
}

type Draft = Omit<ThreadScreenParams, 'id' | 'thread'>;

function ThreadFromLink({ id, ...draft }: Draft & { id: string }) {
  const { t } = useL10n();
  const { thread, outcome, reload } = useThreadFromLink(id);
  const { top } = useSafeAreaInsets();
  const [headerHeight, setHeaderHeight] = useState(0);
  if (thread) {
    return <Thread openedThread={thread} {...draft} />;
  }
  return (
    <View style={styles.screen}>
      <ThreadHeader title="" paddingTop={top} onHeight={setHeaderHeight} />
      <View style={[styles.notice, { paddingTop: headerHeight + 20 }]}>
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('message-center-error-message', CANNOT_LOAD)}
          reload={reload}
        />
      </View>
    </View>
  );
}

const CANNOT_LOAD = 'We cannot load your messages. Please tap to try again.';

interface ThreadProps extends Draft {
  openedThread?: SupportThread;
}

/** A conversation, with the newest message at the bottom and the input below it. */
function Thread({ openedThread, subject = '', message = '', additionalInformation = [] }: ThreadProps) {
  const { t } = useL10n();
  const { top, bottom } = useSafeAreaInsets();
  const [createdThread, setCreatedThread] = useState<SupportThread>();
  const [headerHeight, setHeaderHeight] = useState(0);
  const list = useRef<FlatList<DisplayMessage>>(null);
  const thread = openedThread ?? createdThread;
  const known = useSelector((state: RootState) => selectors.selectMessages(state, thread?.id));
  const requests = useInfiniteMessageListRequests(thread?.id);
  // The response with the newest page replaces all stored messages, so older pages aren't rendered until it arrives.
  const messages = requests.initial?.loading ? known.slice(0, PAGE_LIMIT) : known;
  // Fetching marks messages as read, so it pauses while another screen is focused.
  const isFocused = useIsFocused();
  useBackgroundFetchMessages(isFocused ? thread?.id : undefined);
  const draft = useSupportMessages({
    thread,
    subject,
    message,
    additionalInformation,
    onCreate: setCreatedThread,
    onSent: () => list.current?.scrollToOffset({ offset: 0 }),
  });
  // A new conversation opens in a modal sheet, which ends below the status bar.
  const isInSheet = hasModalSheets && !openedThread;
  return (
    <View style={styles.screen}>
      {/* Messages that are already in the store appear without an animation. */}
      <LayoutAnimationConfig skipEntering>
        <InfiniteList
          inverted
          testID="messages"
          innerRef={list}
          list={messages}
          requests={requests}
          initialNumToRender={SEEN_AT_ONCE}
          // Renders only three screen heights above and below, because each new page re-renders all these messages.
          windowSize={7}
          renderItem={({ item, index }) => <ChatItem message={item} isAmongNewest={index < PAGE_LIMIT} />}
          ItemSeparatorComponent={null}
          listEmptyComponent={requests.initial ? <NoMessages request={requests.initial} /> : null}
          keyboardShouldPersistTaps="handled"
          // The header overlaps the list. The minimum height keeps it from overlapping the message input.
          style={{ flex: 1, minHeight: headerHeight }}
          // The list is inverted, so the bottom padding keeps the oldest message below the header.
          contentContainerStyle={{ paddingTop: 12, paddingBottom: headerHeight }}
        />
      </LayoutAnimationConfig>
      <ThreadHeader
        title={thread ? thread.subject : draft.subject || t('message-title-new', 'New message')}
        draft={thread ? undefined : draft}
        paddingTop={isInSheet ? 0 : top}
        onHeight={setHeaderHeight}
      />
      <Composer
        draft={draft}
        isNew={!thread}
        additionalInformation={additionalInformation}
        focus={openedThread ? undefined : subject ? 'message' : 'subject'}
      />
      <KeyboardPadding freeHeight={bottom} />
    </View>
  );
}

/** Maximum number of messages that fit on a tall phone. */
const SEEN_AT_ONCE = 10;

type FirstPage = NonNullable<ReturnType<typeof useInfiniteMessageListRequests>['initial']>;

/** Every conversation has at least one message, so an empty list means that loading isn't complete. */
function NoMessages({ request }: { request: FirstPage }) {
  const { t } = useL10n();
  const outcome = useLastOutcome([request]);
  return (
    <View style={styles.notice}>
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('message-center-error-message', CANNOT_LOAD)}
        reload={request.fetch}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  notice: { paddingHorizontal: 20 },
});
