/*
 * Chooses how an embedded app's page gets its parameters: in the query of a GET request or in a
 * form-encoded POST body.
 */
import { miscUtils, type VAFApp } from '@/library';
import type { WebPageRequest } from '@/platform/WebPage.types';
import type { SignedApp } from './api';

/** Creates the request for an embedded app's page. The authorization code and `signed_request` identify the member. */
export function createAppRequest(app: VAFApp, signed: SignedApp, code: string): WebPageRequest {
  // Drops a missing `signed_request`, which would otherwise be sent as the text "undefined".
  const parameters = Object.entries({ code, signed_request: signed.signed_request }).filter(
    (parameter): parameter is [string, string] => Boolean(parameter[1]),
  );
  // A `code` that the signed URL already has is replaced here: `?code=old&x=1` becomes
  // `?code=new&x=1`.
  if (app.has_own_layout || app.is_velto_function) {
    const uri = parameters.reduce(
      (url, [name, value]) => miscUtils.appendQuerystringParam(url, name, value),
      new URL(signed.url),
    );
    return { uri: uri.href, method: 'GET' };
  }
  return {
    uri: signed.url,
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
    body: parameters.map((parameter) => parameter.map(encodeURIComponent).join('=')).join('&'),
  };
}
