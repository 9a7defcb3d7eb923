import type { FluentVariable } from '@fluent/bundle';
import { type ReactLocalization, useLocalization } from '@fluent/react';
import { useObjectMemo } from '@/library';

/** Returns the translation with this ID, or the English text if there is none. */
export type Translate = (id: string, english: string, values?: Record<string, FluentVariable>) => string;

/** Caches `t` for each language, so that hooks that depend on `t` only run again when the language changes. */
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
