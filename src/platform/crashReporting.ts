import * as Sentry from '@sentry/react-native';
import type { CrashReporting } from './crashReporting.types';
import { writeReportToConsole } from './reportConsole';
import { removeQueryStrings } from './webAddress';

/** Requests and earlier reports. Steps of other kinds tell what was touched, shown or logged, balances included. */
const KEPT_BREADCRUMBS = ['xhr', 'fetch', 'sentry.event'];

/**
 * Recordings hide texts and images. Documents and maps are neither: Android and iOS draw them in these views. Statements tell
 * whole account numbers, and maps where a member is and pays. plugins/withProguardRules.ts keeps the names on Android.
 */
const HIDDEN_VIEWS = ['org.wonday.pdf.PdfView', 'com.rnmaps.maps.MapView', 'RNPDFPdfView', 'RNMapsMapView'];

/** One address ends in the whole number of an account, with which the bank unlinks it. */
const ACCOUNT_NUMBER = /(?<=\/accounts\/membership\/)[^/\s]+/g;

let isStarted = false;
let startNow = () => {};

function redactTexts<Part>(part: Part): Part {
  const clean = (_: string, value: unknown) =>
    typeof value === 'string' ? removeQueryStrings(value).replace(ACCOUNT_NUMBER, '…') : value;
  return part && JSON.parse(JSON.stringify(part), clean);
}

/** The phone's own crash reports carry these steps too, and nobody can clean them later. */
function redactBreadcrumb(step: Sentry.Breadcrumb): Sentry.Breadcrumb | null {
  return KEPT_BREADCRUMBS.includes(step.category ?? '') ? redactTexts(step) : null;
}

function redactReport(report: Sentry.ErrorEvent): Sentry.ErrorEvent {
  // Whatever was thrown without being an error, such as the body of a refused reply, is attached whole.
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
      // Once started, the reporter stands in front of this handler and passes each fault on to it.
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
      // The steps that iOS adds by itself hold queries and titles of screens, and never come by `beforeBreadcrumb`.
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
