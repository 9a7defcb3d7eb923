import { type ConvertedReply, customFetch } from './customFetch';

const REQUESTS_WITHOUT_BODY = ['GET', 'HEAD', 'OPTIONS'];

interface HttpClientRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  /** Request body, or additional query parameters if the method has no body. */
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
    // The platform sets the Content-Type of FormData itself, with the multipart boundary.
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
