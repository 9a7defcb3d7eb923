import { getErrorResponse } from './ResponseError';

/** An error body with an id and a message. Some errors have more fields, such as devices that can receive a code. */
export interface ApiError {
  id: string;
  message: string;
  [detail: string]: unknown;
}

interface ParsedError {
  code: string;
  /** Empty if the error has no description. */
  description: string;
}

export interface ParsedErrorResponse {
  errors: ParsedError[];
  /** Exactly as in the response, because accepted warnings are sent back and the server may compare them. */
  warnings: { code: string; description?: string }[];
}

export const GENERIC_API_ERROR: ApiError = {
  id: 'generic_api_error',
  message: "We're having trouble completing your request. Please try again later.",
};

/** Marks an error code that is defined in this application, not by the server. */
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

/** Returns undefined if there was no response. Rejects if the body isn't JSON. */
async function readBody(error: unknown): Promise<unknown> {
  return getErrorResponse(error)?.json();
}

function readList<Entry>(value: unknown): Entry[] {
  if (value === undefined || value === null) {
    return [];
  }
  if (!Array.isArray(value)) {
    throw new TypeError('The errors or warnings are not a list.');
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

/** Parses an error body with error codes, or with warnings that the member may accept. */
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

/** Returns the messages of a form's error body, which has either one message or a list for each field. */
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

/** Parses the body of an error response, for which servers use several formats. Never rejects. */
export async function parseErrorResponse(error: unknown): Promise<ParsedErrorResponse> {
  try {
    const body = await readBody(error);
    return isRecord(body) ? parseBody(body) : UNREADABLE_BODY;
  } catch {
    return UNREADABLE_BODY;
  }
}

/** The only 5xx status code whose text may be shown to members, because it can announce maintenance. */
const UNAVAILABLE = 503;

/** Names of the status codes, which frameworks and gateways send as the message of an unexplained error. */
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

/** Patterns of HTML pages, database errors and stack traces, which may contain other members' data. */
const TECHNICAL = [
  /<(!doctype|html|body|h1|\?xml|soap)/i,
  /sqlstate|duplicate (key (value|error)|entry ')|(unique|key|check|null) constraint|\)=\(/i,
  /stack trace|traceback|goroutine \d|\.\w+:line \d|[\w.]exception\b|[a-z]{2}error: /i,
  // Lines of a stack trace. Their case and indentation distinguish them from a paragraph that begins with "At".
  /\n[ \t]+(at (async |new )?\S+( ?\(|:\d+:\d)|File ")/,
];

/** Longer texts are logs or database dumps, not the reason for a rejection. */
const MAX_LENGTH = 2000;

/** Returns a text with `<br>` converted to line breaks, or undefined if it is technical and not meant for members. */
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

/** Returns the first message of an error response, or the fallback if it isn't meant for members. Never rejects. */
export async function getServerErrorText(error: unknown, fallback = GENERIC_API_ERROR.message): Promise<string> {
  const [{ code, description } = { code: '', description: '' }] = (await parseErrorResponse(error)).errors;
  // A gateway's 503 response may have a text, but it has no error code.
  const isFromGateway = getErrorResponse(error)?.status === UNAVAILABLE && code === FORM_ERROR;
  return (!isFromGateway && getMemberFacingText(description, error)) || fallback;
}

/** Returns the body of an error response, with the generic message if its own isn't for members. Never rejects. */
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

/** Returns the server's message, or an empty text if it was replaced by the generic one. */
export function getServerMessage({ message }: ApiError): string {
  return message === GENERIC_API_ERROR.message ? '' : message;
}

/** Returns the messages of a form's error response that are meant for members. Never rejects. */
export async function parseFormErrorResponse(error: unknown): Promise<string[]> {
  try {
    return parseFormError(await readBody(error)).flatMap((text) => getMemberFacingText(text, error) ?? []);
  } catch {
    return [];
  }
}
