/*
 * Tells the member that the form is ready, where it was emailed and what to do with it, and shows
 * a preview of it. The PDF arrives as a route parameter, so nothing is fetched here. The same URI
 * feeds the preview and the full viewer, which opens from the footer button or from a tap on the
 * preview. Closing leads to the feed tab rather than back to the form.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { PdfView } from '@/platform/PdfView';
import { selectUser } from '@/store/slices/session';
import { Button } from '@/ui/buttons/Button';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { FormScreen } from '@/ui/screens/FormScreen';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/**
 * The document travels in the route parameters as a data URI, such as one starting with
 * `data:application/pdf;base64,`, and can be handed to `PdfView` as it is.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DirectDepositManualSuccess: {
      /** URL of the PDF document. */
      pdfDataString: string;
    };
  }
}

/**
 * Builds the two handlers of the screen. The translated title is used twice, as the heading of the
 * PDF screen and as the message that accompanies the shared file.
 */
function useDirectDepositManualSuccess(uri: string) {
  const { t } = useL10n();
  const { navigate, openTab } = useNavigate();
  const title = t('direct-deposit-pdf-screen-title', 'Direct Deposit Form');
  return {
    goToFeedHandler: () => openTab('Feed'),
    viewFormHandler: () =>
      navigate('PDF', {
        source: { uri },
        screenTitle: title,
        shareFileProps: { filename: 'direct_deposit_enrollment_form', message: title },
      }),
  };
}

/** Preview of the generated direct deposit form. A tap opens the whole document. */
export function DirectDepositManualSuccess({ route }: ScreenProps<'DirectDepositManualSuccess'>) {
  const { pdfDataString } = route.params;
  const { t } = useL10n();
  // `||` rather than `??` makes an empty short name fall back too, not just a missing one.
  const institutionName = useInstitution()?.short_name || 'us';
  const email = allowAddressLineBreaks(useSelector(selectUser)?.email ?? '');
  const { goToFeedHandler, viewFormHandler } = useDirectDepositManualSuccess(pdfDataString);
  const isLarge = useIsLargeText();
  // Two buttons at 48% take up 96% of the row, and `space-between` puts the remaining 4% between
  // them. With large text each button takes the whole width, which works only together with the
  // `stacked` column below.
  const buttonStyle = isLarge ? styles.wholeRow : styles.halfRow;
  const viewLabel = t('direct-deposit-manual-success-button-view-form', 'View form');
  // The preview is a picture to tap, not a viewer to scroll. `pointerEvents="none"` keeps
  // `PdfView` from taking the touches, so they reach the touchable around it and open the whole
  // document.
  return (
    <FormScreen
      title={t('direct-deposit-manual-success-title', 'Your direct deposit form is ready')}
      footer={
        <View style={[styles.buttons, isLarge && styles.stacked]}>
          <Button
            type="primaryTransparent"
            label={t('direct-deposit-manual-success-button-close', 'Close')}
            onPress={goToFeedHandler}
            style={buttonStyle}
          />
          <Button label={viewLabel} onPress={viewFormHandler} style={buttonStyle} />
        </View>
      }
    >
      <TextComponent p1 dark style={styles.text}>
        {t(
          'direct-deposit-manual-success-subtitle',
          `To authorize direct deposits to your ${institutionName} account, please submit this form to your employer’s payroll department.`,
          { institutionName },
        )}
      </TextComponent>
      <TextComponent p1 dark style={styles.text}>
        {t('direct-deposit-manual-success-subtitle-email', 'We’ve emailed your completed direct deposit form to')}{' '}
        <TextComponent p1 semiBold dark>
          {email}
        </TextComponent>
      </TextComponent>
      <VTouchableOpacity accessibilityLabel={viewLabel} onPress={viewFormHandler} style={styles.preview}>
        <View pointerEvents="none" style={styles.page}>
          <PdfView uri={pdfDataString} style={styles.page} />
        </View>
      </VTouchableOpacity>
    </FormScreen>
  );
}

/**
 * `column-reverse` puts the last button on top, so in the stacked layout "View form" stands above
 * "Close". The preview's height follows from its width: 340 wide gives 340 × 11 / 8.5 = 440 high,
 * and `overflow: 'hidden'` cuts off what exceeds it.
 */
const styles = StyleSheet.create({
  text: { marginBottom: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  // Large labels don't fit side by side.
  stacked: { flexDirection: 'column-reverse' },
  halfRow: { width: '48%' },
  wholeRow: { width: '100%' },
  // Aspect ratio of a US Letter page, so that only the first page is visible.
  preview: {
    width: '100%',
    aspectRatio: 8.5 / 11,
    marginTop: 12,
    marginBottom: 20,
    borderWidth: Platform.OS === 'android' ? 0.5 : 0,
    borderColor: Colors.VOID,
    backgroundColor: Colors.WHITE,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
  page: { flex: 1, overflow: 'hidden' },
});
