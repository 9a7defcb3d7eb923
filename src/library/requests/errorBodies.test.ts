import { describeRefusal, parseErrorResponse } from './errorBodies';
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
  ['says what is wrong with a field', 400, '{"message":{"new_username":["It is taken."]}}', 'It is taken.'],
  ['gives its reason', 422, '{"errors":[{"code":"funds","description":"Too little."}]}', 'Too little.'],
  ['has a code and no words', 400, '{"errors":[{"code":"funds"}]}', 'Not saved.'],
  ['answers with a page', 404, '<h1>No</h1>', 'Not saved.'],
  ['is closed for the night', 503, '{"id":"closed","message":"We open at six."}', 'We open at six.'],
  ['is broken, whatever somebody says of that', 503, '{"message":"upstream timeout"}', 'Not saved.'],
  ['breaks over the data of another', 500, '{"id":"error","message":"Bob (bob@x.example) exists."}', 'Not saved.'],
  ['puts a page into its words', 400, '{"id":"error","message":"<html><h1>Bad Request</h1>"}', 'Not saved.'],
])('a member reads the words of a bank that has some, or else ours: it %s', async (_name, status, body, expected) => {
  expect(await describeRefusal(refusalWith(body, status), 'Not saved.')).toBe(expected);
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
