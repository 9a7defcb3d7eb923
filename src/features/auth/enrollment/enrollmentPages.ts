function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

export function isValidUrl(url: string): boolean {
  return parseUrl(url) !== undefined;
}

/** True for a page on the same site that isn't part of the enrolment. */
function leavesEnrollment(enrollment: URL, requested: URL): boolean {
  return requested.hostname === enrollment.hostname && !requested.pathname.startsWith(enrollment.pathname);
}

/** True for the dashboard, which opens after the enrolment. Some sites show it at their root URL. */
function isWebDashboardPath(path: string): boolean {
  const words = path.replaceAll('/', '');
  return words === '' || words.startsWith('dashboard');
}

/**
 * Returns where a request of the enrolment page leads. Other sites, such as a captcha, count as part of the enrolment.
 */
export function classifyRequestedUrl(
  enrollmentUrl: string,
  requestedUrl: string,
): 'enrollment' | 'dashboard' | 'elsewhere' {
  const [enrollment, requested] = [parseUrl(enrollmentUrl), parseUrl(requestedUrl)];
  if (!enrollment || !requested || !leavesEnrollment(enrollment, requested)) {
    return 'enrollment';
  }
  return isWebDashboardPath(requested.pathname) ? 'dashboard' : 'elsewhere';
}
