/*
 * Shows a page of the aggregation partner in a web view. The page needs a signed URL, so this is
 * requested first, and a placeholder takes the place of the web view until it arrives. Later the
 * page reports events by navigating to URLs with the app's scheme, which `filterLoad` intercepts,
 * parses and passes to `onEvent`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, paramsToQuery, useStoredRequest } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { WebPageLoad, WebPageProps } from '@/platform/WebPage.types';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { Colors } from '@/ui/theme/Colors';
import { WebView } from '@/ui/webPages/WebView';
import { parseMxEvent } from './parseMxEvent';

interface MxWidgetProps extends Omit<WebPageProps, 'source'> {
  /** The partner's id of the page, such as "budgets_widget". */
  widget: string;
  /** Called with each event of the page, as JSON. */
  onEvent?(event: { data: string }): void;
}

interface SignedUrl {
  url: string;
}

const readSignedUrl = createRecordReader<SignedUrl>({ url: 'text' });

const { DEEP_LINKING_PREFIX = '' } = buildConfiguration;

const API = {
  fetchUrl: (widget: string): Action => {
    // The page is told which scheme to use for its events. It must be the one in `SCHEME`, or
    // `filterLoad` wouldn't recognise them.
    const query = paramsToQuery({
      is_mobile_webview: true,
      ui_message_version: 4,
      ui_message_webview_url_scheme: DEEP_LINKING_PREFIX,
    });
    return { url: `signed_urls/mx/urls/${widget}?${query}`, options: { method: 'GET' } };
  },
};

const SCHEME = `${DEEP_LINKING_PREFIX}://`;

/**
 * Runs inside the page, setting its width to that of the device and turning off zooming. An error
 * leaves the page as it is.
 */
const FIT_TO_PHONE = `try {
  const viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=0';
  document.head.append(viewport);
} catch {}`;

/** Page of the partner that aggregates accounts from several banks. The page sends events by navigating to URLs. */
export function MxWidget({ widget, onEvent, ...props }: MxWidgetProps) {
  const { t } = useL10n();
  const [uri, setUri] = useState<string>();
  const request = useStoredRequest({
    action: () => API.fetchUrl(widget),
    // The URL is kept in this component's state, so a newly mounted widget starts without one. A
    // reply without a text `url` isn't meant to get this far.
    onData: (reply) => setUri(readSignedUrl(reply).url),
  });
  const known = useFetchIfMissing(Boolean(uri), request);

  const filterLoad = ({ url }: WebPageLoad): boolean => {
    if (!url.startsWith(SCHEME)) {
      return true;
    }
    const event = onEvent && parseMxEvent(url.slice(SCHEME.length));
    if (event) {
      // Deferred until this callback has returned, because the event's handler may unmount the web view.
      setTimeout(() => onEvent(event), 1);
    }
    // Event URLs are never loaded, even if nobody listens or the event is invalid, because they
    // aren't pages.
    return false;
  };
  // The caller's props are spread after `testID` but before the rest, so they can replace the
  // `testID` but not the source, the filter or the script.
  return uri ? (
    <WebView
      testID="mx-widget"
      {...props}
      source={{ uri }}
      onShouldStartLoadWithRequest={filterLoad}
      injectedJavaScript={FIT_TO_PHONE}
    />
  ) : (
    <View style={styles.noPage}>
      <ListPlaceholder
        {...known}
        errorMessage={t('trends-error-message', 'We cannot load this page. Please tap to try again.')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ noPage: { flex: 1, padding: 20, backgroundColor: Colors.WHITE } });
