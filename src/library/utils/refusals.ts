import { crashReporting } from '@/platform/crashReporting';
import { findFailedReply } from '../requests/ResponseError';

function readMessage(error: unknown): unknown {
  return JSON.parse(findFailedReply(error)?.bodyString ?? '').message;
}

/** The server wants the member to confirm who they are first. */
export function errorIsElevatedAuthError(error: unknown): boolean {
  try {
    return readMessage(error) === 'Elevated authentication required to confirm this action';
  } catch {
    return false;
  }
}

/** The errors of the fields, one field a line, or the fallback. */
export function serializerErrorResponseToString(error: unknown, fallback: string): string {
  try {
    const message = readMessage(error);
    const fieldErrors = typeof message === 'string' ? [message] : Object.values(message ?? {});
    const text = fieldErrors.map(String).filter(Boolean).join('\n');
    if (!text) {
      throw new Error('Unable to parse serializer errors from response');
    }
    return text;
  } catch (fault) {
    const reply = findFailedReply(error);
    crashReporting.reportError(fault, {
      request: reply && { url: reply.url, statusCode: reply.status },
      extra: { logger: 'utils.serializerErrorResponseToString', error: String(error) },
    });
    return fallback;
  }
}
