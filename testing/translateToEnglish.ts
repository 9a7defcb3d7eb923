import type { Translate } from '@/l10n';

/** For what is tested without the application around it. */
export const translateToEnglish: Translate = (_id, english) => english;
