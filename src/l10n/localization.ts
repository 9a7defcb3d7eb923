import type { FluentVariable } from '@fluent/bundle';
import { ReactLocalization } from '@fluent/react';
import type { FtlStack } from './fluentParams';
import { LazyBundle } from './LazyBundle';

const ENGLISH = /^en\b/;
const MISSING_TEXT = /did not match any messages/;
/** What stands in a text for a value that it names and isn't given, alone or to be written as a number or a date. */
const MISSING_VALUE = /\{(\w+\()?\$[\w-]+\)?\}/;

/** The library makes an error, and so a stack trace, for each text that isn't there. A list looks up hundreds. */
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
    // A translation may be newer than the application, and a member must not read "{$amount}".
    return (MISSING_VALUE.test(text) && english) || text;
  }
}

function createLocalization(ftlStack: FtlStack): ReactLocalization {
  // The application brings its English texts along, and an institution translates only those that it words otherwise.
  const isEnglish = ftlStack.every(([localeCode]) => ENGLISH.test(localeCode));
  const reported = new Set<string>();
  // The screens look up their texts whenever they are drawn.
  const reportOnce = ({ message }: Error) => {
    if (!reported.has(message) && !(isEnglish && MISSING_TEXT.test(message))) {
      reported.add(message);
      console.warn('Translations:', message);
    }
  };
  const bundles = ftlStack.map(([localeCode, data]) => new LazyBundle(localeCode, data));
  // The library's own markup parser needs a browser's document.
  return new Localization(bundles, null, reportOnce);
}

let current = { ftlStack: [] as FtlStack, l10n: createLocalization([]) };

/** Gives the same object for the same texts: every screen is drawn again when it changes. */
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
