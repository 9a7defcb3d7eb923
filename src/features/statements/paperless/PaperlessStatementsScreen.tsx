/*
 * Lets the member enroll in paperless statements, or shows the existing enrollment with a way to
 * leave it. The screen calls usePaperlessStatements once and spreads the result into its parts, so
 * they share one state and keep none of their own. The enrollment flag selects the upper part,
 * while the disclaimer is shown in both cases.
 */
import { StyleSheet, View } from 'react-native';
import { useA11yInfo } from '@/hooks/A11yInfoProvider';
import { Localized, useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Link } from './Link';
import { usePaperlessStatements } from './usePaperlessStatements';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    PaperlessStatementsSetting: undefined;
  }
}

/**
 * Taken from the hook's return type. Each part picks the fields that it uses, so renaming one in
 * the hook causes a type error here.
 */
type Paperless = ReturnType<typeof usePaperlessStatements>;

/** Setting to receive statements online instead of on paper. */
export function PaperlessStatementsScreen() {
  const { t } = useL10n();
  const paperless = usePaperlessStatements();
  return (
    <FormScreen title={t('estatements-title', 'Paperless statements')}>
      <View style={styles.section}>
        {paperless.isEnrolled ? <AlreadyEnrolled {...paperless} /> : <NotYetEnrolled {...paperless} />}
      </View>
      <ItemSeparator style={styles.separator} />
      <Disclaimer {...paperless} />
    </FormScreen>
  );
}

function NotYetEnrolled({ enroll, loading, openSamplePdf }: Pick<Paperless, 'enroll' | 'loading' | 'openSamplePdf'>) {
  const { t } = useL10n();
  // A link inside a sentence can be hard to reach with a screen reader, so the same action is then
  // offered as a separate button too.
  const { isScreenReaderEnabled } = useA11yInfo();
  // The same element goes into the elems of Localized and into the English sentence. Its child
  // must stay a plain string, because Link puts non-breaking spaces only into strings.
  const samplePdf = <Link onPress={openSamplePdf}>sample PDF</Link>;
  return (
    <>
      <TextComponent p1 dark>
        {t(
          'estatements-benefits',
          "Save paper and stay organized. When you go paperless, we'll notify you when your statements are available online.",
        )}
      </TextComponent>
      <Localized id="estatements-enroll-instructions" elems={{ samplePdf }}>
        <TextComponent p1 dark>
          To enroll in paperless statements, view the {samplePdf} and then click enroll.
        </TextComponent>
      </Localized>
      {isScreenReaderEnabled && (
        <Button
          type="secondary"
          label={t('estatements-button-view-sample', 'View Sample PDF')}
          onPress={openSamplePdf}
        />
      )}
      <Button
        label={t('estatements-button-enroll', 'Enroll')}
        loading={loading}
        centeredSpinner
        onPress={enroll}
        style={styles.button}
      />
    </>
  );
}

type EnrolledProps = Pick<Paperless, 'changed' | 'loading' | 'unenroll' | 'canUnenroll' | 'enrolledAt'>;

/**
 * Covers a fresh enrollment and an older one. For example, if changed is true and canUnenroll is
 * false, the member reads the new-enrollment sentence followed by the advice to contact support,
 * with neither a date nor a button.
 */
function AlreadyEnrolled({ changed, loading, unenroll, canUnenroll, enrolledAt }: EnrolledProps) {
  const { t } = useL10n();
  const state = changed
    ? t('estatements-enrolled-new', 'You’re now enrolled in paperless statements.')
    : t('estatements-enrolled', 'You’re enrolled in paperless statements.');
  // Used only if the member can't unenroll here. It is joined to the state sentence with a space,
  // so both appear in one paragraph.
  const wayOut = t('estatements-unenroll-instructions', 'If you wish to unenroll, please contact support.');
  const isLarge = useIsLargeText();
  // An empty result hides the sentence with the date below, so it never ends without one.
  const day = formatUtils.longMonthDayYear(enrolledAt);
  // Non-breaking spaces keep the date on one line, unless a large font size makes it too long.
  const date = isLarge ? day : day.replaceAll(' ', '\u00a0');
  return (
    <>
      <TextComponent p1 dark>
        {canUnenroll ? state : `${state} ${wayOut}`}
      </TextComponent>
      {!changed && date && (
        <TextComponent p1 dark>
          {t('estatements-enabled-on', `Paperless statements last enabled on ${date}.`, { date })}
        </TextComponent>
      )}
      {canUnenroll && (
        <Button
          type="plain"
          label={t('estatements-button-unenroll', 'Unenroll')}
          disabled={loading}
          onPress={unenroll}
          style={styles.button}
        />
      )}
    </>
  );
}

/**
 * Both links come back as buttons for screen readers, as in the enrollment part. The sample PDF
 * therefore has two buttons on the screen of a member who isn't enrolled yet, each with its own
 * label id.
 */
function Disclaimer({ openLegal, openSamplePdf }: Pick<Paperless, 'openLegal' | 'openSamplePdf'>) {
  const { t } = useL10n();
  const { isScreenReaderEnabled } = useA11yInfo();
  // JSX trims the line breaks around the text, so Link still receives a single string and can keep
  // the words together.
  const eSignLink = (
    <Link isSmall onPress={openLegal}>
      e-Sign Disclosure
    </Link>
  );
  const pdfLink = (
    <Link isSmall onPress={openSamplePdf}>
      sample PDF
    </Link>
  );
  // The explicit non-breaking space near the end of the sentence keeps its last word from standing
  // alone on a line.
  return (
    <View style={styles.section}>
      <Localized id="estatements-disclaimer" elems={{ eSignLink, pdfLink }}>
        <TextComponent p3 semiBold mediumGrey>
          By enabling paperless statements, you acknowledge that you agree to the terms of the {eSignLink}, can access
          the {pdfLink}, and that you consent to receive electronic communications and other notices for your accounts,
          as described in the{'\u00a0'}disclosure.
        </TextComponent>
      </Localized>
      {isScreenReaderEnabled && (
        <>
          <Button
            type="secondary"
            label={t('estatements-button-view-disclosure', 'View e-Sign Disclosure')}
            onPress={openLegal}
          />
          <Button
            type="secondary"
            label={t('estatements-disclaimer-button-view-sample', 'View sample PDF')}
            onPress={openSamplePdf}
          />
        </>
      )}
    </View>
  );
}

/**
 * Children of a column stretch to its full width by default. The button style opts out of that, so
 * the enroll and unenroll buttons are only as wide as their content.
 */
const styles = StyleSheet.create({
  section: { gap: 16 },
  separator: { marginVertical: 24 },
  button: { alignSelf: 'flex-start' },
});
