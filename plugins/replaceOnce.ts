/** Edits a generated source file. One that has changed would otherwise quietly lose what we add to it. */
export function replaceOnce(source: string, found: string, replacement: string): string {
  if (source.split(found).length !== 2) {
    throw new Error(`The generated project was expected to contain this once: ${found}`);
  }
  return source.replace(found, () => replacement);
}
