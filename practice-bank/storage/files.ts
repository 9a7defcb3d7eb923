import { createHmac, randomBytes } from 'node:crypto';
import type { Bank } from '../bank.ts';

interface StoredFile {
  type: string;
  content: Buffer;
}

const MINUTE_MS = 60 * 1000;
const FORM_MINUTES = 10;
const LINK_MINUTES = 60;

/** Stores the members' uploads. Anyone with the signed URL of a file can read it. */
export function createFiles({ clock }: Bank) {
  const secret = randomBytes(16);
  const files = new Map<string, StoredFile>();
  const sign = (...texts: string[]) => createHmac('sha256', secret).update(texts.join('\n')).digest('hex');
  const inMinutes = (minutes: number) => Math.round((clock.now().getTime() + minutes * MINUTE_MS) / 1000);
  const hasPassed = (seconds: string | undefined) => !(Number(seconds) * 1000 > clock.now().getTime());

  return {
    /** Returns the signed form fields that allow the upload of a file with this name and type. */
    allow(folder: string, name: string, type: string): Record<string, string> {
      const key = `${folder}/${name}`;
      const expires = String(inMinutes(FORM_MINUTES));
      return { key, 'Content-Type': type, expires, signature: sign(key, type, expires) };
    },
    /** Returns the key of the stored file, or undefined if the signed form fields don't allow the upload. */
    store(fields: Record<string, string>, { type, content }: StoredFile): string | undefined {
      const { key = '', 'Content-Type': allowedType = '', expires = '', signature } = fields;
      const isAllowed = signature === sign(key, allowedType, expires) && type === allowedType && !hasPassed(expires);
      if (!isAllowed || content.length === 0) {
        return undefined;
      }
      files.set(key, { type, content });
      return key;
    },
    has: (key: string) => files.has(key),
    /** Returns the query string of the file's signed URL, which is valid for an hour. */
    signLink(key: string): string {
      const expires = String(inMinutes(LINK_MINUTES));
      return `Expires=${expires}&Signature=${sign(key, expires)}`;
    },
    read(key: string, query: Record<string, string | undefined>): StoredFile | undefined {
      const { Expires = '', Signature } = query;
      return Signature === sign(key, Expires) && !hasPassed(Expires) ? files.get(key) : undefined;
    },
  };
}
