/*
 * Loads the institution's Spanish Fluent file into a bundle, runs the More menu from
 * createInstitution through translateMobileNavigation and compares the names before and after. A
 * name counts as untranslated if it still occurs anywhere in the English list.
 */
import { FluentBundle, FluentResource } from '@fluent/bundle';
import { ReactLocalization } from '@fluent/react';
import { translateMobileNavigation } from '@/l10n/institutionTexts';
import type { MoreBlock } from '@/library';
import { createInstitution } from '../institution/records';
import { FILES } from './records';

test('the institution’s More menu is translated into Spanish, except for the name of a partner', () => {
  const bundle = new FluentBundle('es');
  // The application recognises the institution's translations by `-settings`.
  bundle.locales = ['es-settings'];
  bundle.addResource(new FluentResource(FILES['fi/es/1'] ?? ''));
  const { mobile_navigation: menu = {} } = createInstitution().privateRecord;
  const { moreModal } = translateMobileNavigation(menu, new ReactLocalization([bundle], null, () => {}));
  const listNames = (blocks: MoreBlock[] = []) =>
    blocks.flatMap(({ section_name, section_contents = [] }) => [
      section_name,
      ...section_contents.map(({ display_name }) => display_name),
    ]);
  const english = listNames(menu.more_modal);
  // The whole list is compared, so a second name left in English fails the test, and so does a
  // translated Garden Ledger.
  expect(listNames(moreModal).filter((name) => english.includes(name))).toEqual(['Garden Ledger']);
});
