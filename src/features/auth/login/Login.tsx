/*
 * Lays out the sign-in form and leaves its decisions to `useLoginContainer`, which supplies the
 * values, errors, loading state and handlers. Typed text goes to `changeField` and comes back as
 * `form.values` on the next render. The return key of the password field, the biometrics icon and
 * the main button share `onSubmit`, which picks the password or the scan by whether a password was
 * typed. A form error is both shown above the button and passed to `useAnnounceError`.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { maskUsername } from '@/store/slices/userProfiles';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useTextScale } from '@/ui/inputs/textScale';
import { KAScrollView, KATextInput } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { Actions } from './Actions';
import { Disclosure } from './Disclosure';
import { Links } from './Links';
import { useLoginContainer } from './useLoginContainer';

/**
 * Merges the route into the shared `ScreenParameters` interface. `undefined` means that the screen
 * is opened without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Login: undefined;
  }
}

/**
 * For a known member, the username field shows a masked name and is read-only, because an edit
 * would send the asterisks to `changeField`. The full name stays in `form.values.username`, which
 * `onSubmit` sends. Pressing the biometrics icon after typing a password signs in with that
 * password, without a scan.
 */
export function Login() {
  const container = useLoginContainer();
  const { form, formError, hasUsernames, loading, loginLabels, onSubmit, returningUser, welcomeText } = container;
  const translateSentence = useTranslatedSentence();
  useAnnounceError(translateSentence(formError));
  // Lets the "next" key of the username field move the focus here. That field uses
  // `submitBehavior="submit"`, which doesn't blur it, so the keyboard needn't close in between.
  const passwordInput = useRef<TextInputInstance>(null);
  // Is undefined without a returning user, but also for one who has no saved username. In the
  // second case the field can be edited, while the icon for clearing the user is still shown.
  const knownUsername = returningUser?.username;
  // The icons lie over the fields in boxes that start at the top and centre their content, so the
  // box has to grow with the text. A scale of 1.5 gives a height of 72, with the icon's centre 36
  // below the top.
  const iconHeight = 48 * useTextScale();
  const isLarge = useIsLargeText();
  // Goes to one of two places, depending on `isLarge`. When that changes, React mounts the content
  // anew, so `Links` loses its measured offsets and collects them again from `onLayout`.
  const foot = (
    <>
      <Links />
      <Disclosure />
    </>
  );

  // The bottom edge is left out, so this view adds no padding for the bottom inset below the
  // footer.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} testID="login-screen" style={styles.screen}>
      <KAScrollView bounces={false} config={LAYOUT_WITH_KEYBOARD} contentContainerStyle={styles.content}>
        <ToastFreeArea ifPossible style={styles.form}>
          <View style={styles.top}>
            <TextComponent h3 black role="heading" style={styles.welcome}>
              {welcomeText}
            </TextComponent>
            {container.canSwitchProfile && (
              <Button
                type="plain"
                label={loginLabels.switchProfile}
                // During a sign-in, the refresh token may be used up and the next one not received yet, so the profile
                // can't be switched.
                disabled={loading}
                onPress={container.onSwitchProfile}
              />
            )}
          </View>
          <View>
            <KATextInput
              theme="neomorphic"
              label={loginLabels.usernamePlaceholder}
              value={knownUsername ? maskUsername(knownUsername) : form.values.username}
              error={form.errors.username}
              // Removes the space that keyboards append after a suggestion.
              onChangeText={(text) => container.changeField('username', text.trim())}
              onSubmitEditing={() => passwordInput.current?.focus()}
              editable={!knownUsername}
              unEditableStyle={styles.knownUsername}
              keyboardType={hasUsernames ? 'default' : 'email-address'}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="username"
              returnKeyType="next"
              submitBehavior="submit"
              testID="login-screen-username"
            />
            {returningUser && (
              <View style={[styles.inField, { height: iconHeight }]}>
                <Icon
                  icon="x"
                  size={20}
                  color={Colors.PRIMARY}
                  accessibilityLabel={loginLabels.usernameLabel}
                  accessibilityHint=""
                  onPress={container.onClearReturningUser}
                />
              </View>
            )}
          </View>
          <View>
            <KATextInput
              ref={passwordInput}
              type="password"
              hideIcons={container.canUseBiometrics}
              theme="neomorphic"
              label={loginLabels.passwordPlaceholder}
              value={form.values.password}
              error={form.errors.password}
              onChangeText={(text) => container.changeField('password', text)}
              onSubmitEditing={onSubmit}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="current-password"
              returnKeyType="go"
              testID="login-screen-password"
            />
            {container.canUseBiometrics && (
              <View style={[styles.inField, { height: iconHeight }]}>
                <Icon
                  icon={container.biometricsIcon}
                  size={22}
                  color={Colors.PRIMARY}
                  accessibilityLabel={loginLabels.biometricsLoginLabel}
                  accessibilityHint={loginLabels.biometricsLoginLabel}
                  onPress={onSubmit}
                  testID="login-biometrics"
                />
              </View>
            )}
          </View>
          {formError !== '' && (
            <TextComponent p2 red role="alert" aria-live="polite" testID="login-error" style={styles.error}>
              {translateSentence(formError)}
            </TextComponent>
          )}
          <Button
            label={loginLabels.loginCTA}
            disabled={loading}
            loading={loading}
            centeredSpinner
            onPress={onSubmit}
            testID="Log in"
          />
          <Actions hasUsernames={hasUsernames} isReturningUser={Boolean(returningUser)} />
        </ToastFreeArea>
        {isLarge && <View style={styles.scrolledFoot}>{foot}</View>}
      </KAScrollView>
      {/* The footer doesn't scroll, except at a large font size, where the form needs the space. */}
      {!isLarge && foot}
    </SafeAreaView>
  );
}

/** Leaves half of the viewport above the focused field, so that the greeting and both fields stay visible. */
const LAYOUT_WITH_KEYBOARD = {
  // In a viewport 800 high, this gives a margin of 400.
  marginTop: (viewportHeight: number) => viewportHeight / 2,
  disableDefaultBottomPadding: true,
};

/**
 * `inField` has no height, because the component adds the scaled one. The margin of -20 in
 * `scrolledFoot` cancels the padding of 20 in `content`, so the two numbers must change together.
 * Its automatic top margin has an effect only because `content` can grow to the height of the
 * viewport.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { flexGrow: 1, padding: 20 },
  // `marginTop` depends on the width, so the form doesn't move when the keyboard appears. `maxWidth` is for tablets.
  form: { width: '100%', maxWidth: 440, alignSelf: 'center', marginTop: '20%', paddingBottom: 20 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 20, marginBottom: 24 },
  welcome: { flex: 1 },
  knownUsername: { color: Colors.DARK_GREY },
  inField: { position: 'absolute', top: 0, right: 12, justifyContent: 'center' },
  error: { marginBottom: 8 },
  // Extends the footer to the edges of the screen, and to the bottom of a tall one.
  scrolledFoot: { marginTop: 'auto', marginHorizontal: -20 },
});
