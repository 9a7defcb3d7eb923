import { findFailedReply } from './ResponseError';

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
  return findFailedReply(error)?.json();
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

/** Whoever is broken otherwise has no words for members. */
const CLOSED = 503;

/** Pages, traces and lists without end are for engineers, and may name other members. */
function isForMembers(text: string): boolean {
  return text.trim() !== '' && text.length <= 500 && !/<[a-z!/]|\n\s+(at|File) |traceback|exception/i.test(text);
}

/**
 * What the server says first against a request, or the fallback when it has no words for its members. What is broken has words
 * too, and so has whoever stands in front of it. Never rejects.
 */
export async function describeRefusal(error: unknown, fallback = GENERIC_API_ERROR.message): Promise<string> {
  const { status = 500 } = findFailedReply(error) ?? {};
  const [{ code, description } = { code: '', description: '' }] = (await parseErrorResponse(error)).errors;
  const isOwn = status < 500 || (status === CLOSED && code !== FORM_ERROR);
  return isOwn && description !== GENERIC_API_ERROR.message && isForMembers(description) ? description : fallback;
}

/** The body of the failed reply, always with a text to show, or the generic error. Never rejects. */
export async function getApiError(error: unknown): Promise<ApiError> {
  try {
    const body = await readBody(error);
    if (!isRecord(body)) {
      return GENERIC_API_ERROR;
    }
    return { ...GENERIC_API_ERROR, ...body, message: parseFormError(body)[0] ?? GENERIC_API_ERROR.message };
  } catch {
    return GENERIC_API_ERROR;
  }
}

/** What the server itself said, and nothing where the text is ours. */
export function getServerWords({ message }: ApiError): string {
  return message === GENERIC_API_ERROR.message ? '' : message;
}

/** Never rejects. */
export async function parseFormErrorResponse(error: unknown): Promise<string[]> {
  try {
    return parseFormError(await readBody(error));
  } catch {
    return [];
  }
}
