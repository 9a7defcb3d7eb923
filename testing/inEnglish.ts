import type { Translate } from '@/l10n';

/** For what is tested without the application around it. */
export const inEnglish: Translate = (_id, english) => english;
