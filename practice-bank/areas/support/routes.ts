/*
 * Serves support information and the member's message threads with their attachments. To attach a
 * picture, a client first asks for an upload policy, uploads the file to storage, and then sends
 * its URL with a message. The URL is turned back into a storage key, which is what the thread
 * keeps; a signed link is made from it when messages are listed.
 */
import type { Area } from '../../server/area.ts';
import { PAGE, paginate } from '../../server/pages.ts';
import { createFieldError } from '../../server/refusals.ts';
import { BY_ID, FILLED, fields, oneOf, TEXT, TIME } from '../../server/schemas.ts';
import { createFiles } from '../../storage/files.ts';
import { getStorageUrl } from '../../storage/serveStorage.ts';
import { createHolidays, SUPPORT_SETTINGS, SUPPORT_TEAMS } from './records.ts';
import { createThreads, describeMessages, describeThread } from './threads.ts';

const PICTURE = { type: 'string', pattern: '^image/(png|jpeg|gif|webp|bmp)$' };

export const support: Area = (api, bank) => {
  const threads = bank.records(createThreads);
  const files = bank.records(createFiles);

  api.get('/support/info', async () => ({ support_settings: SUPPORT_SETTINGS }));
  api.get('/support/schedules/holidays', async () => ({ holidays: createHolidays() }));
  api.get('/teams/', async () => ({ results: SUPPORT_TEAMS }));

  const window = fields({}, { ...PAGE, order_by: oneOf('updated_at'), start_date: TIME, end_date: TIME, filter: TEXT });
  api.get('/threads/', { schema: { querystring: window } }, async ({ query, memberId }) => {
    // The defaults leave the result unrestricted: the dates span all expected times, and an empty
    // filter is contained in any text.
    const { start_date = '1970-01-01', end_date = '9999-12-31', filter = '' } = query;
    // The text is matched before the threads are described, because the description no longer has
    // the messages. Case is ignored, and a match in the subject or in one message is enough.
    const found = threads
      .list(memberId)
      .filter(({ subject, messages }) =>
        [subject, ...messages.map(({ body }) => body)].some((text) =>
          text.toLowerCase().includes(filter.toLowerCase()),
        ),
      )
      .map(describeThread)
      .filter(({ updated_at }) => {
        const time = Date.parse(updated_at);
        // Both ends are included. A date without a time means midnight UTC, so an end date of
        // `2025-03-05` leaves out the rest of that day.
        return Date.parse(start_date) <= time && time <= Date.parse(end_date);
      });
    return { threads: paginate(found, query) };
  });

  /** Returns the storage key of an attachment. Throws if the member hasn't uploaded this file. */
  const findFile = (memberId: string, url: string | undefined): string | undefined => {
    // Splitting at the storage address leaves the key as the second part. With no URL, or one from
    // elsewhere, the key is undefined.
    const [, key] = url?.split(`${getStorageUrl(api)}/`) ?? [];
    // Keys start with the id of the member who owns the file, so another member's file is refused
    // like a missing one. A message without a URL passes.
    if (url && !(key?.startsWith(`${memberId}/`) && files.has(key))) {
      throw createFieldError('url', 'There is no such file.');
    }
    return key;
  };
  const message = fields({ body: FILLED }, { url: FILLED });
  const newThread = fields(
    { subject: FILLED, body: FILLED },
    { url: FILLED, team_uuid: oneOf(...SUPPORT_TEAMS.map(({ uuid }) => uuid)) },
  );
  api.post('/threads/', { schema: { body: newThread } }, async ({ body, memberId }) => {
    // Checked before the thread is created; otherwise a refused attachment would leave a thread
    // without messages.
    const fileKey = findFile(memberId, body.url);
    const thread = threads.add(memberId, body.subject);
    threads.say(thread, memberId, body.body, fileKey);
    return { thread: describeThread(thread) };
  });
  api.post(
    '/threads/:id/messages/',
    { schema: { params: BY_ID, body: message } },
    async ({ params, body, memberId }) => {
      // Both arguments are evaluated before `say` runs, so an unknown thread or file adds no
      // message.
      threads.say(threads.get(memberId, params.id), memberId, body.body, findFile(memberId, body.url));
      return {};
    },
  );

  // Signs the link anew whenever messages are listed; the thread itself stores only the key.
  const getLink = (key: string) => `${getStorageUrl(api, key)}?${files.signLink(key)}`;
  api.get(
    '/threads/:id/messages/',
    { schema: { params: BY_ID, querystring: fields({}, PAGE) } },
    async ({ params, query, memberId }) => ({
      messages: paginate(describeMessages(threads.get(memberId, params.id), getLink), query),
    }),
  );
  api.put(
    '/threads/:id/mark_read',
    { schema: { params: BY_ID, body: fields({}) } },
    async ({ params, memberId }, reply) => {
      // Relies on `get` returning the stored thread, not a copy.
      threads.get(memberId, params.id).is_read = true;
      return reply.code(204).send();
    },
  );

  // Names have ten digits and a lower-case extension, as in `1234567890.png`.
  const file = fields({ name: { ...TEXT, pattern: '^[0-9]{10}\\.[a-z0-9]+$' }, type: PICTURE });
  api.post('/thread_files/policies/', { schema: { body: file } }, async ({ body, memberId }) => ({
    form_action: getStorageUrl(api),
    ...files.allow(memberId, String(body.name), String(body.type)),
  }));
};
