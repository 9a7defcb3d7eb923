import { formatUtils, getErrorResponse, getMemberFacingText } from '@/library';
import type { FieldErrors } from './validateFields';

interface Failure {
  /** One or more messages for the whole form, or an object with the errors by field. */
  errors: string | readonly unknown[] | FieldErrors;
  /** If the request is repeated with these warnings, the server accepts it. */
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

/** Returns the texts that are for members, by field as in the message, or undefined if there are none. */
function filterTexts(message: unknown, error: unknown): Failure['errors'] | undefined {
  if (typeof message === 'string') {
    return getMemberFacingText(message, error);
  }
  if (Array.isArray(message)) {
    const texts = message.flatMap((text) => filterTexts(text, error) ?? []);
    return texts.length > 0 ? texts : undefined;
  }
  const fields = Object.entries(Object(message)).flatMap(([field, value]) => {
    const texts = filterTexts(value, error);
    return texts ? [[field, texts]] : [];
  });
  return fields.length > 0 ? addCamelCaseNames(Object.fromEntries(fields)) : undefined;
}

/** Returns what is wrong with the form: the texts of the error response's message, or else its first description. */
export function parseFailure(error: unknown): Failure {
  const { message, errors, warnings } = readBody(error);
  const codedErrors: unknown[] = Array.isArray(errors) ? errors : [];
  const [description = UNKNOWN_FAILURE] = codedErrors.flatMap(
    (codedError) => getMemberFacingText(String(Object(codedError).description ?? ''), error) ?? [],
  );
  const isOnlyWarned = Array.isArray(errors) && errors.length === 0 && Array.isArray(warnings) && warnings.length > 0;
  return {
    errors: filterTexts(message, error) ?? description,
    warnings: isOnlyWarned ? warnings : undefined,
  };
}
