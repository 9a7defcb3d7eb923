/*
 * Replaces the display texts in settings with translations that are looked up under generated IDs.
 * The translators bind a setting's name through `createTranslate`; those for objects then copy
 * each record and swap only its texts, so the input stays unchanged and other fields pass through.
 * As most lists are identified by position, they must be translated in the order of the setting,
 * before any sorting or filtering.
 */
import type { FluentBundle } from '@fluent/bundle';
import type { ReactLocalization } from '@fluent/react';
import type { BottomBarItem, MobileNavigation, MoreBlock } from '@/library';
import { EMPTY_STRING } from './lookup';

// Translates texts from the institution's settings with the institution's own files. Their IDs consist of the setting's
// name and the text's position, such as "fi-support-links0-text".

/** True if the institution's translations are loaded and needed. The settings themselves are in English. */
export function hasSettingTranslations(bundles: Iterable<Pick<FluentBundle, 'locales'>>): boolean {
  // Only the first locale of each bundle counts. A bundle without locales gives an empty string,
  // which matches neither condition for a settings file.
  const locales = Array.from(bundles, ({ locales: [first = ''] }) => first);
  // The comparison is exact: "en-US" followed by "en-US-settings" gives true, because "en-US"
  // isn't "en". Without bundles, `some` finds nothing and the result is false.
  return locales[0] !== 'en' && locales.some((locale) => locale.includes('-settings'));
}

type Translate = (place: string, text: string) => string;

/**
 * Checks the bundles once when the function is created, not for each text. The returned function
 * is therefore bound to this `l10n` and mustn't be kept after the translations change.
 */
function createTranslate(l10n: ReactLocalization, setting: string): Translate {
  const isActive = hasSettingTranslations(l10n.bundles);
  // `getString` returns the ID itself if the fallback is empty (`english || id`), so
  // `EMPTY_STRING` is passed for an empty text.
  return (place, text) => (isActive ? l10n.getString(`fi-${setting}${place}`, null, text || EMPTY_STRING) : text);
}

export function translateStringSetting(name: string, text: string, l10n: ReactLocalization): string {
  // The place is empty as the setting is a single text: the name "greeting" gives the ID
  // "fi-greeting".
  return createTranslate(l10n, name)('', text);
}

export interface TranslatedNavigation {
  bottomBar: BottomBarItem[];
  moreModal: MoreBlock[];
}

/**
 * Positions count from 0: the second item in the third block of the menu has the ID
 * "fi-mobile-navigation-more-modal2-section-contents1-display-name". Both lists of the result
 * exist even if the setting lacks them.
 */
export function translateMobileNavigation(setting: MobileNavigation, l10n: ReactLocalization): TranslatedNavigation {
  const translate = createTranslate(l10n, 'mobile-navigation');
  const translateBlock = (block: MoreBlock, index: number): MoreBlock => ({
    ...block,
    section_name: translate(`-more-modal${index}-section-name`, block.section_name),
    section_contents: block.section_contents?.map((item, place) => ({
      ...item,
      display_name: translate(`-more-modal${index}-section-contents${place}-display-name`, item.display_name),
    })),
  });
  return {
    bottomBar: (setting.bottom_bar ?? []).map((item, index) => ({
      ...item,
      display_name: translate(`-bottom-bar${index}-display-name`, item.display_name),
    })),
    moreModal: (setting.more_modal ?? []).map(translateBlock),
  };
}

interface Disclosure {
  checkbox_text?: string;
  markdown?: string;
  links?: { text: string; url?: string }[];
}

function translateDisclosure<Given extends Disclosure>(disclosure: Given, place: string, translate: Translate): Given {
  const { checkbox_text, markdown, links } = disclosure;
  // Each conditional spread adds its key only if the disclosure has a value there. Absent or empty
  // texts thus stay as they were and aren't looked up.
  return {
    ...disclosure,
    ...(checkbox_text && { checkbox_text: translate(`${place}-checkbox-text`, checkbox_text) }),
    ...(markdown && { markdown: translate(`${place}-markdown`, markdown) }),
    ...(links && {
      links: links.map((link, index) => ({ ...link, text: translate(`${place}-links${index}-text`, link.text) })),
    }),
  };
}

export function translateOaoDisclosures<Given extends Disclosure>(disclosures: Given[], l10n: ReactLocalization) {
  const translate = createTranslate(l10n, 'oao-disclosures');
  // The second link of the first disclosure gets the ID
  // "fi-oao-disclosures-disclosures0-links1-text".
  return disclosures.map((disclosure, index) => translateDisclosure(disclosure, `-disclosures${index}`, translate));
}

interface Product {
  id: string | number;
  name: string;
  description: string;
  details?: string[];
  more_details_copy?: string;
  disclosures?: Disclosure[];
}

/** Translates an account type that members can open. */
export function translateProduct<Given extends Product>(product: Given, l10n: ReactLocalization): Given {
  // The product's own ID is used instead of its position, so products can be sorted or filtered
  // beforehand. Their details and disclosures still count by position: the first detail of product
  // 7 is "fi-core-opening-products-7-details0".
  const translate = createTranslate(l10n, `core-opening-products-${product.id}`);
  const { name, description, details, more_details_copy, disclosures } = product;
  return {
    ...product,
    name: translate('-name', name),
    description: translate('-description', description),
    ...(details && { details: details.map((detail, index) => translate(`-details${index}`, detail)) }),
    ...(more_details_copy && { more_details_copy: translate('-more-details-copy', more_details_copy) }),
    ...(disclosures && {
      disclosures: disclosures.map((disclosure, index) =>
        translateDisclosure(disclosure, `-disclosures${index}`, translate),
      ),
    }),
  };
}

interface DueDiligenceQuestion {
  question: string;
  label?: string;
  options?: string[];
}

export function translateDueDiligenceQuestions<Given extends DueDiligenceQuestion>(
  questions: Given[],
  kind: string,
  l10n: ReactLocalization,
): Given[] {
  // `kind` keeps separate sets of questions apart. With the kind "personal", the second option of
  // the first question is "fi-cdd-personal-questions0-options1".
  const translate = createTranslate(l10n, `cdd-${kind}-questions`);
  return questions.map((given, index) => ({
    ...given,
    question: translate(`${index}`, given.question),
    ...(given.label && { label: translate(`${index}-label`, given.label) }),
    ...(given.options && {
      options: given.options.map((option, place) => translate(`${index}-options${place}`, option)),
    }),
  }));
}

interface SupportContact {
  title: string;
  numbers?: { name: string }[];
}

export function translateSupportContacts<Given extends SupportContact>(
  contacts: Given[],
  l10n: ReactLocalization,
): Given[] {
  // Only the title and the names of the numbers are translated. The second number of the first
  // contact is named by "fi-support-contacts0-numbers1-name".
  const translate = createTranslate(l10n, 'support-contacts');
  return contacts.map((contact, index) => ({
    ...contact,
    title: translate(`${index}-title`, contact.title),
    ...(contact.numbers && {
      numbers: contact.numbers.map((number, place) => ({
        ...number,
        name: translate(`${index}-numbers${place}-name`, number.name),
      })),
    }),
  }));
}

interface FaqCategory {
  category: string;
  questions?: { question: string; answer: string }[];
}

export function translateFaqQuestions<Given extends FaqCategory>(
  categories: Given[],
  l10n: ReactLocalization,
): Given[] {
  // A category without questions gets an empty list here, whereas the optional lists of contacts
  // or products stay absent.
  const translate = createTranslate(l10n, 'support-faq');
  return categories.map((given, index) => ({
    ...given,
    category: translate(`${index}-category`, given.category),
    questions: (given.questions ?? []).map((entry, place) => ({
      ...entry,
      question: translate(`${index}-questions${place}-question`, entry.question),
      answer: translate(`${index}-questions${place}-answer`, entry.answer),
    })),
  }));
}

export function translateSupportLinks<Given extends { text: string }>(links: Given[], l10n: ReactLocalization) {
  const translate = createTranslate(l10n, 'support-links');
  return links.map((link, index) => ({ ...link, text: translate(`${index}-text`, link.text) }));
}

interface Eligibility {
  id: string | number;
  display_text: string;
}

function translateEligibility<Given extends Eligibility>(kind: string, record: Given, l10n: ReactLocalization): Given {
  // The kind is part of the ID, so a question and an answer with the same record ID don't share a
  // text. Question 12 reads "fi-account-eligibility-question-12-display-text".
  const translate = createTranslate(l10n, `account-eligibility-${kind}-${record.id}`);
  return { ...record, display_text: translate('-display-text', record.display_text) };
}

export function translateEligibilityQuestion<Given extends Eligibility>(question: Given, l10n: ReactLocalization) {
  return translateEligibility('question', question, l10n);
}

export function translateEligibilityAnswer<Given extends Eligibility>(answer: Given, l10n: ReactLocalization) {
  return translateEligibility('answer', answer, l10n);
}
