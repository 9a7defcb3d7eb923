import { isDeepStrictEqual } from 'node:util';

/** Can be thrown anywhere in a route handler to send an error response. */
export class HttpError extends Error {
  readonly statusCode: number;
  readonly body: object;

  constructor(statusCode: number, body: object) {
    super(JSON.stringify(body));
    this.statusCode = statusCode;
    this.body = body;
  }
}

export function createErrorBody(id: string, message: string): { id: string; message: string } {
  return { id, message };
}

/** `throw createHttpError(404, 'card_not_found', 'There is no such card.')` */
export function createHttpError(statusCode: number, id: string, message: string): HttpError {
  return new HttpError(statusCode, createErrorBody(id, message));
}

/** Returns a validation error that the application shows next to the field. */
export function createFieldError(field: string, text: string): HttpError {
  return new HttpError(400, { id: 'invalid', message: { [field]: [text] } });
}

/** Returns an error in the format of payment endpoints: a list of errors with codes. */
export function createPaymentError(code: string, description: string): HttpError {
  return new HttpError(400, { errors: [{ code, description }], warnings: [] });
}

/** Throws a warning that the member has to confirm. `accepted` contains the warnings that are already confirmed. */
export function requireAcceptedWarning(accepted: object[] = [], code: string, description: string): void {
  const warning = { code, description };
  if (!accepted.some((each) => isDeepStrictEqual(each, warning))) {
    throw new HttpError(400, { errors: [], warnings: [warning] });
  }
}
