/*
 * Shows the wire for a last check and lets the member send or cancel it. The contents come ready
 * for display from the wire templates module, while useReview supplies the actions and the
 * progress of sending. That progress drives both the footer buttons and the back button in the
 * header.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { useShowHeaderBackButton } from '@/ui/header/useShowHeaderBackButton';
import { VelMark } from '@/ui/markdown';
import { Header } from '@/ui/money/Header';
import { ReviewButtons } from '@/ui/money/ReviewButtons';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useReview } from './useReview';

declare module '@/hooks/navigation/routes' {
  // Adds the route to the shared parameter types by declaration merging. It takes no parameters,
  // as the reviewed wire is read from the module.
  interface ScreenParameters {
    FedwireTemplateReview: undefined;
  }
}

/**
 * Derived from the hook, so that the props of Section follow the shape of its result. NonNullable
 * removes the case that Review handles by rendering nothing.
 */
type ReviewDetails = NonNullable<ReturnType<typeof modules.wireTemplates.useReviewDetails>>;

/** Step 4 of sending a wire from a template: the review, with the button that sends the wire. */
export function Review() {
  const { t } = useL10n();
  const details = modules.wireTemplates.useReviewDetails();
  const { send, isSending, isSent, exit } = useReview();
  // The back button is hidden from the press until the screen closes. It returns if the sending
  // ends without an outcome, because useReview then sets isSending back to false.
  useShowHeaderBackButton(!isSending && !isSent);
  if (!details) {
    return null;
  }
  return (
    <FormScreen
      footer={
        <ReviewButtons
          cancelLabel={t('wire-button-cancel', 'Cancel')}
          onCancel={exit}
          sendLabel={details.buttonLabel}
          onSend={send}
          isSending={isSending}
          isSent={isSent}
        />
      }
    >
      <Header title={t('wire-template-title-review', 'Review your wire')} step={4} />
      <View style={styles.sections}>
        {details.sections.map((section) => (
          <Section key={section.header} {...section} />
        ))}
      </View>
      {details.disclosure && (
        <VelMark markdown={details.disclosure} styles={{ view: styles.disclosure, text: styles.disclosureText }} />
      )}
    </FormScreen>
  );
}

/**
 * The labels of the rows serve as keys, so they must be unique within a section, as the section
 * headers must be within the review.
 */
function Section({ header, rows }: ReviewDetails['sections'][number]) {
  return (
    <View style={styles.section}>
      <TextComponent p1 bold primary accessibilityRole="header">
        {header}
      </TextComponent>
      <View style={styles.card}>
        {rows.map(({ header: label, value }) => (
          <View key={label} style={styles.row}>
            <TextComponent p3 mediumGrey>
              {label}
            </TextComponent>
            <TextComponent p1 semiBold black>
              {value}
            </TextComponent>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 24 },
  section: { gap: 12 },
  card: { gap: 16, padding: 16, borderRadius: 12, backgroundColor: Colors.LIGHT_GRAY },
  row: { gap: 2 },
  disclosure: { marginTop: 24 },
  disclosureText: { color: Colors.MEDIUM_GREY },
});
