import type { Action } from '../../requests/action';
import { paramsToQuery } from '../../requests/queryText';

/** Identifies requests that belong to the same display of a promotion. */
export interface Visit {
  token: string;
  /** Unix time in seconds. */
  ts: number;
}

export function createPromotionVisitToken(): Visit {
  return { token: Math.random().toString(36).slice('0.'.length), ts: Math.floor(Date.now() / 1000) };
}

function createUncachedGet(url: string): Action {
  return { url, options: { method: 'GET', disableCaching: true } };
}

const toVisitQuery = ({ token, ts }: Visit) => paramsToQuery({ token, ts });

export const API = {
  getMarketingTarget: (id: string, visit: Visit) => createUncachedGet(`promotions/${id}/?${toVisitQuery(visit)}`),
  getMarketingDestination: (id: string, visit: Visit) =>
    createUncachedGet(`promotions/${id}/destination/?${toVisitQuery(visit)}`),

  // These paths are relative to the server's origin, not to the API root.
  getMarketingLink: (id: string, visit: Visit) => `/v1/promotions/${id}/redirect/?${toVisitQuery(visit)}`,
  getMarketingImage: (id: string, visit: Visit) => `/v1/promotions/${id}/image/?${toVisitQuery(visit)}`,
  getSegmintIframeUrl: () => '/v1/promotions/pingback/',
};
