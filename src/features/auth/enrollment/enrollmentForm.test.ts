/*
 * Checks the enrolment helpers without rendering a screen: the conversion of the form to a
 * request, the preselected account type and the classification of URLs.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { getMask } from '@/ui/inputs/masks';
import { getOnlyCategory, toEnrollment } from './enrollmentForm';
import { classifyRequestedUrl } from './enrollmentPages';

inEachTimeZone(() => {
  test('the date of birth is sent as typed, regardless of the time zone', () => {
    const dob = getMask('dob').valueFromText('03101990');
    // The mask's value isn't necessarily a `Date`. If it isn't one, the empty string makes the
    // expectation fail.
    expect(toEnrollment({ dob: dob instanceof Date ? dob : '' })).toMatchObject({ dob: '1990-03-10' });
  });
});

test.each([
  [{}, 'personal'],
  [{ personal_banking: true }, 'personal'],
  [{ business_banking: true }, 'business'],
  [{ business_banking: true, personal_banking: true }, undefined],
])('with the features %j, the preselected account type is %s', (features, category) => {
  expect(getOnlyCategory(features)).toBe(category);
});

const PAGE = 'https://mapleriver.example/enroll';

// In the last case, the enrolment page is at the root. Its path is `/`, with which the path of
// every page on that host starts, so even the dashboard counts as part of the enrolment.
test.each([
  [PAGE, `${PAGE}/step2`, 'enrollment'],
  [PAGE, 'https://mapleriver.example/', 'dashboard'],
  [PAGE, 'https://mapleriver.example/dashboard/accounts?new=1', 'dashboard'],
  [PAGE, 'https://mapleriver.example/login', 'elsewhere'],
  [PAGE, 'https://captcha.example/', 'enrollment'],
  [PAGE, 'about:blank', 'enrollment'],
  ['https://mapleriver.example', 'https://mapleriver.example/dashboard', 'enrollment'],
])('on the enrolment page %s, the URL %s is classified as "%s"', (page, requested, destination) => {
  expect(classifyRequestedUrl(page, requested)).toBe(destination);
});
