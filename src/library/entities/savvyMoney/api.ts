import type { Action } from '../../requests/action';

/** Views of the credit score provider, as named in the request's URL. */
export const SavvyMoneyViewUrl = {
  MobileWidget: 'savvymoney_mobile_widget',
  WebDashboard: 'savvymoney_web_dashboard',
  WebWidget: 'savvymoney_web',
} as const;

export type SavvyMoneyView = (typeof SavvyMoneyViewUrl)[keyof typeof SavvyMoneyViewUrl];

export const API = {
  /** Not cached, because a retry needs a newly signed URL. */
  fetchSavvyRedirectUrl: (view: SavvyMoneyView): Action => ({
    url: `signed_urls/${view}/savvymoney`,
    options: { method: 'GET', disableCaching: true },
  }),
};
