import { FluentResource } from '@fluent/bundle';
import { listTexts } from '../../../scripts/texts';
import { createInstitution } from '../institution/records';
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

test('each entry of the More menu has its name at its own place', () => {
  const { more_modal = [] } = createInstitution().privateRecord.mobile_navigation ?? {};
  const wanted = more_modal.flatMap(({ section_contents = [] }, block) =>
    section_contents.map((_, place) => `fi-mobile-navigation-more-modal${block}-section-contents${place}-display-name`),
  );
  const names = new FluentResource(FILES['fi/es/1'] ?? '').body.map(({ id }) => id);
  expect(names.filter((id) => id.includes('-section-contents'))).toEqual(wanted);
});
