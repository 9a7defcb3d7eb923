/*
 * Checks the helpers collected in `utils` and the text template of the institution. The date
 * conversions that depend on the device's time zone are registered through `inEachTimeZone`, while
 * texts, amounts and error responses need only one run. Error responses come from `refusalWith`,
 * so that the helpers under test read a body in the same way as one from the server. The clock,
 * the crash reports, the action sheet and the clipboard are replaced by fakes.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { crashReporting } from '@/platform/crashReporting';
import { ResponseError } from '../requests/ResponseError';
import { utils } from './applicationUtils';
import { TemplateSetting } from './TemplateSetting';

afterEach(() => jest.useRealTimers());

inEachTimeZone(() => {
  // Both times are local and close to midnight, where the UTC date can differ from the local one:
  // five hours behind UTC, 23:59 on 29 February is already 04:59 on 1 March in UTC.
  test.each([
    ['late on a leap day', new Date(2024, 1, 29, 23, 59), '2024-02-29'],
    ['early on the first of a month', new Date(2024, 6, 1, 0, 1), '2024-07-01'],
  ])('%s, localIsoDate returns today’s date in the device’s time zone', (_name, now, day) => {
    // `localIsoDate` reads the clock itself, so the clock has to be set before the call.
    jest.useFakeTimers({ now });
    expect(utils.localIsoDate().toISOString().slice(0, 10)).toBe(day);
  });

  // The expected dates are built from local fields, with January as month 0. In New York, the
  // clocks change at 2:00 on 2024-03-10, so the offset at noon is not the one at midnight.
  test.each([
    ['in winter', '2024-01-31T00:00:00Z', new Date(2024, 0, 31)],
    ['in summer', '2024-07-01T00:00:00Z', new Date(2024, 6, 1)],
    ['on the day the clocks change', '2024-03-10T12:00:00Z', new Date(2024, 2, 10, 12)],
  ])('a UTC date is converted to the same date and time in the device’s time zone %s', (_name, iso, local) => {
    expect(utils.isoDateToLocal(iso)).toEqual(local);
  });
});

// The offset is cut off without shifting the hours: 09:00 at -05:00 stays 09:00 and does not
// become 14:00.
test.each([
  [utils.isoDateStr('2024-03-01T10:15:00Z'), '2024-03-01'],
  [utils.isoDateStr('2024-03-01'), '2024-03-01'],
  [utils.isoTimeStrWithoutTimezone('2024-03-01T09:00:00-05:00'), '2024-03-01T09:00:00'],
  [utils.isoTimeStrWithoutTimezone('2024-03-01T09:00:00Z'), '2024-03-01T09:00:00'],
])('removing the time or the UTC offset from a date text returns "%s"', (text, expected) => {
  expect(text).toBe(expected);
});

// In floating point, 4.35 * 100 is 434.99999999999994, so cutting off the fraction instead of
// rounding would lose a cent.
test.each([
  ['19.99', 1999],
  [4.35, 435],
  [0.1, 10],
])('%s dollars are converted to %d cents', (amount, cents) => {
  expect(utils.zeroDecimalAmount(amount)).toBe(cents);
});

/**
 * Parses the body only when `json` is called, so an HTML body leads to a rejected promise there
 * and not to an exception here.
 */
function refusalWith(bodyString: string): ResponseError {
  const json = async () => JSON.parse(bodyString);
  return new ResponseError('refused', { status: 400, url: '', headers: {}, bodyString, json });
}

// The number is how many crash reports are expected, and 1 also means that the fallback text is
// shown. Messages of one field are joined by a comma, and fields by a line break, so the first two
// cases give the same text.
test.each([
  [
    'errors for several fields shows one field per line',
    '{"message":{"routing":["Too short.","Unknown."],"number":["Missing."]}}',
    0,
  ],
  ['a plain message shows that message', '{"message":"Too short.,Unknown.\\nMissing."}', 0],
  ['an empty list of field errors shows the fallback', '{"message":{"routing":[]}}', 1],
  ['only a status text shows the fallback', '{"message":"Bad Request"}', 1],
  ['an HTML page shows the fallback', '<html>', 1],
])('an error response with %s', (_name, body, reports) => {
  const report = jest.spyOn(crashReporting, 'reportError').mockReturnValue();
  const text = utils.serializerErrorResponseToString(refusalWith(body), 'Try again.');
  expect(text).toBe(reports ? 'Try again.' : 'Too short.,Unknown.\nMissing.');
  expect(report).toHaveBeenCalledTimes(reports);
  // Spying on a method that is still mocked returns the same mock, so its calls would otherwise
  // count in the next case too.
  report.mockRestore();
});

test('errorIsElevatedAuthError is true only for an error response that requires re-authentication', () => {
  const asking = refusalWith('{"message":"Elevated authentication required to confirm this action"}');
  expect([asking, refusalWith('<html>'), undefined].map(utils.errorIsElevatedAuthError)).toEqual([true, false, false]);
});

// The fake sheet reports a choice immediately. "Cancel" (1) and no choice (undefined) come first,
// so that one check covers both before "Copy" (0) is selected.
test('copyAction copies the text only if the member selects "Copy"', () => {
  const setString = jest.fn();
  const choose = (index?: number) =>
    utils.copyAction({ showActionSheetWithOptions: (_options, onChoose) => onChoose(index) }, { setString }, '0123');
  [1, undefined].forEach(choose);
  expect(setString).not.toHaveBeenCalled();
  choose(0);
  expect(setString).toHaveBeenCalledWith('0123');
});

// If "$&" were interpreted, it would insert the matched placeholder, and the first result would be
// "Join with {code}1 or {code}".
test.each([
  [
    'replaces only the first placeholder of a key',
    'Join with {code} or {code}',
    { code: '$&1' },
    'Join with $&1 or {code}',
  ],
  ['is an empty text without values', 'Join', {}, ''],
  ['is an empty text if undefined', undefined, { code: 'A1' }, ''],
])("the institution's text template %s", (_name, template, values, text) => {
  expect(new TemplateSetting(template).evaluate(values)).toBe(text);
});
