import { ReactLocalization } from '@fluent/react';
import type { FtlStack } from './fluentParams';
import { LazyBundle } from './LazyBundle';

const ENGLISH = /^en\b/;
const MISSING_TEXT = /did not match any messages/;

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
  return new ReactLocalization(bundles, null, reportOnce);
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
