/*
 * Serves HTML pages, a PDF and a card token endpoint below one path prefix of the bank's own
 * server. Most pages take a session id from the query or body and look up its member for the
 * page's own site name; an empty member id means that the session is not valid there. The result
 * goes through a shared greeting, which decides between a personal text and a refusal, and then
 * into the common page layout. The app pages additionally compare the session's member with the
 * owner of a token or code.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { createSamplePdf } from '../areas/documents/records.ts';
import { CARD_APP, createAppGrants } from '../areas/embeddedApps/records.ts';
import { createFundingMethods } from '../areas/loans/records.ts';
import type { Bank } from '../bank.ts';
import { createCardTokens } from './cardTokens.ts';
import { serveLocators } from './locators.ts';
import { renderAccounts, renderBills } from './overviews.ts';
import { escapeHtml, renderPage } from './renderPage.ts';
import { createPartnerSessions } from './sessions.ts';

const PATH = '/partners';

/**
 * The origin comes from the address that the server is bound to, so call this only once the server
 * is listening.
 */
export function getPartnerUrl({ listeningOrigin }: FastifyInstance, page: string): string {
  return `${listeningOrigin}${PATH}/${page}`;
}

type Parameters = Record<string, string | undefined>;

function readParameters({ query, body }: FastifyRequest): Parameters {
  // `Object(undefined)` is an empty object, so a GET without a body works. If a name is in both
  // places, the value from the body wins.
  return { ...Object(query), ...Object(body) };
}

/**
 * The percent sign and ampersand have to survive a URL: `5% & More` is sent as
 * `5%25%20%26%20More`, and decoding it twice would fail at the bare percent sign.
 */
const BANK_WITH_PERCENT = { bank: '5% & More Bank', member_guid: 'MBR-1' };

/** Sites of the institution's partners. They accept only sessions and tokens that the bank issued. */
export function servePartnerPages(server: FastifyInstance, bank: Bank): void {
  const sessions = bank.records(createPartnerSessions);
  const grants = bank.records(createAppGrants);
  const funding = bank.records(createFundingMethods);
  const cardTokens = bank.records(createCardTokens);
  // Takes the id straight from `findMember`. An id without a matching first name, such as the
  // empty string, leads to the refusal text.
  const greet = (memberId: string, text: string) => {
    const name = bank.members.get(memberId)?.user.first_name;
    return name ? `<p>${escapeHtml(`Hello ${name}. ${text}`)}</p>` : '<p>We don’t know you.</p>';
  };

  // Fastify keeps parsers and hooks inside the plugin that adds them. The form parser and the HTML
  // content type therefore don't affect the bank's API routes.
  const serve = async (pages: FastifyInstance) => {
    // Fastify has no built-in parser for form posts. If a field is repeated, its last value is
    // kept.
    pages.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, body, done) =>
      done(null, Object.fromEntries(new URLSearchParams(String(body)))),
    );
    // This is only the default: the PDF and token routes set their own content type later, in the
    // handler.
    pages.addHook('onRequest', async (_request, reply) => {
      reply.type('text/html; charset=utf-8');
    });
    serveLocators(pages);

    // Placeholders for pages on external sites, such as the institution's terms.
    pages.get<{ Params: { host: string; '*': string } }>('/sites/:host/*', async ({ params }) => {
      // Only the first path segment counts: `terms-of_use/2024` gives the title "Terms of use". An
      // empty path gives an empty title, so the host is shown instead.
      const [page = ''] = params['*'].split('/');
      const title = page.charAt(0).toUpperCase() + page.slice(1).replace(/[-_]/g, ' ');
      return renderPage(title || params.host, `<p>${escapeHtml(params.host)} has a text of its own here.</p>`);
    });

    pages.get('/documents', async (request) => {
      const memberId = sessions.findMember(readParameters(request).Token, 'documents');
      return renderPage('Your documents', greet(memberId, 'Here is everything that we have sent to you.'));
    });
    pages.get('/online-banking/sample_statement', async (_request, reply) =>
      reply.type('application/pdf').send(createSamplePdf()),
    );

    pages.post('/bill-pay', async (request) => {
      const { op, method, p1 } = readParameters(request);
      // A login with another `op` or `method` is treated like an unknown session, even if `p1` is
      // valid.
      const memberId = op === 'Login' && method === 'Session' ? sessions.findMember(p1, 'bill-pay') : '';
      return renderPage('Bill Center', greet(memberId, 'Here are your bills.') + renderBills(bank, memberId));
    });

    pages.get('/account-opening', async (request) => {
      const { direct, token } = readParameters(request);
      const memberId = direct === 'true' ? sessions.findMember(token, 'account-opening') : '';
      return renderPage(
        'Choose an account',
        `${greet(memberId, 'Which one would you like?')}
        <a href="https://mapleriver.example/rates">Compare our rates</a>
        <a href="account-opening/done">Open a savings account</a>`,
      );
    });
    pages.get('/account-opening/done', async () =>
      renderPage(
        'Thank you',
        `<p>We will open your account once we have checked your details.</p>
        <button onclick="tell({ task: 'MOBILE_NAVIGATE', route: 'Feed' })">Back to my accounts</button>`,
      ),
    );

    pages.get<{ Params: { name: string } }>('/widgets/:name', async (request) => {
      const { name } = request.params;
      const { session, scheme } = readParameters(request);
      // Encoding the JSON keeps its quotes and ampersand from ending the query parameter.
      // `escapeHtml` then protects the `href` attribute, which is a separate layer.
      const metadata = encodeURIComponent(JSON.stringify(BANK_WITH_PERCENT));
      const connect = `<a href="${escapeHtml(`${scheme}://connect/memberConnected?metadata=${metadata}`)}">5% &amp; More Bank</a>`;
      // The widget's name is the site of the session, so a session opened for one widget doesn't
      // work for another.
      const memberId = sessions.findMember(session, name);
      return name === 'connect_widget'
        ? renderPage('Choose your bank', greet(memberId, 'Where else do you have an account?') + connect)
        : renderPage('All your money', greet(memberId, 'Here is all that you have.') + renderAccounts(bank, memberId));
    });

    pages.get('/pinwheel', async (request) =>
      renderPage(
        'Who pays you?',
        `${greet(sessions.findMember(readParameters(request).session, 'pinwheel'), 'Choose your employer.')}
        <button onclick="tell({ event: 'success' })">Sugarhouse School</button>
        <button onclick="tell({ event: 'error', code: 'systemError', message: 'Out of order' })">An old employer</button>
        <button onclick="tell({ event: 'exit' })">Done</button>`,
      ),
    );
    pages.post('/stripe/v1/tokens', async (request, reply) => {
      const answer = cardTokens.create(Object(request.body), request.headers.authorization);
      // The presence of an `error` key selects the status, so a successful answer must not contain
      // one.
      return reply
        .code('error' in answer ? 402 : 200)
        .type('application/json')
        .send(answer);
    });

    // Fastify prefers a static path to a parameter, whatever the order of registration, so a POST
    // for this app doesn't reach `/apps/:clientId`. A GET does.
    pages.post(`/apps/${CARD_APP}`, async (request) => {
      const { code, token = '', signed_request } = readParameters(request);
      const memberId = sessions.findMember(signed_request, CARD_APP);
      // The access token must belong to the same member as the session. An unknown token gives
      // `undefined`, which never equals a member id.
      if (!code || !memberId || bank.tokens.findByAccessToken(token)?.memberId !== memberId) {
        return renderPage('Add a card', greet('', ''));
      }
      // The card is stored before the page is rendered, because the success link carries its id.
      // Each accepted request adds another card.
      const card = funding.add(memberId, { id: randomUUID(), type: 'card', description: 'Lakeside Bank Debit 7731' });
      return renderPage(
        'Add a card',
        `${greet(memberId, 'Which card would you like to add?')}
        <a href="com.add-card.vaf://success?cardUuid=${card.id}">Lakeside Bank Debit 7731</a>
        <a href="com.add-card.vaf://error?message=Your%20card%20has%20expired.">An old card</a>`,
      );
    });

    pages.route<{ Params: { clientId: string } }>({
      method: ['GET', 'POST'],
      url: '/apps/:clientId',
      handler: async (request) => {
        const { clientId } = request.params;
        const { code = '', signed_request } = readParameters(request);
        const memberId = sessions.findMember(signed_request, clientId);
        // An unknown code gives `undefined`, which differs even from the empty id of an invalid
        // session, so neither case counts as granted.
        const isGranted = grants.findCode(code)?.memberId === memberId;
        return renderPage('Garden Ledger', greet(isGranted ? memberId : '', 'Your budget grows well.'));
      },
    });
  };
  server.register(serve, { prefix: PATH });
}
