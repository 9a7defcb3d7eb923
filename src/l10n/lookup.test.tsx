/*
 * Checks `Localized` and the translation of settings against real Fluent bundles that are built in
 * memory, without a store or requests. `createLocalization` makes one bundle per locale from plain
 * source text, and the tests pass its result to the provider or directly to a translator.
 */
import { FluentBundle, FluentResource } from '@fluent/bundle';
import { LocalizationProvider, ReactLocalization } from '@fluent/react';
import { render, screen } from '@testing-library/react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Localized } from '.';
import { hasSettingTranslations, translateMobileNavigation } from './institutionTexts';

function createLocalization(bundles: Record<string, string>): ReactLocalization {
  // The order of the keys becomes the order of the lookup, so the preferred locale must be written
  // first.
  const filled = Object.entries(bundles).map(([locale, texts]) => {
    // `FluentBundle` rejects locales such as "es-settings", so the locale of an institution's file is set afterwards.
    const bundle = new FluentBundle(locale.replace('-settings', ''), { useIsolating: false });
    bundle.locales = [locale];
    bundle.addResource(new FluentResource(texts));
    return bundle;
  });
  // The empty callback drops reports of missing texts, which some cases cause deliberately.
  return new ReactLocalization(filled, null, () => {});
}

test.each([
  ['renders a translation with a link', 'terms-label', 'Lea los términos, Ada.'],
  ['renders the English text without a translation', 'terms-missing', 'Read our terms.'],
])('Localized %s', async (_name, id, expected) => {
  const l10n = createLocalization({ es: 'terms-label = Lea los <terms>términos</terms>, { $name }.' });
  await render(
    <LocalizationProvider l10n={l10n}>
      <Localized id={id} vars={{ name: 'Ada' }} elems={{ terms: <TextComponent role="link" /> }}>
        <TextComponent testID="sentence">Read our terms.</TextComponent>
      </Localized>
    </LocalizationProvider>,
  );
  expect(screen.getByTestId('sentence')).toHaveTextContent(expected);
  // The link exists only in the translated sentence. The English fallback is the plain text of the
  // child, without any link.
  expect(screen.queryAllByRole('link', { name: 'términos' })).toHaveLength(id === 'terms-label' ? 1 : 0);
});

// The first case is false because English comes first, although a settings file is loaded. The
// second is false because no settings file is loaded, although Spanish comes first.
test.each([
  [['en', 'es-settings'], false],
  [['es', 'en-default'], false],
  [['es', 'es-settings', 'en-default'], true],
  [['en-US', 'en-US-settings'], true],
  [[], false],
])('with the locales %j, the institution’s translations are used: %s', (locales, expected) => {
  // Each locale becomes a bundle of its own, reduced to the one field that the function reads.
  expect(hasSettingTranslations(locales.map((locale) => ({ locales: [locale] })))).toBe(expected);
});

test('tabs and menu items are translated by their position, and keep their name without a translation', () => {
  // The "Security" block has no `section_contents`, which checks that blocks without items are
  // accepted.
  const setting = {
    bottom_bar: [
      { stack_screen_name: 'Feed', icon_name: 'home', display_name: 'Home' },
      { stack_screen_name: 'MoreModal', icon_name: 'menu', display_name: 'More' },
    ],
    more_modal: [
      { section_name: 'Security', icon_name: 'lock', include_login_and_security: true },
      { section_name: 'Help', icon_name: 'help', section_contents: [{ display_name: 'Contact us' }] },
    ],
  };
  // "Home", "Help" and its position have no entry here. The number counts from 0, so `bottom-bar1`
  // belongs to the second tab.
  const texts = [
    'fi-mobile-navigation-bottom-bar1-display-name = Más',
    'fi-mobile-navigation-more-modal0-section-name = Seguridad',
    'fi-mobile-navigation-more-modal1-section-contents0-display-name = Contáctenos',
  ].join('\n');
  // "es" comes first and "es-settings" is present, so the translations are active.
  const translated = translateMobileNavigation(setting, createLocalization({ es: '', 'es-settings': texts }));
  expect(translated).toMatchObject({
    bottomBar: [{ display_name: 'Home' }, { display_name: 'Más' }],
    moreModal: [
      { section_name: 'Seguridad' },
      { section_name: 'Help', section_contents: [{ display_name: 'Contáctenos' }] },
    ],
  });
});
