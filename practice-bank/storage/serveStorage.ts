/*
 * Serves uploads and downloads under one path prefix, next to the API. A POST is split into its
 * form parts, and the signed fields go with the file to the store, which decides whether to keep
 * it. A GET passes the path and query to the same store, which checks the link's signature and
 * expiry. Either refusal is a 403.
 */
import type { FastifyInstance } from 'fastify';
import type { Bank } from '../bank.ts';
import { createFiles } from './files.ts';

const PATH = '/storage';

/** Returns the URL of a file, or the upload URL if `key` is undefined. */
export function getStorageUrl({ listeningOrigin }: FastifyInstance, key?: string): string {
  return listeningOrigin + (key === undefined ? PATH : `${PATH}/${key}`);
}

interface FormPart {
  name: string;
  filename?: string;
  type: string;
  content: Buffer;
}

function readForm(body: Buffer, contentType = ''): FormPart[] {
  const boundary = contentType.match(/boundary=(\S+)/)?.[1];
  // Latin-1 maps each byte to one character, so binary content survives the split and the
  // conversion back. The slice drops what precedes the first boundary and follows the last.
  const parts = body.toString('latin1').split(`--${boundary}`).slice(1, -1);
  return parts.map((part) => {
    // A blank line ends the part's headers. Its four characters and the line break before the next
    // boundary aren't content.
    const headEnd = part.indexOf('\r\n\r\n');
    const head = part.slice(0, headEnd);
    return {
      name: head.match(/ name="([^"]*)"/)?.[1] ?? '',
      filename: head.match(/ filename="([^"]*)"/)?.[1],
      type: head.match(/Content-Type: (\S+)/i)?.[1] ?? '',
      content: Buffer.from(part.slice(headEnd + 4, -2), 'latin1'),
    };
  });
}

/** Simulates a file storage that is separate from the bank's API and responds in XML. */
export function serveStorage(server: FastifyInstance, bank: Bank): void {
  const files = bank.records(createFiles);

  const serve = async (storage: FastifyInstance) => {
    storage.addContentTypeParser('multipart/form-data', { parseAs: 'buffer' }, (_request, body, done) =>
      done(null, body),
    );

    storage.post('/', async ({ headers, body }, reply) => {
      reply.type('application/xml');
      const parts = Buffer.isBuffer(body) ? readForm(body, headers['content-type']) : [];
      // The file must be the last part, because all parts before it become text fields. Without
      // parts this is undefined, which leads to the 403.
      const file = parts.pop();
      const fields = Object.fromEntries(parts.map(({ name, content }) => [name, content.toString()]));
      // The storage belongs to a third party, which must not receive the access token.
      const isForm = file?.name === 'file' && file.filename && !headers.authorization && !headers.signature;
      const key = isForm ? files.store(fields, file) : undefined;
      if (key === undefined) {
        return reply.code(403).send('<?xml version="1.0"?><Error><Code>AccessDenied</Code></Error>');
      }
      const location = getStorageUrl(server, encodeURIComponent(key));
      return reply
        .code(201)
        .send(`<?xml version="1.0"?><PostResponse><Location>${location}</Location><Key>${key}</Key></PostResponse>`);
    });

    storage.get<{ Params: { '*': string }; Querystring: Record<string, string> }>('/*', async (request, reply) => {
      const file = files.read(request.params['*'], request.query);
      return file ? reply.type(file.type).send(file.content) : reply.code(403).send();
    });
  };
  server.register(serve, { prefix: PATH });
}
