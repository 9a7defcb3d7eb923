import { isDeepStrictEqual } from 'node:util';

/** Thrown from however deep, it is the bank's answer in place of what was asked for. */
export class Refusal extends Error {
  readonly statusCode: number;
  readonly body: object;

  constructor(statusCode: number, body: object) {
    super(JSON.stringify(body));
    this.statusCode = statusCode;
    this.body = body;
  }
}

/** The server's simple error body. */
export function refusal(id: string, message: string): { id: string; message: string } {
  return { id, message };
}

/** `throw refuse(404, 'card_not_found', 'There is no such card.')` */
export function refuse(statusCode: number, id: string, message: string): Refusal {
  return new Refusal(statusCode, refusal(id, message));
}

/** The refusal of a form, with its text beside the field. */
export function refuseField(field: string, text: string): Refusal {
  return new Refusal(400, { id: 'invalid', message: { [field]: [text] } });
}

/** What moves money is refused with coded errors. */
export function refusePayment(code: string, description: string): Refusal {
  return new Refusal(400, { errors: [{ code, description }], warnings: [] });
}

/**
 * Asks the member whether they are sure, unless they have said so to the very same: accepted warnings come back word for word
 * as `ignore_warnings`.
 */
export function warn(accepted: object[] = [], code: string, description: string): void {
  const warning = { code, description };
  if (!accepted.some((each) => isDeepStrictEqual(each, warning))) {
    throw new Refusal(400, { errors: [], warnings: [warning] });
  }
}
