function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

/** Whether there is a page to show. The institution may have none. */
export function isValidUrl(url: string): boolean {
  return parseUrl(url) !== undefined;
}

/** Whether an address is on the site of the enrolment pages without being one of them. */
function leavesEnrollment(enrollment: URL, requested: URL): boolean {
  return requested.hostname === enrollment.hostname && !requested.pathname.startsWith(enrollment.pathname);
}

/** Who has enrolled lands on their dashboard, which some sites show at their root. */
function isWebDashboardPath(path: string): boolean {
  const words = path.replaceAll('/', '');
  return words === '' || words.startsWith('dashboard');
}

/** Where a load leads: on with the enrolment, to the dashboard of who has enrolled, or elsewhere on the same site. */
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
