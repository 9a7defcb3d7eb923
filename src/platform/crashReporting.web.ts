import type { CrashReporting } from './crashReporting.types';
import { writeReportToConsole } from './reportConsole';

/** The browser build is for development, where the console is the report. */
export const crashReporting: CrashReporting = {
  startAtFault() {},
  start() {},
  setUser() {},
  reportError: writeReportToConsole,
  reportMessage: writeReportToConsole,
  wrapRoot: (root) => root,
};
