// Review screen of the older transfer flow, of payments to members, payees and loans, and of wires.
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useLongWaitMessage } from '@/hooks/useLongWaitMessage';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { BackButton } from '@/ui/header/BackButton';
import { Icon } from '@/ui/icon/Icon';
import { KAScrollView } from '@/ui/keyboard';
import { CheckmarkLoader } from '@/ui/loaders';
import { VelMark } from '@/ui/markdown';
import { Transition } from '@/ui/motion/Transition';
import { COLUMN } from '@/ui/screens/page';
import { FDICBanner } from '@/ui/sections/FDICBanner';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ANIMATION_DURATION } from './animationDuration';
import { ReviewCard } from './ReviewCard';
import type { TransferReviewParams } from './TransferReviewParams';
import { useTransferReview } from './useTransferReview';
import { Warnings } from './Warnings';

/**
 * Merges this screen's parameters into the shared interface, which gives route.params its type
 * below. It has no effect at runtime.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    TransferReview: TransferReviewParams;
  }
}

/**
 * Shows the payment and leaves the sending to useTransferReview, whose state decides what is
 * visible. If the bank answers with warnings, they appear above the button, and the same onSubmit
 * is pressed again to accept them. While the payment is under way, the overlay covers the content,
 * and onSuccess or onError runs only when the loader's animation has ended.
 */
export function TransferReview({ route }: ScreenProps<'TransferReview'>) {
  const { t } = useL10n();
  const { review, runProps, messaging, logging, shouldPromptReview } = route.params;
  // The label and the disclosure belong to the footer; what remains is exactly the content of the
  // card.
  const { buttonLabel, disclosure, ...card } = review;
  const { eventName, eventDescription } = logging;
  const flow = useTransferReview(runProps, messaging, shouldPromptReview, eventName, eventDescription);
  const bottomPadding = useDefaultBottomPadding();
  useReviewHeader(flow);
  // The guard's place is a text made of the warning codes: empty at first, then for example
  // 'low_balance'. It changes when new warnings push the button down, but stays equal across
  // renders with the same warnings.
  return (
    <View style={styles.screen}>
      <KAScrollView
        config={NO_PADDING}
        // Hides the content from screen readers while the loader covers it.
        {...(flow.isUnderWay && HIDDEN)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <ReviewCard {...card} />
        <View style={[styles.footer, bottomPadding]}>
          {disclosure ? (
            <View style={styles.disclosure}>
              <VelMark markdown={disclosure} styles={{ text: styles.disclosureText }} />
            </View>
          ) : null}
          <EarlyTapGuard place={flow.warnings.map(({ code }) => code).join()}>
            <Warnings warnings={flow.warnings} cancel={flow.back}>
              <Button label={buttonLabel} disabled={flow.isUnderWay} onPress={flow.onSubmit} />
            </Warnings>
          </EarlyTapGuard>
          <FDICBanner />
        </View>
      </KAScrollView>
      <Transition visible={flow.isUnderWay} duration={ANIMATION_DURATION} style={styles.overlay}>
        <View accessible accessibilityRole="progressbar" accessibilityLabel={t('transfer-label-sending', 'Sending')}>
          <CheckmarkLoader
            status={flow.status}
            onSuccessAnimationCompleted={flow.onSuccess}
            onErrorAnimationCompleted={flow.onError}
          />
        </View>
        {flow.status === 'loading' && <LongWaitMessage />}
      </Transition>
    </View>
  );
}

/** Message that appears if a payment takes more than ten seconds. */
function LongWaitMessage() {
  // Mounted only while the status is 'loading', so the message goes away as soon as there is a
  // result, even though the overlay is still visible.
  const message = useLongWaitMessage();
  return (
    <Transition visible={message !== ''} anIn="fadeInAndUp" anOut="none">
      <TextComponent p2 semiBold dark centered aria-live="polite">
        {message}
      </TextComponent>
    </Transition>
  );
}

/** Adds the back and close buttons to the header, and removes them when the payment is sent. */
function useReviewHeader({
  back,
  close,
  status,
}: Pick<ReturnType<typeof useTransferReview>, 'back' | 'close' | 'status'>) {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  // Covers every status after 'idle', so the buttons are gone while the payment is loading as well
  // as after its result.
  const wasSent = status !== 'idle';
  // A layout effect changes the header before the next paint, so no frame shows the buttons beside
  // the loader. The effect runs again whenever back or close is a new function, so these should
  // keep their identity between renders.
  useLayoutEffect(() => {
    setOptions({
      headerLeft: wasSent ? NOTHING : () => <BackButton onPress={back} />,
      headerRight: wasSent
        ? NOTHING
        : () => (
            <Icon
              icon="x"
              size={20}
              color={Colors.BLACK}
              accessible
              accessibilityLabel={t('transfer-label-cancel', 'Cancel')}
              accessibilityHint={t('transfer-label-cancel', 'Cancel')}
              onPress={close}
            />
          ),
    });
  }, [setOptions, back, close, wasSent, t]);
}

/**
 * Renders an empty header slot. Leaving headerLeft undefined instead would bring back the
 * navigator's default back button.
 */
const NOTHING = () => <></>;

/**
 * The footer adds the bottom padding itself, so the scroll view must not add it a second time.
 */
const NO_PADDING = { disableDefaultBottomPadding: true };

/**
 * Hiding a whole subtree takes accessibilityElementsHidden on iOS and importantForAccessibility on
 * Android. The const assertion keeps the literal type that the latter property requires.
 */
const HIDDEN = {
  'aria-hidden': true,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const;

/**
 * The overlay is opaque and fills the screen below the header, but doesn't reach the header
 * itself, whose buttons have to be removed separately. The footer's automatic margin works only
 * because the content grows to the full height.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, flexGrow: 1, paddingTop: 12 },
  // Places the footer at the bottom of the screen, or below the content if that is longer.
  footer: { marginTop: 'auto', paddingTop: 16, paddingHorizontal: 20 },
  disclosure: { marginBottom: 16 },
  disclosureText: { color: Colors.MEDIUM_GREY },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    paddingTop: 40,
    paddingHorizontal: 20,
    backgroundColor: Colors.WHITE,
  },
});
