/** The first bytes of every photo. */
const PHOTO = Uint8Array.of(0xff, 0xd8, 0xff, 0xe0);

export class File {
  async bytes() {
    return PHOTO;
  }
}
