/*
 * Writes a crash report as a console warning, without the query string of the request's URL.
 * Absent context adds no arguments.
 */
import type { CrashReportContext } from './crashReporting.types';
import { removeQueryStrings } from './webAddress';

export function writeReportToConsole(report: unknown, { request, extra }: CrashReportContext = {}): void {
  const details = request ? [{ ...request, url: removeQueryStrings(request.url ?? '') }] : [];
  console.warn('Crash report:', report, ...details, ...(extra ? [extra] : []));
}
