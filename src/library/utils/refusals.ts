import { crashReporting } from '@/platform/crashReporting';
import { getMemberFacingText } from '../requests/errorBodies';
import { getErrorResponse } from '../requests/ResponseError';

function readMessage(error: unknown): unknown {
  return JSON.parse(getErrorResponse(error)?.bodyString ?? '').message;
}

/** True if the server requires re-authentication for the request. */
export function errorIsElevatedAuthError(error: unknown): boolean {
  try {
    return readMessage(error) === 'Elevated authentication required to confirm this action';
  } catch {
    return false;
  }
}

/** Returns the errors that are meant for members, one line per field, or the fallback if there are none. */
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
