/*
 * Checks the Spanish files against the texts that readTextsOf collects, in both directions: texts
 * without a translation, and translated sentences that nothing uses. It also looks for repeated
 * ids and compares the institution's menu ids with the menu itself. The first three tests compare
 * a list of offenders with an empty one, so a failure names them.
 */
import { FluentResource } from '@fluent/bundle';
import { readTextsOf, type Text } from '../../../scripts/texts';
import { createInstitution } from '../institution/records';
import { FILES } from './records';

const SPANISH = 'practice-bank/areas/translations/spanish';

const translations = FILES['app/es/1'] ?? '';
const ids = new FluentResource(translations).body.map(({ id }) => id);
const { texts, sentenceIds } = readTextsOf();

/** Returns a regular expression for an id. `{…}` is a part that is only known at run time. */
const toPattern = (id: string) => id.replaceAll('{…}', '[a-z\\d-]+');

/**
 * A translation may have a prefix that ends in a hyphen: `login-button-cta` satisfies
 * `button-{…}`, but `mybutton-cta` does not.
 */
function isTranslated(id: string): boolean {
  const wanted = new RegExp(`(^|-)${toPattern(id)}$`);
  return ids.some((each) => wanted.test(each));
}

function describeMissing({ id, english, file }: Text): string {
  // Drops the first folder: `src/features/login/Form.tsx` gives `login.ftl`, and
  // `src/components/Button.tsx` gives `components.ftl`.
  const [folder, feature] = file.split('/').slice(1);
  return `Add to ${SPANISH}/${folder === 'features' ? feature : folder}.ftl: ${id} = (the Spanish of "${english}")`;
}

test('every text in the application has a Spanish translation', () => {
  // Ids with `fi-` belong to the institution's settings, which have their own translation file.
  const missing = texts.filter(({ id }) => !id.startsWith('fi-') && !isTranslated(id));
  expect(missing.map(describeMissing)).toEqual([]);
});

test('every translated sentence still exists in the application', () => {
  // Here the whole id must match, without the prefix that isTranslated allows.
  const patterns = [...sentenceIds].filter((id) => id.includes('{…}')).map((id) => new RegExp(`^${toPattern(id)}$`));
  const isSaid = (id: string) => sentenceIds.has(id) || patterns.some((pattern) => pattern.test(id));
  const lost = ids.filter((id) => id.startsWith('sentence-') && !isSaid(id));
  expect(
    lost.map((id) => `Nothing says this any more. Name it after its new words in ${SPANISH}, or remove it: ${id}`),
  ).toEqual([]);
});

test('every translation has a unique id', () => {
  // indexOf finds the first place of an id, so only its repeats remain.
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([]);
});

test('the translation ids of the More menu match the positions of its entries', () => {
  const { more_modal = [] } = createInstitution().privateRecord.mobile_navigation ?? {};
  // Both numbers count from 0, and the order matters too: the second entry of the first block is
  // `more-modal0-section-contents1`.
  const wanted = more_modal.flatMap(({ section_contents = [] }, block) =>
    section_contents.map((_, place) => `fi-mobile-navigation-more-modal${block}-section-contents${place}-display-name`),
  );
  const names = new FluentResource(FILES['fi/es/1'] ?? '').body.map(({ id }) => id);
  expect(names.filter((id) => id.includes('-section-contents'))).toEqual(wanted);
});
