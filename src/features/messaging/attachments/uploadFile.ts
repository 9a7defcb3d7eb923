import { decode } from 'html-entities';
import { sendHttp } from '@/platform/http';
import { readLocalFile } from '@/platform/localFiles';

interface LocalFile {
  uri: string;
  name: string;
  /** MIME type, such as "image/jpeg". */
  type: string;
}

/** Long enough for a large photo on a slow network. */
const TIMEOUT_MS = 120_000;

/** Escapes a name for a multipart form, in the same way as browsers. */
function escapeFieldName(name: string): string {
  return name.replace(/["\r\n]/g, encodeURIComponent);
}

function joinBytes(pieces: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(pieces.reduce((length, piece) => length + piece.length, 0));
  let end = 0;
  for (const piece of pieces) {
    joined.set(piece, end);
    end += piece.length;
  }
  return joined;
}

async function createMultipartBody(fields: [name: string, value: unknown][], file: LocalFile, boundary: string) {
  const texts = fields.map(
    ([name, value]) =>
      `--${boundary}\r\nContent-Disposition: form-data; name="${escapeFieldName(name)}"\r\n\r\n${String(value)}\r\n`,
  );
  const fileHead = `Content-Disposition: form-data; name="file"; filename="${escapeFieldName(file.name)}"`;
  const encoder = new TextEncoder();
  return joinBytes([
    encoder.encode(`${texts.join('')}--${boundary}\r\n${fileHead}\r\nContent-Type: ${file.type}\r\n\r\n`),
    await readLocalFile(file.uri),
    encoder.encode(`\r\n--${boundary}--\r\n`),
  ]);
}

/** Returns the URL of the uploaded file. The file server responds in XML, with a percent-encoded URL. */
function parseUploadedFileUrl(reply: string): string | undefined {
  const location = reply.match(/<PostResponse[\s>].*?<Location>([^<]+)<\/Location>/s)?.[1];
  return location && decodeURIComponent(decode(location.trim(), { level: 'xml' }));
}

/**
 * Uploads a file to the file server that `policy` specifies. Resolves with the file's URL, or with undefined after an
 * error. The file server isn't part of the bank, so the request contains no access token.
 */
export async function uploadFile(policy: Record<string, unknown>, file: LocalFile): Promise<string | undefined> {
  const { form_action, ...fields } = policy;
  const boundary = `form-${Date.now().toString(36)}${Math.random().toString(36).slice(2)}`;
  try {
    const reply = await sendHttp({
      url: String(form_action),
      method: 'POST',
      headers: { 'Content-Type': `multipart/form-data; boundary=${boundary}` },
      body: await createMultipartBody(Object.entries(fields), file, boundary),
      timeoutMs: TIMEOUT_MS,
    });
    return parseUploadedFileUrl(reply.bodyString);
  } catch {
    return undefined;
  }
}
