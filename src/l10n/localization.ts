import type { FluentVariable } from '@fluent/bundle';
import { ReactLocalization } from '@fluent/react';
import type { FtlStack } from './fluentParams';
import { LazyBundle } from './LazyBundle';

const ENGLISH = /^en\b/;
const MISSING_TEXT = /did not match any messages/;
/** Fluent's output for a missing variable, such as `{$amount}` or `{NUMBER($amount)}`. */
const MISSING_VALUE = /\{(\w+\()?\$[\w-]+\)?\}/;

/**
 * Remembers missing texts, because the library creates an error with a stack trace for each lookup of a missing text,
 * which is slow in long lists.
 */
class Localization extends ReactLocalization {
  private readonly missing = new Set<string>();

  override getString(id: string, values?: Record<string, FluentVariable> | null, english?: string): string {
    if (this.missing.has(id)) {
      return english || id;
    }
    if (!this.getBundle(id)) {
      this.missing.add(id);
    }
    const text = super.getString(id, values, english);
    // A newer translation can contain a variable that this version doesn't provide. The English text replaces it.
    return (MISSING_VALUE.test(text) && english) || text;
  }
}

function createLocalization(ftlStack: FtlStack): ReactLocalization {
  // Missing English texts aren't reported: the application contains them all, and an institution only overrides some.
  const isEnglish = ftlStack.every(([localeCode]) => ENGLISH.test(localeCode));
  const reported = new Set<string>();
  // Screens look up their texts on every render, so each error is only logged once.
  const reportOnce = ({ message }: Error) => {
    if (!reported.has(message) && !(isEnglish && MISSING_TEXT.test(message))) {
      reported.add(message);
      console.warn('Translations:', message);
    }
  };
  const bundles = ftlStack.map(([localeCode, data]) => new LazyBundle(localeCode, data));
  // `null` disables the markup parser of the library, which needs the DOM of a browser.
  return new Localization(bundles, null, reportOnce);
}

let current = { ftlStack: [] as FtlStack, l10n: createLocalization([]) };

/** Returns a stable reference while the texts stay the same, because a new one re-renders every screen. */
export function getLocalization(ftlStack: FtlStack): ReactLocalization {
  const isCurrent =
    ftlStack.length === current.ftlStack.length &&
    ftlStack.every(([localeCode, data], index) => {
      const [currentCode, currentData] = current.ftlStack[index] ?? [];
      return localeCode === currentCode && data === currentData;
    });
  if (!isCurrent) {
    current = { ftlStack, l10n: createLocalization(ftlStack) };
  }
  return current.l10n;
}
