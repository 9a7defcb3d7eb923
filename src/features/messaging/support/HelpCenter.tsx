/*
 * Shows the ways to contact support and the frequently asked questions, both read from the store
 * and requested again when the screen mounts. The request's state affects the layout only while
 * both lists are empty: then a loading view or an error banner stands in for the content. Each
 * contact is turned into one or more rows according to its type, and these share one row component
 * for their look. Questions are grouped into collapsible categories.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useAgentIQNavigation } from '@/features/feed';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchSupportInfo } from '@/hooks/support/supportRequests';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { formatPhoneNumber, useFeature } from '@/library';
import {
  type SupportContact,
  type SupportInfo,
  selectSupportContacts,
  selectSupportInfo,
} from '@/store/slices/support';
import { Loading } from '@/ui/alerts/Loading';
import { Icon } from '@/ui/icon/Icon';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { ItemCell } from '@/ui/lists/ItemCell';
import { VelMark } from '@/ui/markdown/VelMark';
import { COLUMN } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { Details } from '@/ui/sections/Details';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CANNOT_OPEN, useOpenContactLinks } from './useOpenContactLinks';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    HelpCenter: undefined;
  }
}

/** Contacts and frequently asked questions. Data from the store is shown while the request is in flight. */
export function HelpCenter() {
  const { t } = useL10n();
  const bottomPadding = useDefaultBottomPadding();
  const contacts = useSelector(selectSupportContacts);
  // The fallback sits outside the selector on purpose. A selector returning a fresh [] would give
  // useSelector a new reference on each run and cause needless renders.
  const faqs = useSelector(selectSupportInfo).faqs ?? [];
  const request = useFetchSupportInfo();
  const outcome = useLastOutcome([request]);
  // Used for the first load as well as for both reload actions. The banner below is rendered only
  // when there is nothing to show, so the toast text is passed along for failures that happen with
  // content on screen.
  const load = () => request.send({ messaging: { toast: { error: t('help-center-toast-error-open', CANNOT_OPEN) } } });
  // load is a new function on each render. Wrapping it in an effect event lets the mount effect
  // call the latest one without listing it as a dependency, which would send the request again
  // after each render.
  const loadOnce = useEffectEvent(load);
  useEffect(() => loadOnce(), []);

  // One filled list is enough to leave the empty state: with 0 contacts and 3 categories the
  // questions stay visible during a reload and after a failed one.
  const isEmpty = contacts.length === 0 && faqs.length === 0;
  // Effects run after the first render, so the request hasn't been sent at that point and the
  // loading flag alone isn't relied on. Tapping the banner's reload brings this view back once
  // loading is true. Keep this return below the hooks, since their order must not change between
  // renders.
  if (isEmpty && (outcome === 'awaited' || request.loading)) {
    return <Loading icon={<Icon aria-hidden icon="help-circle" size={68} />} reload={load} />;
  }
  return (
    <ScrollView style={styles.screen} contentContainerStyle={[styles.content, bottomPadding]}>
      {isEmpty && outcome === 'failed' && (
        <View style={styles.notice}>
          <ErrorBanner
            visible
            message={t('help-center-error-message', 'We cannot load the help center. Please tap to try again.')}
            reload={load}
          />
        </View>
      )}
      {contacts.length > 0 && (
        <View>
          <ScreenTitle title={t('contact-us-section', 'Contact us')} style={styles.heading} />
          <ChatRow />
          {contacts.map((contact, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: contacts have no ids and keep no state
            <ContactRows key={index} contact={contact} />
          ))}
        </View>
      )}
      {faqs.length > 0 && (
        <View>
          <ScreenTitle title={t('help-center-faq-section', 'Frequently asked questions')} style={styles.heading} />
          {faqs.map((faq, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: categories may have no name, so only the index is unique
            <Questions key={index} {...faq} isLast={index === faqs.length - 1} />
          ))}
        </View>
      )}
    </ScrollView>
  );
}

/**
 * Rendered inside the contacts section, so the chat row needs at least one contact as well as the
 * enabled feature flag.
 */
function ChatRow() {
  const { t } = useL10n();
  const { openAgentIQChat } = useAgentIQNavigation();
  return useFeature().featureEnabled('mobile_enable_agentiq') ? (
    <ContactRow
      title={t('help-center-title-chat', 'Start a live chat')}
      subtitle={t('help-center-label-chat', 'Chat to someone')}
      icon="message-square"
      onPress={openAgentIQChat}
    />
  ) : null;
}

/**
 * Returns a ReactNode because a phone contact yields an array with one row per number, or
 * undefined when it has no numbers, which React renders as nothing. The hooks run before the
 * switch so that they are called for every type.
 */
function ContactRows({ contact: { type, title, numbers, email } }: { contact: SupportContact }): ReactNode {
  const { navigate } = useNavigate();
  const { t } = useL10n();
  const { call, write } = useOpenContactLinks();
  switch (type) {
    case 'MESSAGE_CENTER': {
      const openMessages = () => {
        navigate('Support', { back: 'SupportCenter' });
        logFirebaseEvent('tap_messages_hc');
      };
      return (
        <ContactRow
          title={title}
          subtitle={t('message-center-title', 'Message center')}
          icon="send"
          onPress={openMessages}
        />
      );
    }
    case 'PHONE':
      // The key joins name and number, so two entries may share one of them but not both. The
      // number is formatted for display only, and call gets the raw value.
      return numbers?.map(({ name, phone }) => (
        <ContactRow
          key={`${name} ${phone}`}
          title={name}
          subtitle={formatPhoneNumber(phone)}
          icon="phone"
          onPress={() => call(phone)}
        />
      ));
    // Takes email contacts and also any type not named above. Without an email the row still shows
    // its title, but has no subtitle and no press action.
    default:
      return (
        <ContactRow
          title={title}
          subtitle={email ? allowAddressLineBreaks(email) : undefined}
          icon="mail"
          onPress={email ? () => write(email) : undefined}
        />
      );
  }
}

interface ContactRowProps {
  title?: string;
  subtitle?: string;
  icon: string;
  onPress?(): void;
}

function ContactRow({ title, subtitle, icon, onPress }: ContactRowProps) {
  // The icon is hidden from screen readers because the row's title already says what the row does.
  const badge = (
    <View style={styles.badge}>
      <Icon aria-hidden icon={icon} size={18} color={Colors.ON_PRIMARY} />
    </View>
  );
  return (
    <ItemCell noBorder subtitle={subtitle} icon={badge} rightHandIcon containerStyle={styles.row} onPress={onPress}>
      {title}
    </ItemCell>
  );
}

/**
 * The props are one element of the store's faqs array plus isLast, so a change to the store type
 * shows up here at compile time. isLast drops the border under the final category: of 3, the one
 * at index 2.
 */
function Questions({ category, questions, isLast }: NonNullable<SupportInfo['faqs']>[number] & { isLast: boolean }) {
  // Question and answer together form the key, so the same pair must not appear twice within a
  // category.
  return (
    <Details summary={category} showBorder={!isLast} style={styles.category}>
      {questions.map(({ question, answer }) => (
        <View key={question + answer} style={styles.question}>
          <TextComponent semiBold black accessibilityRole="header">
            {question}
          </TextComponent>
          <VelMark markdown={answer} />
        </View>
      ))}
    </Details>
  );
}

/**
 * The badge is a circle because its radius of 20 is half of its 40 by 40 size. Change these
 * together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, paddingTop: 12, gap: 20 },
  notice: { paddingHorizontal: 20 },
  heading: { marginHorizontal: 20 },
  row: { paddingVertical: 10, paddingLeft: 20 },
  badge: {
    width: 40,
    height: 40,
    marginRight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.PRIMARY_GROUND,
  },
  category: { marginHorizontal: 20 },
  question: { gap: 6, paddingBottom: 16 },
});
