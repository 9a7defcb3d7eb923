import { escapeHtml, renderPage } from '../../partnerPages/renderPage.ts';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';

/** Returns the page on which a business confirms which checks to pay. Only businesses can use it. */
export const positivePay: Area = (api, bank) => {
  api.get('/positive_pay', async ({ memberId }) => {
    const { org_name } = bank.members.get(memberId)?.user ?? {};
    if (!org_name) {
      throw createHttpError(403, 'positive_pay_user_not_enrolled', 'The user is not enrolled.');
    }
    const page = renderPage('Checks to pay', `<p>No check of ${escapeHtml(org_name)} waits for you – well done.</p>`);
    return { positive_pay_form: Buffer.from(page).toString('base64') };
  });
};
