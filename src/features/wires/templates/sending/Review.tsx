import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { VelMark } from '@/ui/markdown';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useReview } from './useReview';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    FedwireTemplateReview: undefined;
  }
}

type ReviewDetails = NonNullable<ReturnType<typeof modules.wireTemplates.useReviewDetails>>;

/** The last step: the whole wire once more, and the button that sends it. */
export function Review() {
  const details = modules.wireTemplates.useReviewDetails();
  const review = useReview();
  const { setOptions } = useNavigation();
  useLayoutEffect(() => {
    if (review.loading) {
      setOptions({ headerLeft: () => <></> });
    }
  }, [setOptions, review.loading]);
  if (!details) {
    return null;
  }
  return (
    <FormScreen footer={<ReviewButtons {...review} buttonLabel={details.buttonLabel} />}>
      <Header title="Review your wire" step={4} />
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

function ReviewButtons({
  onContinue,
  loading,
  exit,
  buttonLabel,
}: ReturnType<typeof useReview> & { buttonLabel: string }) {
  const isLarge = useIsLargeText();
  const buttonStyle = isLarge ? styles.wholeRow : styles.halfRow;
  return (
    <View style={[styles.buttons, isLarge && styles.stacked]}>
      <Button type="primaryTransparent" label="Cancel" disabled={loading} onPress={exit} style={buttonStyle} />
      <Button label={buttonLabel} loading={loading} centeredSpinner onPress={onContinue} style={buttonStyle} />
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
  buttons: { flexDirection: 'row', gap: 12 },
  // Large labels don't fit beside each other.
  stacked: { flexDirection: 'column-reverse', gap: 0 },
  halfRow: { flex: 1 },
  wholeRow: { width: '100%' },
});
