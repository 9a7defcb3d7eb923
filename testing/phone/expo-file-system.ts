/*
 * Tracks folders as URIs in the phone memory, but no files: writing has no effect, reading gives
 * the same photo bytes for every file, and copying fails. A directory exists while its own URI or
 * one below it is in the set.
 */
import { getPhoneMemory } from '../phoneMemory';

/** The first bytes of a JPEG file. */
const PHOTO = Uint8Array.of(0xff, 0xd8, 0xff, 0xe0);

export const Paths = { cache: 'file:///cache' };

const join = (parts: (string | { uri: string })[]) =>
  parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');

export class File {
  readonly uri: string;

  constructor(...parts: (string | { uri: string })[]) {
    this.uri = join(parts);
  }

  static async downloadFileAsync() {}

  async bytes() {
    return PHOTO;
  }

  create() {}

  async write() {}

  async copy() {
    throw new Error(`There is no file ${this.uri}`);
  }
}

export class Directory {
  readonly uri: string;

  constructor(...parts: (string | { uri: string })[]) {
    this.uri = join(parts);
  }

  /** Returns this folder and all folders inside it. */
  private list(): string[] {
    return [...getPhoneMemory().folders].filter((folder) => `${folder}/`.startsWith(`${this.uri}/`));
  }

  get exists() {
    return this.list().length > 0;
  }

  create() {
    getPhoneMemory().folders.add(this.uri);
  }

  delete() {
    for (const folder of this.list()) {
      getPhoneMemory().folders.delete(folder);
    }
  }
}
