import { getMask, isInvalidDate, type MaskedInputValue, type TypedValue } from './masks';

/** `shown` is the text of the focused field, `value` is what the parent receives, and `left` is the text after blur. */
test.each<[type: string, typed: string, shown: string, value: TypedValue, left?: string]>([
  ['dob', '022', '02/2', ''],
  ['dob', '02/28/199', '02/28/199', ''],
  ['dob', '02/28/1990', '02/28/1990', new Date(1990, 1, 28), 'February 28, 1990'],
  ['dob', '02/29/2000', '02/29/2000', new Date(2000, 1, 29), 'February 29, 2000'],
  ['dob', '1/5/1990', '01/05/1990', new Date(1990, 0, 5), 'January 5, 1990'],
  ['dob', '02/30/1990', '02/30/1990', ''],
  ['dob', '13/01/1990', '13/01/1990', ''],
  ['tin', '123', '123', '123'],
  ['tin', '123-4', '123-4', '1234'],
  ['tin', '123-45-67890', '123-45-6789', '123456789'],
  ['ein', '123456789', '12-3456789', '123456789'],
  ['currency', '1', '$0.01', '0.01'],
  ['currency', '$0.012', '$0.12', '0.12'],
  ['currency', '$1,234.567', '$12,345.67', '12345.67'],
  ['currency', '$0.0', '$0.00', '0.00'],
  ['currency', '', '', ''],
  ['currency', '$9,999,999,999,999.999', '$9,999,999,999,999.99', '9999999999999.99'],
  ['routing', '0116000627', '0116-00062', '011600062'],
  ['accountNumber', '1234567890', '123456 7890', '1234567890'],
  ['accountNumber', '12345678=9', '12345678=9', '12345678=9'],
  ['accountNumber', 'HO-4471-B', 'HO4471 B', 'HO4471B'],
  ['accountNumber', '\u202a12–34 \u0665\u202c', '12345', '12345'],
  ['memberNumber', '\u202a12345-01 \u202c', '\u202a12345-01 \u202c', '12345-01', '12345-01'],
  ['zipCode', '05401', '05401', '05401'],
  ['zipCode', '054011234', '05401-1234', '054011234'],
  ['phone', '80255', '80255', '80255', '(802) 55'],
  ['phone', '8025550', '(802) 5550', '8025550', '(802) 555-0'],
  ['phone', '+1 (802) 555-0114', '(802) 555-0114', '8025550114'],
  ['code', '161 803', '161 803', '161803', '161803'],
  ['code', '161-803 ', '161-803 ', '161803', '161803'],
  ['code', '1234-5678', '1234-5678', '1234-5678'],
  ['code', 'ab12-34 ', 'ab12-34 ', 'ab12-34', 'ab12-34'],
  ['name', 'Mary Ann ', 'Mary Ann ', 'Mary Ann', 'Mary Ann'],
  ['name', 'O’Neill', 'O’Neill', "O'Neill", "O'Neill"],
  ['other', '12 ab', '12 ab', '12 ab'],
])('the mask "%s" formats the typed text "%s" as "%s"', (type, typed, shown, value, left = shown) => {
  const mask = getMask(type);
  const text = mask.sanitizeText(typed);
  expect([mask.masked(text), mask.valueFromText(text), mask.formatted(text)]).toEqual([shown, value, left]);
  // When the parent passes the value back, the field shows the same text.
  if (value) {
    expect([shown, left]).toContain(mask.masked(mask.textFromValue(value)));
  }
});

test.each<[type: string, value: MaskedInputValue, text: string]>([
  ['dob', '1990-02-28', '02281990'],
  ['dob', new Date(Number.NaN), ''],
  ['dob', null, ''],
  ['currency', 12.3, '1230'],
  ['currency', '1,234.50', '123450'],
  ['currency', 0, '0'],
  ['currency', undefined, ''],
  ['currency', 'much', ''],
  ['zipCode', 5401, '5401'],
])('the mask "%s" converts the value %p to the text "%s"', (type, value, text) => {
  expect(getMask(type).textFromValue(value)).toBe(text);
});

test('a typed date is invalid while it is incomplete, or if it does not exist', () => {
  const typed = ['', '15199', '0230199', '02301990', '02281990'];
  expect(typed.map((text) => isInvalidDate('dob', text))).toEqual([false, true, true, true, false]);
});
