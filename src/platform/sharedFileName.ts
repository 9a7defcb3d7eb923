/** A name that every system takes, with the ending by which other applications know a PDF document. */
export function getSharedFileName(filename = 'Document', type?: string): string {
  const name = filename.replace(/[/\\:]/g, '-');
  return type === 'application/pdf' && !/\.pdf$/i.test(name) ? `${name}.pdf` : name;
}
