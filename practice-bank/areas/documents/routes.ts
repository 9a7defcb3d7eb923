import type { Area } from '../../server/area.ts';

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

const QUERY_SCHEMA = {
  type: 'object',
  required: ['type', 'offset'],
  properties: { type: { const: 'statement' }, offset: { type: 'string', pattern: '^[0-9]+$' } },
};

export const documents: Area = (api) => {
  api.get<{ Querystring: { offset: string } }>(
    '/documents/',
    { schema: { querystring: QUERY_SCHEMA } },
    async ({ query }) => {
      const statements = createStatements();
      const offset = Number(query.offset);
      return { documents: statements.slice(offset, offset + PAGE_SIZE), meta: { total: statements.length } };
    },
  );
};
