/*
 * Shows a PDF and tracks its loading in `outcome`, which decides between the dots, the document
 * and the error banner. A tap on the banner sets `outcome` back to 'awaited', which mounts a new
 * `PdfView` and so loads the document again. The page number travels both ways: the toolbar
 * commands the view through its ref, and the view reports page changes through `onPageChanged`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Outcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { PdfView } from '@/platform/PdfView';
import type { PdfViewHandle } from '@/platform/PdfView.types';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Colors } from '@/ui/theme/Colors';
import { BottomToolbar } from './BottomToolbar';

interface PdfDocumentProps {
  /** Web, file or data URL of the document. */
  uri: string;
  hasPageToolbar?: boolean;
}

/** Full-screen PDF, with an optional toolbar to turn the pages. */
export function PdfDocument({ uri, hasPageToolbar = false }: PdfDocumentProps) {
  const { t } = useL10n();
  const view = useRef<PdfViewHandle>(null);
  const [outcome, setOutcome] = useState<Outcome>('awaited');
  const [page, setPage] = useState(1);
  const [pageCount, setPageCount] = useState(1);

  // Sets the page without waiting for the view's report, so the buttons change at once: "Next" on
  // page 2 of 3 sets 3 and is then disabled. The range isn't checked here; the `disabled`
  // conditions of the buttons keep it between 1 and `pageCount`.
  const turnTo = (wanted: number) => {
    setPage(wanted);
    view.current?.showPage(wanted);
  };
  // Until this runs, `pageCount` is 1, so "Next" is disabled on page 1.
  const finishLoading = (count: number) => {
    setPageCount(count);
    setOutcome('answered');
  };
  // The dots lie over the view and don't replace it, because it must be mounted to load.
  return (
    <View style={styles.screen}>
      {outcome === 'failed' ? (
        <View style={styles.failure}>
          <ErrorBanner
            visible
            message={t('pdf-error-message', 'We cannot show this document. Please tap to try again.')}
            reload={() => setOutcome('awaited')}
          />
        </View>
      ) : (
        <PdfView
          // Remounts the view for each document, which deletes the temporary copy of the previous one.
          key={uri}
          ref={view}
          uri={uri}
          testID="pdf-view"
          onLoadComplete={finishLoading}
          onPageChanged={setPage}
          onError={() => setOutcome('failed')}
          style={[styles.document, outcome === 'answered' && styles.gaps]}
        />
      )}
      {outcome === 'awaited' && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.loading]}>
          <BouncingDots size={60} color={Colors.DARK_GREY} />
        </View>
      )}
      {hasPageToolbar && outcome !== 'failed' && (
        <BottomToolbar>
          <BottomToolbar.Action
            title={t('pdf-button-previous', '‹ Previous')}
            disabled={page <= 1}
            onPress={() => turnTo(page - 1)}
          />
          <BottomToolbar.Action
            title={t('pdf-button-next', 'Next ›')}
            disabled={page >= pageCount}
            onPress={() => turnTo(page + 1)}
          />
        </BottomToolbar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  document: { flex: 1, backgroundColor: Colors.WHITE },
  // Makes the gaps between pages visible.
  gaps: { backgroundColor: Colors.BORDER_GREY },
  failure: { flex: 1, padding: 20 },
  loading: { alignItems: 'center', justifyContent: 'center' },
});
