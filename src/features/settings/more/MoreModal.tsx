/*
 * Lays out the More tab: a logout button that stays above the scrolling area, then the member's
 * greeting or login switcher, the configured sections, and a footer with the legal link and the
 * app version. The order of the sections is that of the institution's translated configuration.
 * Each block goes either to the fixed security section or to the generic `Section`, which filters
 * its own entries and may render nothing. Logging out is left to a drawer that this screen only
 * opens.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { InlineLoginSwitcher, useLogoutDrawer } from '@/features/auth';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n, useTranslatedMobileNavigation } from '@/l10n';
import { User, useFeature, useIsBusinessUser } from '@/library';
import { device } from '@/platform/device';
import { selectUser } from '@/store/slices/session';
import { Button } from '@/ui/buttons/Button';
import { HEADER_BAR } from '@/ui/header/headerBar';
import { COLUMN } from '@/ui/screens/page';
import { TabScreen } from '@/ui/screens/TabScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { LoginSecuritySection } from './LoginSecuritySection';
import { isLoginSecuritySection } from './moreItems';
import { Section } from './Section';

/**
 * Registers the route with the shared navigation types, without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    MoreModal: undefined;
  }
}

/** The menu with all screens that have no tab, in the order configured by the institution. */
export function MoreModal() {
  const { t } = useL10n();
  const { featureEnabled } = useFeature();
  const { moreModal } = useTranslatedMobileNavigation();
  const logoutDrawer = useLogoutDrawer();
  // The event records the tap on the button; whether the member goes on to log out is up to the
  // drawer.
  const logOut = () => {
    logoutDrawer.open();
    logFirebaseEvent('tap_log_out');
  };
  return (
    <TabScreen>
      <ToastFreeArea style={styles.header}>
        <Button
          type="plain"
          label={t('more-menu-button-logout', 'Logout')}
          testID="log-out-more-modal"
          onPress={logOut}
        />
      </ToastFreeArea>
      <ScrollViewWithScrollContext bounces={false} overScrollMode="never" contentContainerStyle={COLUMN}>
        <View style={styles.member}>
          {featureEnabled('mobile_login_switcher') ? <InlineLoginSwitcher /> : <Greeting />}
        </View>
        {moreModal.map((section, index) =>
          isLoginSecuritySection(section) ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: a section can occur twice, so only its index is unique
            <LoginSecuritySection key={index} />
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: a section can occur twice, so only its index is unique
            <Section key={index} section={section} />
          ),
        )}
        <Footer />
      </ScrollViewWithScrollContext>
    </TabScreen>
  );
}

/**
 * Greets personal members by name, for example "Hi, Ada". Business users, and members for whom no
 * name is found, get "Hello!".
 */
function Greeting() {
  const { t } = useL10n();
  const isBusiness = useIsBusinessUser();
  // The stored user is plain data and has to be turned into a `User` before its methods can be
  // called. The optional call covers the case that there is no user.
  const name = User.deserialize(useSelector(selectUser))?.getShortDescription();
  // The fallback text already contains the name, and the name is also passed as `shortDescription`
  // for translations with a placeholder.
  return (
    <TextComponent h2 black testID="greeting-text">
      {name && !isBusiness
        ? t('more-menu-label-greeting-custom', `Hi, ${name}`, { shortDescription: name })
        : t('more-menu-label-greting-default', 'Hello!')}
    </TextComponent>
  );
}

function Footer() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // `||` rather than `??` makes an empty version fall back to the zeros too, so the label never
  // ends after the word "Version".
  const version = device.appVersion || '00000';
  return (
    <View style={styles.footer}>
      <Button type="plain" label={t('more-menu-link-legal', 'Legal')} onPress={() => navigate('Legal')} />
      <TextComponent p2 mediumGrey>
        {t('more-menu-label-version', `Version ${version}`, { semanticVersionNumber: version })}
      </TextComponent>
    </View>
  );
}

/**
 * `HEADER_BAR` is spread first so that `justifyContent` overrides it and moves the logout button
 * to the end of the bar.
 */
const styles = StyleSheet.create({
  header: { ...HEADER_BAR, justifyContent: 'flex-end' },
  member: { justifyContent: 'center', minHeight: 60, paddingHorizontal: 20, paddingBottom: 12 },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 24,
    rowGap: 16,
    padding: 24,
  },
});
