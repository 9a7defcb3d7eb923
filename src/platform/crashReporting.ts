import * as Sentry from '@sentry/react-native';
import type { CrashReporting } from './crashReporting.types';
import { writeReportToConsole } from './reportConsole';
import { removeQueryStrings } from './webAddress';

/** Breadcrumb categories that are reported. Others contain displayed texts and logs, which can include balances. */
const KEPT_BREADCRUMBS = ['xhr', 'fetch', 'sentry.event'];

/**
 * Class names of the native views for PDF documents and maps. Session recordings mask these views, because they show
 * account numbers and the member's location. On Android, plugins/withProguardRules.ts prevents renaming the classes.
 */
const HIDDEN_VIEWS = ['org.wonday.pdf.PdfView', 'com.rnmaps.maps.MapView', 'RNPDFPdfView', 'RNMapsMapView'];

/** The URL for unlinking an account ends with the full account number. */
const ACCOUNT_NUMBER = /(?<=\/accounts\/membership\/)[^/\s]+/g;

/**
 * A data URL contains the file itself, such as the photo of a check. System errors can quote the whole URL. Some servers
 * split Base64 text into lines.
 */
const DATA_URL = /\bdata:(?:[a-z]+\/|;)[^\s"']+(?:\s+[a-z\d+/]{40,}=*)*/gi;

let isStarted = false;
let startNow = () => {};

function redactTexts<Part>(part: Part): Part {
  const clean = (_: string, value: unknown) =>
    typeof value === 'string'
      ? removeQueryStrings(value).replace(ACCOUNT_NUMBER, '…').replace(DATA_URL, 'data:…')
      : value;
  return part && JSON.parse(JSON.stringify(part), clean);
}

/** Redacts breadcrumbs immediately, because native crash reports contain them too and can't be redacted later. */
function redactBreadcrumb(step: Sentry.Breadcrumb): Sentry.Breadcrumb | null {
  return KEPT_BREADCRUMBS.includes(step.category ?? '') ? redactTexts(step) : null;
}

function redactReport(report: Sentry.ErrorEvent): Sentry.ErrorEvent {
  // Removes `__serialized__`, a full copy of a thrown value that isn't an `Error`, such as a response body.
  const { __serialized__, ...extra } = report.extra ?? {};
  return {
    ...report,
    message: redactTexts(report.message),
    exception: redactTexts(report.exception),
    breadcrumbs: report.breadcrumbs?.flatMap((step) => redactBreadcrumb(step) ?? []),
    extra: redactTexts(extra),
    contexts: redactTexts(report.contexts),
  };
}

export const crashReporting: CrashReporting = {
  startAtFault(start) {
    startNow = start;
    const handleFault = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler((fault, isFatal) => {
      const isEarly = !isStarted;
      startNow();
      // If `startNow` has just installed Sentry's handler, it reports the error and then calls this function again.
      const handle = isEarly && isStarted ? ErrorUtils.getGlobalHandler() : handleFault;
      handle(fault, isFatal);
    });
  },
  start({ endpoint, environment, tags }) {
    if (isStarted) {
      return;
    }
    Sentry.init({
      dsn: endpoint,
      environment,
      replaysSessionSampleRate: 0.01,
      replaysOnErrorSampleRate: 0.1,
      integrations: [
        Sentry.mobileReplayIntegration({
          maskAllText: true,
          maskAllImages: true,
          maskAllVectors: true,
          maskedViewClasses: HIDDEN_VIEWS,
        }),
      ],
      patchGlobalPromise: false,
      beforeBreadcrumb: redactBreadcrumb,
      beforeSend: redactReport,
      // Native breadcrumbs on iOS contain query strings and screen titles, and bypass `beforeBreadcrumb`.
      enableNetworkBreadcrumbs: false,
      enableAutoBreadcrumbTracking: false,
    });
    Sentry.setTags(tags);
    isStarted = true;
  },
  setUser: (user) => Sentry.setUser(user),
  reportError(error, { request, extra } = {}) {
    startNow();
    if (isStarted) {
      Sentry.captureException(error, { extra, contexts: request && { request } });
    } else {
      writeReportToConsole(error, { request, extra });
    }
  },
  reportMessage(message, { level = 'error', extra } = {}) {
    startNow();
    if (isStarted) {
      Sentry.captureMessage(message, { level, extra });
    } else {
      writeReportToConsole(message, { extra });
    }
  },
  wrapRoot: (root) => Sentry.wrap(root),
};
