import { isDeepStrictEqual } from 'node:util';

/** Thrown from however deep, it is the bank's answer in place of what was asked for. */
export class HttpError extends Error {
  readonly statusCode: number;
  readonly body: object;

  constructor(statusCode: number, body: object) {
    super(JSON.stringify(body));
    this.statusCode = statusCode;
    this.body = body;
  }
}

/** The server's simple error body. */
export function createErrorBody(id: string, message: string): { id: string; message: string } {
  return { id, message };
}

/** `throw refuse(404, 'card_not_found', 'There is no such card.')` */
export function createHttpError(statusCode: number, id: string, message: string): HttpError {
  return new HttpError(statusCode, createErrorBody(id, message));
}

/** The refusal of a form, with its text beside the field. */
export function createFieldError(field: string, text: string): HttpError {
  return new HttpError(400, { id: 'invalid', message: { [field]: [text] } });
}

/** What moves money is refused with coded errors. */
export function createPaymentError(code: string, description: string): HttpError {
  return new HttpError(400, { errors: [{ code, description }], warnings: [] });
}

/**
 * Asks the member whether they are sure, unless they have said so to the very same: accepted warnings come back word for word
 * as `ignore_warnings`.
 */
export function requireAcceptedWarning(accepted: object[] = [], code: string, description: string): void {
  const warning = { code, description };
  if (!accepted.some((each) => isDeepStrictEqual(each, warning))) {
    throw new HttpError(400, { errors: [], warnings: [warning] });
  }
}
