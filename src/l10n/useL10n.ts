import type { FluentVariable } from '@fluent/bundle';
import { type ReactLocalization, useLocalization } from '@fluent/react';
import { useObjectMemo } from '@/library';

/** Gives the text of that id in the member's language, else the English one as it is. */
export type Translate = (id: string, english: string, values?: Record<string, FluentVariable>) => string;

/** One for each language, so that whoever names `t` among their dependencies starts afresh with another only. */
const translators = new WeakMap<ReactLocalization, Translate>();

function getTranslator(l10n: ReactLocalization): Translate {
  const translate = translators.get(l10n) ?? ((id, english, values) => l10n.getString(id, values, english));
  translators.set(l10n, translate);
  return translate;
}

export function useL10n() {
  const { l10n } = useLocalization();
  return useObjectMemo({ l10n, t: getTranslator(l10n) });
}
