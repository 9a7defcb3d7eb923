import type { Area } from '../../server/area.ts';
import { PAGE, takePage } from '../../server/pages.ts';
import { fields, oneOf } from '../../server/schemas.ts';

const PAGE_SIZE = 10;
const MONTHS = 30;

/** One for each month that has ended, the newest first. */
function createStatements() {
  return Array.from({ length: MONTHS }, (_, index) => {
    const month = new Date();
    month.setUTCDate(1);
    month.setUTCMonth(month.getUTCMonth() - index);
    const created_at = `${month.toISOString().slice(0, 'yyyy-MM-dd'.length)}T06:00:00Z`;
    return {
      id: `statement-${created_at.slice(0, 'yyyy-MM'.length)}`,
      created_at,
      description: 'Everyday Checking',
      type: 'statement',
      type_label: 'Statement',
      url: `documents/statement-${index}.pdf`,
    };
  });
}

export const documents: Area = (api) => {
  api.get(
    '/documents/',
    { config: { right: 'read statements' }, schema: { querystring: fields({ type: oneOf('statement') }, PAGE) } },
    async ({ query }) => {
      const statements = createStatements();
      return { documents: takePage(statements, query, PAGE_SIZE), meta: { total: statements.length } };
    },
  );
};
