/*
 * Loads the PDF of one statement and shows it, with a loading view before and an error banner
 * after a failure. The document arrives as base64 text inside a JSON record and is kept in
 * component state as a data URI. That URI decides both what is rendered and whether the header has
 * a share button.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { createRecordReader } from '@/library';
import type { StatementDocument } from '@/store/slices/statements';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { SessionEndedError, sendSigned } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { Loading } from '@/ui/alerts/Loading';
import { ShareButton } from '@/ui/header/ShareButton';
import { Icon } from '@/ui/icon/Icon';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { Colors } from '@/ui/theme/Colors';
import { PdfDocument } from '../pdf/PdfDocument';
import { Statement } from './Statement';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Statement: { statement: StatementDocument };
  }
}

/** Time until a reload button appears. It is long, because the bank may have to generate the PDF. */
const PATIENCE_MS = 25_000;

interface StatementReply {
  document: { data: string };
}

const readReply = createRecordReader<StatementReply>({
  document: createRecordReader<StatementReply['document']>({ data: 'text' }),
});

export function StatementScreen({ route }: ScreenProps<'Statement'>) {
  const { statement } = route.params;
  const { t } = useL10n();
  const { uri, hasFailed, load } = useStatement(statement);
  useShareButton(statement, uri);
  if (hasFailed) {
    return (
      <View style={styles.failure}>
        <ErrorBanner
          visible
          message={t('statement-error-message', 'We cannot load this statement. Please tap to try again.')}
          reload={load}
        />
      </View>
    );
  }
  // The loading view gets the same load function as the error banner, so a reload can start while
  // the first request is still running.
  return uri ? (
    <PdfDocument uri={uri} hasPageToolbar />
  ) : (
    <Loading icon={<Icon icon="file-text1" size={68} />} reload={load} timeoutMilliseconds={PATIENCE_MS} />
  );
}

function useStatement({ url }: StatementDocument) {
  const dispatch = useStoreDispatch();
  const [uri, setUri] = useState<string>();
  const [hasFailed, setHasFailed] = useState(false);
  // Serves the first fetch and every reload. Clearing the failure first brings back the loading
  // view while the new request runs. Request and parsing share one try block, so an exception from
  // either ends in the catch.
  const load = async () => {
    setHasFailed(false);
    try {
      const { document } = readReply(await dispatch(sendSigned({ url: url ?? '' })));
      setUri(`data:application/pdf;base64,${document.data}`);
    } catch (error) {
      // An ended session is neither reported nor shown as a failure, so the banner doesn't appear
      // for it.
      if (!(error instanceof SessionEndedError)) {
        sendFetchError('statement', error);
        setHasFailed(true);
      }
    }
  };
  // The effect event lets the effect call load without listing it as a dependency. Since load is a
  // new function on each render, listing it would start another request after every state change.
  const start = useEffectEvent(load);
  useEffect(() => {
    start();
  }, []);
  // A failure counts only while there is no document. If two requests overlap and one succeeds,
  // the failure of the other doesn't replace the PDF with the banner.
  return { uri, hasFailed: hasFailed && !uri, load };
}

/** Adds the share button to the header once the document has loaded. */
function useShareButton(statement: StatementDocument, uri?: string): void {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  useLayoutEffect(() => {
    const { filename } = Statement.deserialize(statement).displayForShare();
    const shareOptions = {
      filename,
      type: 'application/pdf',
      title: t('statement-title-share', 'Sharing statement'),
    };
    const label = t('statement-label-share', 'Share statement');
    // Setting undefined keeps the header without a button until the URI exists. The effect then
    // runs again and installs one that holds the loaded document.
    setOptions({
      headerRight: uri
        ? () => <ShareButton accessibilityLabel={label} assetUri={uri} shareOptions={shareOptions} />
        : undefined,
    });
  }, [setOptions, statement, uri, t]);
}

const styles = StyleSheet.create({ failure: { flex: 1, padding: 20, backgroundColor: Colors.WHITE } });
