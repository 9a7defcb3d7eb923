/** A browser keeps what was picked under an address of its own. */
export async function readLocalFile(uri: string): Promise<Uint8Array<ArrayBuffer>> {
  const reply = await fetch(uri);
  return new Uint8Array(await reply.arrayBuffer());
}
