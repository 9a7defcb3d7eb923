import { FluentResource } from '@fluent/bundle';
import { listTexts } from '../../../scripts/texts';
import { FILES } from './records';

const translations = FILES['app/es/1'] ?? '';
const ids = new FluentResource(translations).body.map(({ id }) => id);

function isTranslated(id: string): boolean {
  const wanted = new RegExp(`(^|-)${id.replaceAll('{…}', '[a-z\\d-]+')}$`);
  return ids.some((each) => wanted.test(each));
}

test('whoever reads Spanish reads no English', () => {
  // The institution's own texts have their ids from its settings.
  expect(listTexts().filter(({ id }) => !id.startsWith('fi-') && !isTranslated(id))).toEqual([]);
});

test('no text stands there twice', () => {
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
});
