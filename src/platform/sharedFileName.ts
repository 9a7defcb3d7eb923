/** Replaces characters that are invalid in file names, and adds a missing ".pdf" extension. */
export function getSharedFileName(filename = 'Document', type?: string): string {
  const name = filename.replace(/[/\\:]/g, '-');
  return type === 'application/pdf' && !/\.pdf$/i.test(name) ? `${name}.pdf` : name;
}
