/*
 * Shows the components that tell the user about results, errors, waiting and missing content. Many
 * are drawn in place with fixed text, while toasts and the page loader are also triggered through
 * the hooks that the app uses for them. Two examples keep state of their own: one flag shows and
 * hides the animated texts, and a status with a run counter drives the checkmark loader. The other
 * callbacks do nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToasts } from '@/hooks/useToasts';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { Loading } from '@/ui/alerts/Loading';
import { Button } from '@/ui/buttons/Button';
import { Toast } from '@/ui/design-system/Toast';
import { VDSFormError } from '@/ui/design-system/VDSFormError';
import { Icon } from '@/ui/icon/Icon';
import { FormError } from '@/ui/inputs/FormError';
import { CheckmarkLoader, usePageLoaderContext } from '@/ui/loaders';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Transition, type TransitionName } from '@/ui/motion/Transition';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Tooltip } from '@/ui/tooltip';
import { ComponentExample, ExampleRow, Page } from '../ComponentExample';

/**
 * The const assertion keeps the three literal types, which a plain string[] would lose. The
 * buttons that throw toasts and the toasts drawn in place both go through this list.
 */
const KINDS = ['error', 'success', 'info'] as const;
/**
 * Each pair names the animation for appearing and the one for disappearing. The first name is also
 * the React key, so no two pairs may begin with the same one. The last pair has 'none' for
 * disappearing.
 */
const MOVEMENTS: [TransitionName, TransitionName][] = [
  ['fadeIn', 'fadeOut'],
  ['fadeInAndUp', 'fadeOutAndDown'],
  ['fadeInAndDown', 'none'],
];

/**
 * In milliseconds, long enough to look at the loader before it is turned off again.
 */
const PAGE_LOADER_MS = 2000;

/**
 * Long enough to show how a toast deals with text that doesn't fit on one line.
 */
const LOST_PAYMENT =
  'The transfer you attempted to make may have already been posted. Please check your transfer history before trying again.';

/**
 * Lets links, close buttons and finished animations have a handler without any effect on the page.
 */
function doNothing(): void {}

/**
 * Draws only the buttons. The toasts and the loader are requested through hooks, and other
 * components display them.
 */
function ToastExamples() {
  const { throwToast } = useToasts();
  const { setGlobalLoading } = usePageLoaderContext();
  const load = () => {
    setGlobalLoading(true);
    // The loader is global and has no button here to dismiss it, so the timer must turn it off.
    // The timer isn't tied to this component and still fires if the user leaves the page in the
    // meantime.
    setTimeout(() => setGlobalLoading(false), PAGE_LOADER_MS);
  };
  return (
    <View>
      {KINDS.map((kind) => (
        <Button
          key={kind}
          type="primaryTransparent"
          label={`Throw a toast (${kind})`}
          onPress={() => throwToast({ kind, message: 'Your transfer of $250.00 is on its way.' })}
        />
      ))}
      <Button
        type="primaryTransparent"
        label="Throw a long toast"
        onPress={() => throwToast({ kind: 'info', message: LOST_PAYMENT })}
      />
      <Button type="primaryTransparent" label="Show the page loader" onPress={load} />
    </View>
  );
}

function AnimationExamples() {
  // Starts as visible, so the first press plays the disappearing animations of all three texts at
  // once.
  const [isVisible, setIsVisible] = useState(true);
  // Each Transition stays mounted with the same key while the flag changes. Rendering it only when
  // visible would remove it before it could animate its way out.
  return (
    <>
      <Button
        type="primaryTransparent"
        label={isVisible ? 'Hide them' : 'Show them'}
        onPress={() => setIsVisible(!isVisible)}
      />
      {MOVEMENTS.map(([anIn, anOut]) => (
        <Transition key={anIn} visible={isVisible} anIn={anIn} anOut={anOut} firstElement>
          <TextComponent>{`${anIn}, ${anOut}`}</TextComponent>
        </Transition>
      ))}
    </>
  );
}

/** Loader with a button that simulates a successful response. */
function Checkmark() {
  const [status, setStatus] = useState('loading');
  // Used as the key of the loader. A new number makes React discard the old loader and mount a
  // fresh one, so the animation begins from the start instead of continuing from the finished
  // checkmark.
  const [run, setRun] = useState(0);
  // React applies both updates in one render, so the new loader mounts with 'loading' and not with
  // the 'success' of the previous run.
  const startAgain = () => {
    setStatus('loading');
    setRun(run + 1);
  };
  // The buttons lead from 'loading' to 'success' and back. No button sets an error, so the handler
  // for a finished error animation is passed but isn't reached from here.
  return (
    <View style={styles.centered}>
      <CheckmarkLoader
        key={run}
        status={status}
        onSuccessAnimationCompleted={doNothing}
        onErrorAnimationCompleted={doNothing}
      />
      {status === 'loading' ? (
        <Button type="plain" label="Let it succeed" onPress={() => setStatus('success')} />
      ) : (
        <Button type="plain" label="Start again" onPress={startAgain} />
      )}
    </View>
  );
}

/**
 * The toasts in this page are drawn in place and stay where they are, unlike those thrown by
 * ToastExamples. They cover each kind, one with a link and one with a navigation action, the
 * latter without an onClose.
 */
export function Notices() {
  return (
    <Page>
      <ComponentExample name="AlertV2">
        <View>
          <AlertV2 kind="error" text="Your card is locked." linkText="Unlock it" onLinkPress={doNothing} />
          <AlertV2 kind="success" text="Your address has been changed." />
          <AlertV2 kind="warn" text="This transfer leaves less than $25.00 in Everyday Checking." />
          <AlertV2 kind="info" text="Deposits made today can be used from tomorrow on." />
        </View>
      </ComponentExample>
      <ComponentExample name="Toast">
        {KINDS.map((kind) => (
          <Toast key={kind} kind={kind} message="Your transfer of $250.00 is on its way." onClose={doNothing} />
        ))}
        <Toast
          kind="info"
          message="This version is going to be retired soon."
          link={{ label: 'Get the new one', onLink: doNothing }}
          onClose={doNothing}
        />
        <Toast
          kind="success"
          message="Your card has been ordered."
          navigation={{ label: 'See your cards', onNavigate: doNothing }}
        />
      </ComponentExample>
      <ComponentExample name="ToastsContainer and PageLoader">
        <ToastExamples />
      </ComponentExample>
      <ComponentExample name="FormError and VDSFormError">
        <FormError error="Please enter a valid amount" />
        <VDSFormError error="Please enter a valid amount" />
      </ComponentExample>
      <ComponentExample name="Tooltip">
        <ExampleRow>
          <View style={styles.withTooltip}>
            <TextComponent>Available balance</TextComponent>
            <Tooltip text="What you can spend now. Checks that you have deposited may still be on their way." />
          </View>
        </ExampleRow>
      </ComponentExample>
      <ComponentExample name="BouncingDots">
        <ExampleRow>
          <BouncingDots color={Colors.PRIMARY} />
          <BouncingDots color={Colors.SECONDARY} size={40} />
        </ExampleRow>
      </ComponentExample>
      <ComponentExample name="CheckmarkLoader">
        <Checkmark />
      </ComponentExample>
      <ComponentExample name="Transition">
        <AnimationExamples />
      </ComponentExample>
      <ComponentExample name="Loading and EmptyState" isWide>
        <View style={styles.screen}>
          <Loading titleText="Your statements" reload={doNothing} />
        </View>
        <View style={styles.screen}>
          <EmptyState
            titleText="No statements yet"
            subTitleText="The first comes at the end of the month"
            icon={<Icon icon="file-text" size={48} color={Colors.MEDIUM_GREY} />}
          />
        </View>
      </ComponentExample>
    </Page>
  );
}

/**
 * Loading and EmptyState are each given at least 320 in height, so they have room around them as
 * they would on a screen.
 */
const styles = StyleSheet.create({
  centered: { alignItems: 'center' },
  withTooltip: { flexDirection: 'row', alignItems: 'center' },
  screen: { minHeight: 320 },
});
