import { getErrorResponse } from './ResponseError';

/** The server's simple error body. Some errors tell more, such as the devices that a code can be sent to. */
export interface ApiError {
  id: string;
  message: string;
  [detail: string]: unknown;
}

interface ParsedError {
  code: string;
  /** Empty when the server gave none. */
  description: string;
}

export interface ParsedErrorResponse {
  errors: ParsedError[];
  /** As the server sent them: a flow that accepts them sends them back, and the server may compare every word. */
  warnings: { code: string; description?: string }[];
}

export const GENERIC_API_ERROR: ApiError = {
  id: 'generic_api_error',
  message: "We're having trouble completing your request. Please try again later.",
};

/** Marks a text as an error code made here rather than by the server. */
export function apiExceptionErrorCode<Code extends string>(code: Code): Code {
  return code;
}

const FORM_ERROR = apiExceptionErrorCode('formError');

const UNREADABLE_BODY: ParsedErrorResponse = {
  errors: [{ code: apiExceptionErrorCode('jsonParseError'), description: GENERIC_API_ERROR.message }],
  warnings: [],
};

type JsonRecord = Record<string, unknown>;

function isRecord(value: unknown): value is JsonRecord {
  return typeof value === 'object' && value !== null;
}

/** Nothing when no reply arrived; rejects when the body isn't JSON. */
async function readBody(error: unknown): Promise<unknown> {
  return getErrorResponse(error)?.json();
}

function readList<Entry>(value: unknown): Entry[] {
  if (value === undefined || value === null) {
    return [];
  }
  if (!Array.isArray(value)) {
    throw new TypeError('The error body holds no list.');
  }
  return value;
}

function readText(value: unknown): string {
  return typeof value === 'string' ? value : '';
}

function readErrors(value: unknown): ParsedError[] {
  return readList(value)
    .filter(isRecord)
    .map((error) => ({ ...error, code: readText(error.code), description: readText(error.description) }));
}

/** A refusal with coded errors and with warnings that the member may accept. */
function parseClientException(body: JsonRecord): ParsedErrorResponse {
  const errors = readErrors(body.errors);
  const warnings = readList<{ code: string }>(body.warnings).filter(isRecord);
  if (errors.length > 0 || warnings.length > 0) {
    return { errors, warnings };
  }
  const message = isRecord(body.message) ? body.message.message : undefined;
  const description = readText(message) || readText(body.reason) || GENERIC_API_ERROR.message;
  return { errors: [{ code: apiExceptionErrorCode('genericApiClientException'), description }], warnings };
}

/** The texts of a form's refusal: one text, or one or more for each field. */
export function parseFormError(body: unknown): string[] {
  const message = isRecord(body) ? body.message : undefined;
  if (!message) {
    return [];
  }
  const texts: unknown[] = Object.values(typeof message === 'string' ? [message] : message).flat();
  return texts.filter((text) => typeof text === 'string');
}

function parseBody(body: JsonRecord): ParsedErrorResponse {
  if (body.errors || body.warnings) {
    return parseClientException(body);
  }
  if (body.id && typeof body.message === 'string') {
    return { errors: [{ code: String(body.id), description: body.message }], warnings: [] };
  }
  return { errors: parseFormError(body).map((description) => ({ code: FORM_ERROR, description })), warnings: [] };
}

/** Turns every form of the server's error bodies into one. Never rejects. */
export async function parseErrorResponse(error: unknown): Promise<ParsedErrorResponse> {
  try {
    const body = await readBody(error);
    return isRecord(body) ? parseBody(body) : UNREADABLE_BODY;
  } catch {
    return UNREADABLE_BODY;
  }
}

/** The only server error whose text can be for members: it may announce maintenance. */
const UNAVAILABLE = 503;

/** Frameworks and gateways send the name of the HTTP status as the text of an error that they don't explain. */
const STATUS_NAMES: Readonly<Record<number, RegExp>> = {
  400: /^bad request$/,
  401: /^unauthorized$/,
  402: /^payment required$/,
  403: /^forbidden$/,
  404: /^not found$/,
  405: /^method not allowed$/,
  408: /^request timeout$/,
  409: /^conflict$/,
  410: /^gone$/,
  412: /^precondition failed$/,
  413: /^(payload|content|request entity) too large$/,
  415: /^unsupported media type$/,
  422: /^unprocessable (entity|content)$/,
  423: /^locked$/,
  429: /^too many requests$/,
  [UNAVAILABLE]: /^service (temporarily )?unavailable$/,
};

/** Pages, database errors and stack traces, which may contain other members' data. */
const TECHNICAL = [
  /<(!doctype|html|body|h1|\?xml|soap)/i,
  /sqlstate|duplicate (key (value|error)|entry ')|(unique|key|check|null) constraint|\)=\(/i,
  /stack trace|traceback|goroutine \d|\.\w+:line \d|[\w.]exception\b|[a-z]{2}error: /i,
  // Case and indentation distinguish these lines from a paragraph that begins with "At".
  /\n[ \t]+(at (async |new )?\S+( ?\(|:\d+:\d)|File ")/,
];

/** The reason for a rejection is shorter than a log or a dump of data. */
const MAX_LENGTH = 2000;

/** Returns a text of the error's response, with line breaks for `<br>`, if it is the bank's own and for members. */
export function getMemberFacingText(responseText: string, error: unknown): string | undefined {
  const { status = 500 } = getErrorResponse(error) ?? {};
  const text = responseText.replace(/<br\s*\/?>\n?/gi, '\n');
  const words = text
    .toLowerCase()
    .replace(/[^a-z]+/g, ' ')
    .trim();
  const isMemberFacing =
    (status < 500 || status === UNAVAILABLE) &&
    text.trim() !== '' &&
    text !== GENERIC_API_ERROR.message &&
    text.length <= MAX_LENGTH &&
    !TECHNICAL.some((pattern) => pattern.test(text)) &&
    !STATUS_NAMES[status]?.test(words);
  return isMemberFacing ? text : undefined;
}

/** Returns the first text of an error response, or the fallback if that text isn't for members. Never rejects. */
export async function getServerErrorText(error: unknown, fallback = GENERIC_API_ERROR.message): Promise<string> {
  const [{ code, description } = { code: '', description: '' }] = (await parseErrorResponse(error)).errors;
  // A gateway also answers 503, with a text but without an error code.
  const isFromGateway = getErrorResponse(error)?.status === UNAVAILABLE && code === FORM_ERROR;
  return (!isFromGateway && getMemberFacingText(description, error)) || fallback;
}

/** Returns the body of the error response, with the generic text if its own isn't for members. Never rejects. */
export async function getApiError(error: unknown): Promise<ApiError> {
  try {
    const body = await readBody(error);
    if (!isRecord(body)) {
      return GENERIC_API_ERROR;
    }
    const { errors } = await parseErrorResponse(error);
    const texts = [...parseFormError(body), ...errors.map(({ description }) => description)];
    const [message = GENERIC_API_ERROR.message] = texts.flatMap((text) => getMemberFacingText(text, error) ?? []);
    return { ...GENERIC_API_ERROR, ...body, message };
  } catch {
    return GENERIC_API_ERROR;
  }
}

/** What the server itself said, and nothing where the text is ours. */
export function getServerMessage({ message }: ApiError): string {
  return message === GENERIC_API_ERROR.message ? '' : message;
}

/** Returns the texts of a form's error response that are for members. Never rejects. */
export async function parseFormErrorResponse(error: unknown): Promise<string[]> {
  try {
    return parseFormError(await readBody(error)).flatMap((text) => getMemberFacingText(text, error) ?? []);
  } catch {
    return [];
  }
}
