import type { CrashReporting } from './crashReporting.types';
import { writeReportToConsole } from './reportConsole';

/** Writes all reports to the console, because browser builds are for development only. */
export const crashReporting: CrashReporting = {
  startAtFault() {},
  start() {},
  setUser() {},
  reportError: writeReportToConsole,
  reportMessage: writeReportToConsole,
  wrapRoot: (root) => root,
};
