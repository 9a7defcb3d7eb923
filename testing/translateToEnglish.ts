import type { Translate } from '@/l10n';

/** Returns the English text, for tests without localization. */
export const translateToEnglish: Translate = (_id, english) => english;
