import { formatUtils, getErrorResponse, isMemberFacingText, parseFormError } from '@/library';
import type { FieldErrors } from './validateFields';

interface Failure {
  /** For the whole form, or by field. */
  errors: string | readonly unknown[] | FieldErrors;
  /** The server would do it all the same, if these are sent back to it. */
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

/** The server writes first_amount where a form may say firstAmount. */
function addCamelCaseNames(errors: object): FieldErrors {
  const entries = Object.entries(errors);
  return Object.fromEntries([...entries, ...entries.map(([field, text]) => [formatUtils.snakeToCamel(field), text])]);
}

function parseErrorMessage(message: unknown): Failure['errors'] {
  if (Array.isArray(message)) {
    return message;
  }
  if (typeof message === 'object' && message !== null) {
    return addCamelCaseNames(message);
  }
  return typeof message === 'string' && message ? message : UNKNOWN_FAILURE;
}

/** Returns what an error response says of the form, unless none of its texts is for members. */
export function parseFailure(error: unknown): Failure {
  const { message, errors, warnings } = readBody(error);
  const texts = parseFormError({ message });
  const isShown = texts.length === 0 || texts.some((text) => isMemberFacingText(text, error));
  const isOnlyWarned = Array.isArray(errors) && errors.length === 0 && Array.isArray(warnings) && warnings.length > 0;
  return {
    errors: isShown ? parseErrorMessage(message) : UNKNOWN_FAILURE,
    warnings: isOnlyWarned ? warnings : undefined,
  };
}
