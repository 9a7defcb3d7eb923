/** The first bytes of every photo. */
const PHOTO = Uint8Array.of(0xff, 0xd8, 0xff, 0xe0);

export const Paths = { cache: 'file:///cache' };

export class File {
  async bytes() {
    return PHOTO;
  }
}

/** No application before this one has left anything. */
export class Directory {
  readonly exists = false;
}
