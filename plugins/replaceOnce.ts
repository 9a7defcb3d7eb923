/** Replaces code in a generated file, whose template can change. Throws an error unless the code occurs once. */
export function replaceOnce(source: string, found: string, replacement: string): string {
  if (source.split(found).length !== 2) {
    throw new Error(`The generated project was expected to contain this once: ${found}`);
  }
  return source.replace(found, () => replacement);
}
