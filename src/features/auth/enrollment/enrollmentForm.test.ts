import { inEachTimeZone } from 'testing/timeZones';
import { getMask } from '@/ui/inputs/masks';
import { getOnlyCategory, toEnrollment } from './enrollmentForm';
import { classifyRequestedUrl } from './enrollmentPages';

inEachTimeZone(() => {
  test('a birthday is sent as the day that was typed', () => {
    const dob = getMask('dob').valueFromText('03101990');
    expect(toEnrollment({ dob: dob instanceof Date ? dob : '' })).toMatchObject({ dob: '1990-03-10' });
  });
});

test.each([
  [{}, 'personal'],
  [{ personal_banking: true }, 'personal'],
  [{ business_banking: true }, 'business'],
  [{ business_banking: true, personal_banking: true }, undefined],
])('where the institution offers %j the category is %s', (features, category) => {
  expect(getOnlyCategory(features)).toBe(category);
});

const PAGE = 'https://mapleriver.example/enroll';

test.each([
  [PAGE, `${PAGE}/step2`, 'enrollment'],
  [PAGE, 'https://mapleriver.example/', 'dashboard'],
  [PAGE, 'https://mapleriver.example/dashboard/accounts?new=1', 'dashboard'],
  [PAGE, 'https://mapleriver.example/login', 'elsewhere'],
  [PAGE, 'https://captcha.example/', 'enrollment'],
  [PAGE, 'about:blank', 'enrollment'],
  ['https://mapleriver.example', 'https://mapleriver.example/dashboard', 'enrollment'],
])('from %s to %s leads to: %s', (page, requested, destination) => {
  expect(classifyRequestedUrl(page, requested)).toBe(destination);
});
