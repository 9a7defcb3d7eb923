import * as Sentry from '@sentry/react-native';
import type { CrashReporting } from './crashReporting.types';
import { writeReportToConsole } from './reportConsole';
import { withoutQuery } from './webAddress';

let isStarted = false;

export const crashReporting: CrashReporting = {
  start({ endpoint, environment, tags }) {
    Sentry.init({
      dsn: endpoint,
      environment,
      replaysSessionSampleRate: 0.01,
      replaysOnErrorSampleRate: 0.1,
      integrations: [Sentry.mobileReplayIntegration({ maskAllText: true, maskAllImages: true, maskAllVectors: true })],
      patchGlobalPromise: false,
      // The trail of earlier requests would otherwise carry what members searched for.
      beforeBreadcrumb: (breadcrumb) => {
        if (typeof breadcrumb.data?.url === 'string') {
          breadcrumb.data.url = withoutQuery(breadcrumb.data.url);
        }
        return breadcrumb;
      },
    });
    Sentry.setTags(tags);
    isStarted = true;
  },
  reportError(error, { request, extra } = {}) {
    if (!isStarted) {
      writeReportToConsole(error, { request, extra });
      return;
    }
    Sentry.captureException(error, {
      extra,
      contexts: request && { request: { url: withoutQuery(request.url ?? ''), statusCode: request.statusCode } },
    });
  },
  reportMessage(message) {
    if (!isStarted) {
      writeReportToConsole(message);
      return;
    }
    Sentry.captureMessage(message, 'error');
  },
  wrapRoot: (root) => Sentry.wrap(root),
};
