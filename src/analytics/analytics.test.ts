/*
 * Checks the names under which events, screens and services are reported, as tables of inputs and
 * expected results. The functions are called directly, so nothing is sent to the analytics
 * service.
 */
import { formatEventName, getDescription } from './events';
import { screenTrackProperties } from './screenNames';

// In the first row, the spaces and hyphens become four underscores, which then shrink to one. The
// last row is cut to 40 characters.
test.each([
  ['Tap -- Rate & Review!', 'tap_rate_and_review'],
  ['Add & Pay', 'add_and_pay'],
  [' Überweisung 7 ', '_berweisung_7_'],
  ['tap_the_button_that_nobody_should_give_such_a_name', 'tap_the_button_that_nobody_should_give_s'],
])('the event name "%s" is converted to "%s"', (name, expected) => {
  expect(formatEventName(name)).toBe(expected);
});

// Both wire screens give "Wire Review", while an unmapped previous route keeps its own name.
test.each([
  ['Login', '[starting up]', 'Welcome Screen'],
  ['BillsharkStatus', 'Feed', 'BillsharkStatus'],
  ['TransferReview', 'SudoSubmit', 'Wire Review'],
  ['TransferReview', 'WireRecipient', 'Wire Review'],
  ['TransferReview', 'Transfer', 'Transfer Review'],
  ['TransferReview', 'EnhancedWireSource', 'EnhancedWireSource Review'],
])('the route %s, opened from %s, is reported as "%s"', (routeName, previousRouteName, name) => {
  expect(screenTrackProperties(routeName, previousRouteName)).toEqual({ screen_name: name, screen_class: name });
});

test.each([
  ['Open an Account', 'Digital Account Opening'],
  ['Loans', undefined],
  [undefined, undefined],
])('the description of the service "%s" is %s', (service, expected) => {
  expect(getDescription(service)).toBe(expected);
});
