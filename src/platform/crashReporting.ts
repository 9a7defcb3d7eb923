import * as Sentry from '@sentry/react-native';
import type { CrashReporting } from './crashReporting.types';
import { writeReportToConsole } from './reportConsole';
import { withoutQueries } from './webAddress';

let isStarted = false;

function cleanTexts<Details extends object>(details: Details | undefined): Details | undefined {
  const clean = (value: unknown) => (typeof value === 'string' ? withoutQueries(value) : value);
  return (
    details && (Object.fromEntries(Object.entries(details).map(([name, value]) => [name, clean(value)])) as Details)
  );
}

/** Error messages and the trail of earlier requests carry whole addresses. */
function cleanReport(report: Sentry.ErrorEvent): Sentry.ErrorEvent {
  return {
    ...report,
    exception: { ...report.exception, values: report.exception?.values?.map((error) => cleanTexts(error) ?? error) },
    breadcrumbs: report.breadcrumbs?.map((step) => ({ ...cleanTexts(step), data: cleanTexts(step.data) })),
    extra: cleanTexts(report.extra),
    contexts: report.contexts && { ...report.contexts, request: cleanTexts(report.contexts.request) },
  };
}

export const crashReporting: CrashReporting = {
  start({ endpoint, environment, tags }) {
    Sentry.init({
      dsn: endpoint,
      environment,
      replaysSessionSampleRate: 0.01,
      replaysOnErrorSampleRate: 0.1,
      integrations: [Sentry.mobileReplayIntegration({ maskAllText: true, maskAllImages: true, maskAllVectors: true })],
      patchGlobalPromise: false,
      beforeSend: cleanReport,
    });
    Sentry.setTags(tags);
    isStarted = true;
  },
  reportError(error, { request, extra } = {}) {
    if (isStarted) {
      Sentry.captureException(error, { extra, contexts: request && { request } });
    } else {
      writeReportToConsole(error, { request, extra });
    }
  },
  reportMessage(message) {
    if (isStarted) {
      Sentry.captureMessage(message, 'error');
    } else {
      writeReportToConsole(message);
    }
  },
  wrapRoot: (root) => Sentry.wrap(root),
};
