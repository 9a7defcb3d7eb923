import { formatEventName, getDescription } from './events';
import { screenTrackProperties } from './screenNames';

test.each([
  ['Tap -- Rate & Review!', 'tap_rate_and_review'],
  ['Add & Pay', 'add_and_pay'],
  [' Überweisung 7 ', '_berweisung_7_'],
  ['tap_the_button_that_nobody_should_give_such_a_name', 'tap_the_button_that_nobody_should_give_s'],
])('the event %s is named %s', (name, expected) => {
  expect(formatEventName(name)).toBe(expected);
});

test.each([
  ['Login', '[starting up]', 'Welcome Screen'],
  ['BillsharkStatus', 'Feed', 'BillsharkStatus'],
  ['TransferReview', 'SudoSubmit', 'Wire Review'],
  ['TransferReview', 'WireRecipient', 'Wire Review'],
  ['TransferReview', 'Transfer', 'Transfer Review'],
  ['TransferReview', 'EnhancedWireSource', 'EnhancedWireSource Review'],
])('%s after %s is the screen "%s"', (routeName, previousRouteName, name) => {
  expect(screenTrackProperties(routeName, previousRouteName)).toEqual({ screen_name: name, screen_class: name });
});

test.each([
  ['Open an Account', 'Digital Account Opening'],
  ['Loans', undefined],
  [undefined, undefined],
])('the service %s is described as %s', (service, expected) => {
  expect(getDescription(service)).toBe(expected);
});
