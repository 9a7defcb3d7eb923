/*
 * Gives members their statements in one of two ways: as a list and PDFs from the bank itself, or
 * through a session on a partner site. It also switches a member between paper and paperless
 * statements, which changes the stored user directly. The routes that read statements ask for the
 * right to do so in their config.
 */
import { getPartnerUrl } from '../../partnerPages/servePartnerPages.ts';
import { createPartnerSessions } from '../../partnerPages/sessions.ts';
import type { Area } from '../../server/area.ts';
import { PAGE, paginate } from '../../server/pages.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, FILLED, fields, oneOf } from '../../server/schemas.ts';
import { listStatements, readStatement } from './records.ts';

const PAGE_SIZE = 10;

export const documents: Area = (api, bank) => {
  api.get(
    '/documents/',
    { config: { right: 'read statements' }, schema: { querystring: fields({ type: oneOf('statement') }, PAGE) } },
    async ({ query, memberId }) => {
      // Drops `account` and `day`, which are only needed to create the PDF. The total below counts
      // all statements, not those of the page: three eligible accounts with 14 months each make
      // 42.
      const statements = listStatements(bank, memberId).map(({ document }) => document);
      return { documents: paginate(statements, query, PAGE_SIZE), meta: { total: statements.length } };
    },
  );

  api.get(
    '/documents/:id/',
    { config: { right: 'read statements' }, schema: { params: BY_ID } },
    async ({ params, memberId }) => ({
      document: { data: readStatement(bank, memberId, params.id).toString('base64') },
    }),
  );

  // If the institution doesn't store documents itself, the application opens a partner site.
  const sessions = bank.records(createPartnerSessions);
  // A function, so that the URL is determined per request and not while the routes are being
  // registered.
  const address = () => getPartnerUrl(api, 'documents');
  api.get('/signed_urls/documents/list/', { config: { right: 'read statements' } }, async ({ memberId }) => {
    // Without a partner site, the response is an empty object, because browsers log errors to the console.
    const isUsed = bank.institution.privateRecord.features?.documents_site;
    return isUsed ? { url: `${address()}?Token=${sessions.open(memberId, 'documents')}` } : {};
  });
  // This path differs from the one above only by its missing slash at the end, but the response
  // has another shape: the session goes into `post_body` instead of the URL. The two must stay
  // separate routes.
  api.get(
    '/signed_urls/documents/list',
    {
      config: { right: 'read statements' },
      schema: { querystring: fields({}, { account_number: FILLED, tax_docs_requested: oneOf('true') }) },
    },
    async ({ query, memberId }) => {
      const isOwn = bank.accounts.findAll(memberId).some(({ record }) => record.number === query.account_number);
      // A request for tax documents needs no account number. The number only serves this check and
      // isn't handed to the session, which belongs to the member as a whole.
      if (!isOwn && !query.tax_docs_requested) {
        throw createHttpError(404, 'account_not_found', 'There is no such account.');
      }
      return { url: address(), post_body: sessions.open(memberId, 'documents') };
    },
  );

  api.post(
    '/users/:id/estatements/',
    { schema: { params: BY_ID, body: fields({}) } },
    async ({ params, memberId }) => ({ eStatements: choosePaper(params.id, memberId, false) }),
  );
  api.delete('/users/:id/estatements/', { schema: { params: BY_ID } }, async ({ params, memberId }) => ({
    eStatements: choosePaper(params.id, memberId, true),
  }));

  /** Switches between paper and paperless statements. Returns true for paperless statements. */
  function choosePaper(userId: string, memberId: string, wantsPaper: boolean): boolean {
    const user = bank.members.get(memberId)?.user;
    // The id in the path has to be that of the signed-in member. Any other gets the same 404 as a
    // missing user.
    if (!user || user.id !== userId) {
      throw createHttpError(404, 'user_not_found', 'There is no such user.');
    }
    // Both fields change together, so that a date is present only while the statements are
    // paperless. Enrolling again replaces the date.
    user.paper_statements = wantsPaper;
    user.enabled_estatements_at = wantsPaper ? null : bank.clock.now().toISOString();
    return !wantsPaper;
  }
};
