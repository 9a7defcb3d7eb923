import { crashReporting } from '@/platform/crashReporting';
import { getMemberFacingText } from '../requests/errorBodies';
import { getErrorResponse } from '../requests/ResponseError';

function readMessage(error: unknown): unknown {
  return JSON.parse(getErrorResponse(error)?.bodyString ?? '').message;
}

/** The server wants the member to confirm who they are first. */
export function errorIsElevatedAuthError(error: unknown): boolean {
  try {
    return readMessage(error) === 'Elevated authentication required to confirm this action';
  } catch {
    return false;
  }
}

/** Returns the errors of the fields that are for members, one field a line, or the fallback. */
export function serializerErrorResponseToString(error: unknown, fallback: string): string {
  try {
    const message = readMessage(error);
    const fieldErrors = typeof message === 'string' ? [message] : Object.values(message ?? {});
    const text = fieldErrors.flatMap((fieldError) => getMemberFacingText(String(fieldError), error) ?? []).join('\n');
    if (!text) {
      throw new Error('Unable to parse serializer errors from response');
    }
    return text;
  } catch (fault) {
    const reply = getErrorResponse(error);
    crashReporting.reportError(fault, {
      request: reply && { url: reply.url, statusCode: reply.status },
      extra: { logger: 'utils.serializerErrorResponseToString', error: String(error) },
    });
    return fallback;
  }
}
