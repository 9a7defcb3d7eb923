import { formatUtils, getErrorResponse, getMemberFacingText } from '@/library';
import type { FieldErrors } from './validateFields';

interface Failure {
  /** One or more messages for the whole form, or an object with the errors by field. */
  errors: string | readonly unknown[] | FieldErrors;
  /** Set if there are only warnings. To ignore them, the next request has to contain them. */
  warnings?: readonly unknown[];
}

const UNKNOWN_FAILURE = 'An error has occurred, try again later';

function readBody(error: unknown): { message?: unknown; errors?: unknown; warnings?: unknown } {
  try {
    return Object(JSON.parse(getErrorResponse(error)?.bodyString ?? ''));
  } catch {
    return {};
  }
}

/** Adds each error under its camel-case name, because the server returns "first_amount" for the field "firstAmount". */
function addCamelCaseNames(errors: object): FieldErrors {
  const entries = Object.entries(errors);
  return Object.fromEntries([...entries, ...entries.map(([field, text]) => [formatUtils.snakeToCamel(field), text])]);
}

/** Removes technical texts, such as stack traces, from the server's message. Returns undefined if nothing is left. */
function getMemberFacingErrors(message: unknown, error: unknown): Failure['errors'] | undefined {
  if (typeof message === 'string') {
    return getMemberFacingText(message, error);
  }
  if (Array.isArray(message)) {
    const texts = message.flatMap((text) => getMemberFacingErrors(text, error) ?? []);
    return texts.length > 0 ? texts : undefined;
  }
  const fields = Object.entries(Object(message)).flatMap(([field, value]) => {
    const texts = getMemberFacingErrors(value, error);
    return texts ? [[field, texts]] : [];
  });
  return fields.length > 0 ? addCamelCaseNames(Object.fromEntries(fields)) : undefined;
}

/** Returns the errors to display: the `message` of the error response, or else the first `description` in `errors`. */
export function parseFailure(error: unknown): Failure {
  const { message, errors, warnings } = readBody(error);
  const codedErrors: unknown[] = Array.isArray(errors) ? errors : [];
  const [description = UNKNOWN_FAILURE] = codedErrors.flatMap(
    (codedError) => getMemberFacingText(String(Object(codedError).description ?? ''), error) ?? [],
  );
  const isOnlyWarned = Array.isArray(errors) && errors.length === 0 && Array.isArray(warnings) && warnings.length > 0;
  return {
    errors: getMemberFacingErrors(message, error) ?? description,
    warnings: isOnlyWarned ? warnings : undefined,
  };
}
