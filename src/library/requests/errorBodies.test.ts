import { parseErrorResponse } from './errorBodies';
import { ResponseError } from './ResponseError';

function refusalWith(bodyString: string): ResponseError {
  const json = async () => JSON.parse(bodyString);
  return new ResponseError('refused', { status: 400, url: '', headers: {}, bodyString, json });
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
