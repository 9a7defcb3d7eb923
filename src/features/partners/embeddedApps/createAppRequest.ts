import { miscUtils, type VAFApp } from '@/library';
import type { WebPageRequest } from '@/platform/WebPage.types';
import type { SignedApp } from './api';

/** How the page of an embedded application is asked for, so that it knows the member and what it may do for them. */
export function createAppRequest(app: VAFApp, signed: SignedApp, code: string): WebPageRequest {
  const parameters = Object.entries({ code, signed_request: signed.signed_request }).filter(
    (parameter): parameter is [string, string] => Boolean(parameter[1]),
  );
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
