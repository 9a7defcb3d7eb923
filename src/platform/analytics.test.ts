/*
 * Checks that analytics calls reach the service only once a Google services file is configured,
 * and that their values arrive unchanged.
 */
import { getPhoneMemory } from 'testing/phoneMemory';
import { analytics } from './analytics';
import { buildConfiguration } from './buildConfiguration';

test('analytics events are only sent in a build with Google services', () => {
  analytics.logEvent('tap_log_in');
  expect(getPhoneMemory().analytics).toEqual([]);

  // Changes the shared configuration in place. The event logged before is not sent later, so three
  // entries are expected.
  Object.assign(buildConfiguration, { GOOGLE_SERVICES_FILE_IOS: 'maple_river/GoogleService-Info.plist' });
  analytics.logEvent('tap_log_in', { description: 'Source: Home Screen' });
  analytics.logScreenView({ screen_name: 'Home', screen_class: 'Home' });
  analytics.setUserId(null);
  expect(getPhoneMemory().analytics).toEqual([
    ['event', 'tap_log_in', { description: 'Source: Home Screen' }],
    ['screen', { screen_name: 'Home', screen_class: 'Home' }],
    ['user', null],
  ]);
});
