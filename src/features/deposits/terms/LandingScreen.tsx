/*
 * Introduces photo check deposit with the instructions and an agreement block, whose button
 * records in the local settings that the terms are accepted. The screen doesn't navigate after
 * that; it only dispatches the action and logs an event. The text size decides where the agreement
 * goes: into a footer below the scroll view, or into the scrolled content after the instructions.
 */
import { StyleSheet, View } from 'react-native';
import { logFirebaseEvent } from '@/analytics';
import { DepositInsuranceLogo } from '@/features/transfers';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useL10n } from '@/l10n';
import { useAppDispatch, useInstitution } from '@/library';
import { actions } from '@/store/slices/localSettings';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { FeedCard } from '@/ui/cards/FeedCard';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { KAScrollView } from '@/ui/keyboard';
import { VelMark } from '@/ui/markdown';
import { ReanimatedTransition } from '@/ui/motion/ReanimatedTransition';
import { COLUMN } from '@/ui/screens/page';
import { TabScreen } from '@/ui/screens/TabScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { InstructionsList } from '../instructions/InstructionsList';

function useLandingContainer() {
  const { t } = useL10n();
  const dispatch = useAppDispatch();
  // Undefined while no institution is known or if it has no terms URL. The disclosure then uses a
  // separate translation without a link, so no Markdown link with an empty target is rendered.
  const termsUrl = useInstitution()?.rdc_terms_url;
  return {
    acceptRDCTerms: () => {
      dispatch(actions.acceptRDCTerms());
      logFirebaseEvent('tap_rdc_accept_tos');
    },
    disclosure: termsUrl
      ? t(
          'rdc-disclosure-terms',
          `By tapping "Got it" you agree to the additional terms regarding [photo check deposit.](${termsUrl})`,
          { termsUrl },
        )
      : t(
          'rdc-disclosure-terms-without-link',
          'By tapping "Got it" you agree to the additional terms regarding photo check deposit.',
        ),
  };
}

/** Explains how a check is deposited, and asks the member to agree to the terms. */
export function LandingScreen() {
  const { t } = useL10n();
  const { acceptRDCTerms, disclosure } = useLandingContainer();
  // Used by the fixed footer only. The scroll view's own default is turned off, so the space isn't
  // added twice.
  const bottomPadding = useDefaultBottomPadding();
  // With a large font size, a fixed footer would leave too little space to read the instructions.
  const isFixed = !useIsLargeText();
  // Created once and rendered in exactly one of two places, because the conditions `!isFixed` and
  // `isFixed` exclude each other. A change to the text or the button therefore applies to both
  // layouts.
  const agreement = (
    <View style={styles.agreement}>
      <VelMark markdown={disclosure} styles={{ text: styles.disclosureText, link: styles.disclosureText }} />
      <Button label={t('rdc-button-accept-terms', 'Got it')} onPress={acceptRDCTerms} />
    </View>
  );
  return (
    <TabScreen backgroundColor={Colors.PRIMARY_MIX_WHITE_05}>
      <ReanimatedTransition containsShadow>
        <KAScrollView config={NO_PADDING} contentContainerStyle={styles.content}>
          <FeedCard>
            <TextComponent h3 black accessibilityRole="header">
              {t('rdc-title-terms', 'Photo check deposit')}
            </TextComponent>
            <ItemSeparator style={styles.rule} />
            <InstructionsList context="default" />
          </FeedCard>
          {!isFixed && agreement}
          <DepositInsuranceLogo style={styles.logo} />
        </KAScrollView>
        {/* In a fixed footer, the button doesn't move when the deposit limits above it load. */}
        {isFixed && (
          <ToastFreeArea ifPossible style={[styles.footer, bottomPadding]}>
            {agreement}
          </ToastFreeArea>
        )}
      </ReanimatedTransition>
    </TabScreen>
  );
}

/**
 * Kept outside the component so that the scroll view gets the same object on each render. With the
 * default padding off, the bottom space of the content is the 20 from `styles.content`.
 */
const NO_PADDING = { disableDefaultBottomPadding: true };

/**
 * `agreement` sets no vertical padding of its own: in the footer, the space comes from `footer`
 * and the default bottom padding. Both `content` and `agreement` spread `COLUMN`, so the two share
 * the same column layout. Their own paddings come after the spread and therefore win.
 */
const styles = StyleSheet.create({
  content: { ...COLUMN, padding: 20 },
  rule: { marginVertical: 16, borderBottomColor: Colors.PRIMARY },
  footer: { paddingTop: 12, borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
  agreement: { ...COLUMN, paddingHorizontal: 20 },
  disclosureText: { fontSize: 12, lineHeight: 16, color: Colors.MEDIUM_GREY },
  logo: { alignSelf: 'center', marginTop: 20 },
});
