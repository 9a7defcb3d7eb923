/*
 * Checks how the body of an error response becomes texts for members. `refusalWith` wraps a body
 * and a status code in a `ResponseError`, which the tables of cases pass to the parsers. The first
 * table covers the parsing into codes and descriptions, which doesn't filter any text. The next
 * two cover the filter for technical texts, first with a caller's fallback and then with the
 * generic text or an empty list as the substitute. The remaining tests cover the choice between
 * several texts, warnings, and errors without a readable body.
 */
import { getApiError, getServerErrorText, parseErrorResponse, parseFormErrorResponse } from './errorBodies';
import { ResponseError } from './ResponseError';

/**
 * The default status 400 matters to the filter: it would hide every text of a 5xx response other
 * than 503.
 */
function refusalWith(bodyString: string, status = 400): ResponseError {
  // Parsing waits until `json` is called, so an HTML body rejects inside the tested function
  // instead of throwing here. Each call parses the string again, which `getApiError` needs because
  // it reads the body twice.
  const json = async () => JSON.parse(bodyString);
  return new ResponseError('refused', { status, url: '', headers: {}, bodyString, json });
}

/**
 * Must equal the message of `GENERIC_API_ERROR`, so a new wording has to be changed in both
 * places.
 */
const GENERIC = "We're having trouble completing your request. Please try again later.";

// An empty `errors` list is truthy, so such a body is still parsed by `parseClientException`,
// which tries the nested message and then the reason. The text 'many' takes the same path, but
// `readList` throws and the result is the unreadable body. Null is valid JSON but not a record,
// which has the same result.
test.each<[string, unknown, [code: string, description: string][]]>([
  ['the errors with their codes', { errors: [{ code: 'limit', description: 'Too much.' }] }, [['limit', 'Too much.']]],
  [
    'the reason if there are no errors or warnings',
    { errors: [], warnings: [], reason: 'Closed.' },
    [['genericApiClientException', 'Closed.']],
  ],
  [
    'the nested message if there are no errors',
    { errors: [], message: { message: 'Busy.' } },
    [['genericApiClientException', 'Busy.']],
  ],
  [
    'a single error with its id as the code',
    { id: 'user_disabled', message: 'No access.' },
    [['user_disabled', 'No access.']],
  ],
  [
    'all messages of a form in the order of its fields',
    { message: { name: ['Too short.', 'Taken.'], email: 'Missing.' } },
    [
      ['formError', 'Too short.'],
      ['formError', 'Taken.'],
      ['formError', 'Missing.'],
    ],
  ],
  ['the generic text for an empty body', null, [['jsonParseError', GENERIC]]],
  ["the generic text if the errors aren't a list", { errors: 'many' }, [['jsonParseError', GENERIC]]],
])('parseErrorResponse returns %s', async (_name, body, expected) => {
  const { errors } = await parseErrorResponse(refusalWith(JSON.stringify(body)));
  // Compares only these two members because `readErrors` keeps further fields of an error.
  expect(errors.map(({ code, description }) => [code, description])).toEqual(expected);
});

// The status code counts as much as the text. 'Not found.' passes with 400 because a text is
// compared only with the name of its own status code. '429 Too Many Requests.' is reduced to 'too
// many requests' before that comparison. A 503 text without an id is parsed as a form error, which
// marks it as a gateway's, while the one with the id 'closed' is shown.
test.each<[string, status: number, body: string, expected: string]>([
  ['the message for a field', 400, '{"message":{"new_username":["It is taken."]}}', 'It is taken.'],
  [
    'the description of an error with a code',
    422,
    '{"errors":[{"code":"funds","description":"Too little."}]}',
    'Too little.',
  ],
  ['the message of a 402 response', 402, '{"message":"Your card was declined."}', 'Your card was declined.'],
  ['a message that is the name of another status code', 400, '{"message":{"payee":["Not found."]}}', 'Not found.'],
  [
    'a message with the word "exception"',
    400,
    '{"message":"With the exception of loans."}',
    'With the exception of loans.',
  ],
  ['the maintenance message of a 503 response', 503, '{"id":"closed","message":"We open at six."}', 'We open at six.'],
  [
    'a line break for <br>',
    400,
    '{"message":"Your card was declined.<br>Call us."}',
    'Your card was declined.\nCall us.',
  ],
  ['the fallback for an error without a description', 400, '{"errors":[{"code":"funds"}]}', 'Not saved.'],
  ['the fallback for an HTML page', 404, '<h1>No</h1>', 'Not saved.'],
  ['the fallback for HTML inside JSON', 400, '{"id":"error","message":"<html><h1>Bad Request</h1>"}', 'Not saved.'],
  ["the fallback for a gateway's 503 response", 503, '{"message":"upstream timeout"}', 'Not saved.'],
  ['the fallback for a 500 response', 500, '{"id":"error","message":"Bob (bob@x.example) exists."}', 'Not saved.'],
  [
    'the fallback for a database error',
    400,
    '{"id":"error","message":"IntegrityError: Key (name)=(Bob) exists."}',
    'Not saved.',
  ],
  ['the fallback for the name of the status code', 403, '{"message":"Forbidden"}', 'Not saved.'],
  [
    'the fallback for the status code and its name',
    429,
    '{"id":"429","message":"429 Too Many Requests."}',
    'Not saved.',
  ],
])('getServerErrorText returns %s', async (_name, status, body, expected) => {
  // An unreadable body yields the generic text, which the filter rejects so that the caller's
  // fallback wins. A missing description is rejected as an empty text.
  expect(await getServerErrorText(refusalWith(body, status), 'Not saved.')).toBe(expected);
});

// Several shown texts differ only slightly from hidden ones and so mark the limits of the
// patterns. 'Exception' after a space passes because the pattern needs a letter, digit, underscore
// or dot before it. 'duplicate entry.' passes because the database form continues with a quote.
// The paragraph with 'At' isn't indented, unlike the lines of a stack trace. The long message has
// 24 * 50 = 1200 characters, below the limit of 2000.
test.each<[string, status: number, message: string, isShown: boolean]>([
  ['return the reason for a rejection', 402, 'Your card was declined.', true],
  ['return a maintenance message', 503, 'We open at six.', true],
  ['hide the name of the status code', 429, 'Too Many Requests', false],
  ['hide the message of a 500 response', 500, 'Bob (bob@x.example) exists.', false],
  ['return a paragraph that begins with "At"', 400, 'It is too large.\n\nAt a branch (any) you can send more.', true],
  [
    'return a message with the word "exception"',
    400,
    'Six a month are allowed. Exception: transfers at a branch.',
    true,
  ],
  ["return a message about the member's own duplicate entry", 400, 'This is a duplicate entry.', true],
  ['return an email address in angle brackets', 400, 'Write to <help@velto.example>.', true],
  ['return a long message', 400, 'Your card was declined. '.repeat(50), true],
  ['hide the error of a unique constraint', 400, 'duplicate key value violates unique constraint "email"', false],
  ['hide the details of a constraint error', 400, 'Key (email)=(bob@x.example) already exists.', false],
  ['hide a database error about a duplicate entry', 400, "Duplicate entry 'bob@x.example' for key 'email'", false],
  ['hide an SQL state', 400, 'SQLSTATE[23000]: Bob', false],
  ['hide a PHP stack trace', 400, "Not found\nStack trace:\n#0 /app/a.php(3): find('Bob')", false],
  ['hide a Go stack trace', 400, 'Bob\n\ngoroutine 1 [running]:\nmain.find()', false],
  ['hide a .NET stack trace', 400, 'Bob at X.Find() in C:\\a\\b.cs:line 12', false],
  ['hide a Java stack trace', 400, 'Bob\n\tat bank.Members.find(Members.java:12)', false],
  ['hide a JavaScript stack trace', 400, 'Error: Bob\n    at async find (/app/a.js:1:2)', false],
  ['hide an XML document', 400, '<soap:Envelope><name>Bob</name></soap:Envelope>', false],
])('getApiError and parseFormErrorResponse %s', async (_name, status, message, isShown) => {
  const error = refusalWith(JSON.stringify({ id: 'code', message }), status);
  // The id of the body is kept even if its message is replaced. The form parser has no substitute
  // text, so it returns an empty list.
  expect(await getApiError(error)).toEqual({ id: 'code', message: isShown ? message : GENERIC });
  expect(await parseFormErrorResponse(error)).toEqual(isShown ? [message] : []);
});

test("getApiError returns the first error's description if there is no message for members", async () => {
  const errors = [{ code: 'closed', description: 'This membership is closed.' }];
  // `JSON.stringify` omits the undefined message, so the first pass has no text before the
  // description. In the second, 'Bad Request' comes first but is rejected as the name of status
  // code 400, and the description is next.
  for (const message of [undefined, 'Bad Request']) {
    const error = refusalWith(JSON.stringify({ message, errors, warnings: [] }));
    expect(await getApiError(error)).toMatchObject({ message: 'This membership is closed.' });
  }
});

test('parseErrorResponse returns the warnings of a response without errors', async () => {
  const warnings = [{ code: 'duplicate_payment', amount: 500 }, { code: 'low_balance', description: null }, null];
  // The null entry is dropped because it isn't a record. The other two keep `amount` and even the
  // null description, which would become an empty text in an error.
  expect(await parseErrorResponse(refusalWith(JSON.stringify({ warnings })))).toEqual({
    errors: [],
    warnings: warnings.slice(0, 2),
  });
});

// The first error has a response whose `json` rejects. The other two have none, so the body is
// undefined. Both paths end in the same result.
test.each([refusalWith('<html>'), new ResponseError('no response', new Error('timeout')), undefined])(
  'parseErrorResponse returns the generic text without a readable response',
  async (error) => {
    expect(await parseErrorResponse(error)).toMatchObject({ errors: [{ description: GENERIC }], warnings: [] });
  },
);
