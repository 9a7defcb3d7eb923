/*
 * Hands out addresses of partner pages together with a newly opened session for the member. The
 * session is opened for a named partner, client or widget, and reaches the client either inside
 * the URL or as a separate field, depending on the route.
 */
import { getPartnerUrl } from '../../partnerPages/servePartnerPages.ts';
import { createPartnerSessions } from '../../partnerPages/sessions.ts';
import type { Area } from '../../server/area.ts';
import { FILLED, fields, oneOf } from '../../server/schemas.ts';

/**
 * The chosen value becomes both a path segment of the URL and the name its session is opened for.
 */
const WIDGET = oneOf(
  'connect_widget',
  'net_worth_widget',
  'budgets_widget',
  'spending_widget',
  'trends_widget',
  'debts_widget',
  'connections_widget',
);

/** Returns URLs of partner sites that sign the member in. */
export const signedUrls: Area = (api, bank) => {
  const sessions = bank.records(createPartnerSessions);

  api.get('/signed_urls/bill_pay/', async ({ memberId }) => ({
    url: getPartnerUrl(api, 'bill-pay'),
    session: sessions.open(memberId, 'bill-pay'),
  }));

  // Shared by two routes: one puts the result into the URL, the other returns it alone as `token`.
  const openAccount = (memberId: string) => sessions.open(memberId, 'account-opening');
  api.get('/signed_urls/account_opening/', async ({ memberId }) => ({
    url: `${getPartnerUrl(api, 'account-opening')}?direct=true&token=${openAccount(memberId)}`,
  }));
  api.post('/account_opening/session/internal_user/', async ({ memberId }) => ({ token: openAccount(memberId) }));

  const byClient = { schema: { params: fields({ clientId: FILLED }) } };
  api.get('/signed_urls/apps/urls/:clientId', byClient, async ({ params: { clientId }, memberId }) => ({
    url: getPartnerUrl(api, `apps/${clientId}`),
    signed_request: sessions.open(memberId, clientId),
  }));

  // Query values arrive as text, hence `'true'` and `'4'` in quotes. Of the three, only the scheme
  // is used further.
  const mobile = fields({
    is_mobile_webview: oneOf('true'),
    ui_message_version: oneOf('4'),
    ui_message_webview_url_scheme: FILLED,
  });
  api.get(
    '/signed_urls/mx/urls/:widget',
    { schema: { params: fields({ widget: WIDGET }), querystring: mobile } },
    async ({ params: { widget }, query, memberId }) => {
      const scheme = query.ui_message_webview_url_scheme;
      // URLSearchParams escapes the scheme, so characters such as `&` in it can't add parameters
      // to the URL.
      const parameters = new URLSearchParams({ session: sessions.open(memberId, widget), scheme });
      return { url: `${getPartnerUrl(api, `widgets/${widget}`)}?${parameters}` };
    },
  );
};
