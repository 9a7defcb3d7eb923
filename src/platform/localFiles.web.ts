/** Browsers provide picked files as `blob:` or `data:` URLs, which `fetch` can read. */
export async function readLocalFile(uri: string): Promise<Uint8Array<ArrayBuffer>> {
  const reply = await fetch(uri);
  return new Uint8Array(await reply.arrayBuffer());
}
