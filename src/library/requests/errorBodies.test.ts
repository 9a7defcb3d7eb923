import { getApiError, getServerErrorText, parseErrorResponse, parseFormErrorResponse } from './errorBodies';
import { ResponseError } from './ResponseError';

function refusalWith(bodyString: string, status = 400): ResponseError {
  const json = async () => JSON.parse(bodyString);
  return new ResponseError('refused', { status, url: '', headers: {}, bodyString, json });
}

const GENERIC = "We're having trouble completing your request. Please try again later.";

test.each<[string, unknown, [code: string, description: string][]]>([
  ['coded errors stay as sent', { errors: [{ code: 'limit', description: 'Too much.' }] }, [['limit', 'Too much.']]],
  [
    'a reason stands in for absent entries',
    { errors: [], warnings: [], reason: 'Closed.' },
    [['genericApiClientException', 'Closed.']],
  ],
  ['so does a nested message', { errors: [], message: { message: 'Busy.' } }, [['genericApiClientException', 'Busy.']]],
  ['a simple error', { id: 'user_disabled', message: 'No access.' }, [['user_disabled', 'No access.']]],
  [
    "a form's fields in their order",
    { message: { name: ['Too short.', 'Taken.'], email: 'Missing.' } },
    [
      ['formError', 'Too short.'],
      ['formError', 'Taken.'],
      ['formError', 'Missing.'],
    ],
  ],
  ['no body at all', null, [['jsonParseError', GENERIC]]],
  ['errors that are no list', { errors: 'many' }, [['jsonParseError', GENERIC]]],
])('%s', async (_name, body, expected) => {
  const { errors } = await parseErrorResponse(refusalWith(JSON.stringify(body)));
  expect(errors.map(({ code, description }) => [code, description])).toEqual(expected);
});

test.each<[string, status: number, body: string, expected: string]>([
  ['the reason beside a field', 400, '{"message":{"new_username":["It is taken."]}}', 'It is taken.'],
  ['the text of a coded error', 422, '{"errors":[{"code":"funds","description":"Too little."}]}', 'Too little.'],
  ['the text of any status', 402, '{"message":"Your card was declined."}', 'Your card was declined.'],
  ['a reason named like another status', 400, '{"message":{"payee":["Not found."]}}', 'Not found.'],
  ['an exception from a rule', 400, '{"message":"With the exception of loans."}', 'With the exception of loans.'],
  ['an announcement of maintenance', 503, '{"id":"closed","message":"We open at six."}', 'We open at six.'],
  [
    'a line break for <br>',
    400,
    '{"message":"Your card was declined.<br>Call us."}',
    'Your card was declined.\nCall us.',
  ],
  ['no code without a text', 400, '{"errors":[{"code":"funds"}]}', 'Not saved.'],
  ['no HTML page', 404, '<h1>No</h1>', 'Not saved.'],
  ['no HTML inside JSON', 400, '{"id":"error","message":"<html><h1>Bad Request</h1>"}', 'Not saved.'],
  ["no gateway's 503", 503, '{"message":"upstream timeout"}', 'Not saved.'],
  ['no text of a server error', 500, '{"id":"error","message":"Bob (bob@x.example) exists."}', 'Not saved.'],
  ['no stack trace', 400, '{"id":"error","message":"IntegrityError: Key (name)=(Bob) exists."}', 'Not saved.'],
  ['no name of the status', 403, '{"message":"Forbidden"}', 'Not saved.'],
  ['no name of the status with its code', 429, '{"id":"429","message":"429 Too Many Requests."}', 'Not saved.'],
])('getServerErrorText returns %s', async (_name, status, body, expected) => {
  expect(await getServerErrorText(refusalWith(body, status), 'Not saved.')).toBe(expected);
});

test.each<[string, status: number, message: string, isShown: boolean]>([
  ['the text of a rejection', 402, 'Your card was declined.', true],
  ['an announcement of maintenance', 503, 'We open at six.', true],
  ['the name of the status', 429, 'Too Many Requests', false],
  ['the text of a server error', 500, 'Bob (bob@x.example) exists.', false],
  ['a paragraph that begins with "At"', 400, 'It is too large.\n\nAt a branch (any) you can send more.', true],
  ['an exception to a rule', 400, 'Six a month are allowed. Exception: transfers at a branch.', true],
  ['a duplicate entry of the member', 400, 'This is a duplicate entry.', true],
  ['an email address in angle brackets', 400, 'Write to <help@velto.example>.', true],
  ['a long reason', 400, 'Your card was declined. '.repeat(50), true],
  ['a unique constraint', 400, 'duplicate key value violates unique constraint "email"', false],
  ['the detail of a constraint', 400, 'Key (email)=(bob@x.example) already exists.', false],
  ['a duplicate entry of a database', 400, "Duplicate entry 'bob@x.example' for key 'email'", false],
  ['an SQL state', 400, 'SQLSTATE[23000]: Bob', false],
  ['a PHP stack trace', 400, "Not found\nStack trace:\n#0 /app/a.php(3): find('Bob')", false],
  ['a Go stack trace', 400, 'Bob\n\ngoroutine 1 [running]:\nmain.find()', false],
  ['a .NET stack trace', 400, 'Bob at X.Find() in C:\\a\\b.cs:line 12', false],
  ['a Java stack trace', 400, 'Bob\n\tat bank.Members.find(Members.java:12)', false],
  ['a JavaScript stack trace', 400, 'Error: Bob\n    at async find (/app/a.js:1:2)', false],
  ['an XML document', 400, '<soap:Envelope><name>Bob</name></soap:Envelope>', false],
])('getApiError and parseFormErrorResponse filter texts: %s', async (_name, status, message, isShown) => {
  const error = refusalWith(JSON.stringify({ id: 'code', message }), status);
  expect(await getApiError(error)).toEqual({ id: 'code', message: isShown ? message : GENERIC });
  expect(await parseFormErrorResponse(error)).toEqual(isShown ? [message] : []);
});

test('getApiError returns the first description if the message has no text for members', async () => {
  const errors = [{ code: 'closed', description: 'This membership is closed.' }];
  for (const message of [undefined, 'Bad Request']) {
    const error = refusalWith(JSON.stringify({ message, errors, warnings: [] }));
    expect(await getApiError(error)).toMatchObject({ message: 'This membership is closed.' });
  }
});

test('warnings come through without errors, for the member to accept', async () => {
  const warnings = [{ code: 'duplicate_payment', amount: 500 }, { code: 'low_balance', description: null }, null];
  expect(await parseErrorResponse(refusalWith(JSON.stringify({ warnings })))).toEqual({
    errors: [],
    warnings: warnings.slice(0, 2),
  });
});

test.each([refusalWith('<html>'), new ResponseError('no response', new Error('timeout')), undefined])(
  'what nobody can read gives the generic text',
  async (error) => {
    expect(await parseErrorResponse(error)).toMatchObject({ errors: [{ description: GENERIC }], warnings: [] });
  },
);
