/*
 * Tests how attachment URLs are parsed and when a newly signed URL replaces the one in use. Expiry
 * times are relative to now, so the cases don't depend on the day they run.
 */
import { updateServerTime } from '@/library';
import { getFileMetaData, isImage, reuseUnexpiredFile } from './attachedFile';

test.each([
  ['https://files.example/a/report.final.PDF?x=1', 'report.final', 'PDF', false],
  ['https://files.example/photo.JPG', 'photo', 'JPG', true],
  ['https://files.example/photo', '', 'photo', false],
])('parses the name and type of the file at %s', (uri, fileName, extension, isPicture) => {
  const file = getFileMetaData(uri);
  expect(file).toMatchObject({ fileName, extension });
  expect(isImage(file)).toBe(isPicture);
});

const at = (seconds: number) => Math.round(Date.now() / 1000) + seconds;
/**
 * The random signature makes two URLs of one file differ, as they do between responses.
 */
const sign = (expires: number | undefined, name = 'photo') =>
  `https://files.example/${name}.jpg?Signature=${Math.random()}${expires === undefined ? '' : `&Expires=${expires}`}`;

test.each([
  ['is kept while it is valid', sign(at(60)), sign(at(65)), false],
  ['is replaced after it has expired', sign(at(-1)), sign(at(60)), true],
  ['is replaced if it has no expiry time', sign(undefined), sign(undefined), true],
  ['is replaced by the URL of another file', sign(at(60)), sign(at(60), 'other'), true],
])('the URL of an attached file %s', (_name, kept, given, isTaken) => {
  const file = getFileMetaData(kept);
  const next = reuseUnexpiredFile(file, given);
  expect(next.uri).toBe(isTaken ? given : kept);
  // Passing the result in again must return the same object, even for an expired URL.
  // `MediaPreview` compares by identity during render and would otherwise loop.
  expect(reuseUnexpiredFile(next, next.uri)).toBe(next);
});

test('a valid URL of an attached file is kept even if the phone’s clock is a day ahead', () => {
  // The server is a day behind the phone, so by the phone's clock this URL expired long ago.
  const now = at(-24 * 60 * 60);
  updateServerTime({ date: new Date(now * 1000).toUTCString() }, Date.now());
  const file = getFileMetaData(sign(now + 60));
  expect(reuseUnexpiredFile(file, sign(now + 65))).toBe(file);
});
