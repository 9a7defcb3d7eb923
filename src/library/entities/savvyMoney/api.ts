import type { Action } from '../../requests/action';

/** The views of the credit-score partner, by the names that the server has for them. */
export const SavvyMoneyViewUrl = {
  MobileWidget: 'savvymoney_mobile_widget',
  WebDashboard: 'savvymoney_web_dashboard',
  WebWidget: 'savvymoney_web',
} as const;

export type SavvyMoneyView = (typeof SavvyMoneyViewUrl)[keyof typeof SavvyMoneyViewUrl];

export const API = {
  /** Each address is signed for its member, who needs a new one after a failure. */
  fetchSavvyRedirectUrl: (view: SavvyMoneyView): Action => ({
    url: `signed_urls/${view}/savvymoney`,
    options: { method: 'GET', disableCaching: true },
  }),
};
