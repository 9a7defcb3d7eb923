/*
 * Checks that slashes become hyphens, that only PDF names without the extension get one, and that
 * a missing name becomes "Document".
 */
import { getSharedFileName } from './sharedFileName';

test.each([
  ['statement 01/02/2026', 'application/pdf', 'statement 01-02-2026.pdf'],
  ['statement.PDF', 'application/pdf', 'statement.PDF'],
  ['check', 'image/png', 'check'],
  [undefined, undefined, 'Document'],
])('the file "%s" of type %s is shared as "%s"', (filename, type, expected) => {
  expect(getSharedFileName(filename, type)).toBe(expected);
});
