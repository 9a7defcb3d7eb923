import { type ConvertedReply, customFetch } from './customFetch';

const REQUESTS_WITHOUT_BODY = ['GET', 'HEAD', 'OPTIONS'];

interface HttpClientRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  /** The body, or more query parameters for a method that has none. */
  data?: object;
  params?: object;
  withCredentials?: boolean;
  shouldGetBlob?: boolean;
}

export interface HttpClient {
  request(request: HttpClientRequest): Promise<ConvertedReply>;
}

export const fetchHttpClient: HttpClient = {
  request({ url, method, headers, data, params, withCredentials, shouldGetBlob }) {
    const isForm = data instanceof FormData;
    // The platform names the type of a form itself, with the mark that divides its parts.
    const sentHeaders = Object.entries(headers).filter(([name]) => !isForm || name.toLowerCase() !== 'content-type');
    const hasBody = !REQUESTS_WITHOUT_BODY.includes(method);
    const settings = {
      method,
      headers: Object.fromEntries(sentHeaders),
      credentials: withCredentials ? 'include' : 'same-origin',
      shouldGetBlob,
      ...(hasBody && { body: isForm ? data : JSON.stringify(data) }),
    } as const;
    return customFetch(url, settings, hasBody ? params : { ...data, ...params });
  },
};
